/*
 * Checks the short day in English and Swedish, from a date, a timestamp and null.
 */
import { registerLocaleData } from '@angular/common';
import swedish from '@angular/common/locales/sv';
import { signIn } from '@testing/signed-in-user';
import { ShortDayPipe } from './short-day.pipe';

it("writes a day in the user's language, with one point at its end", () => {
  registerLocaleData(swedish, 'sv');
  const day = new Date(2027, 9, 5);
  const shortDay = new ShortDayPipe();
  expect(shortDay.transform(day)).toBe('5. Oct.');
  signIn({ language: 'sv' });
  // Swedish shortens the month to "okt." itself, so the pattern's point would double it.
  expect(shortDay.transform(day.getTime())).toBe('5. okt.');
  expect(shortDay.transform(null)).toBe('');
});
