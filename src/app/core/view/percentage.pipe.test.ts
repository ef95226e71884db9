/*
 * Checks the decimal sign and the rounding of the percentage pipe with and without a Swedish user.
 */
import { registerLocaleData } from '@angular/common';
import swedish from '@angular/common/locales/sv';
import { signIn } from '@testing/signed-in-user';
import { PercentagePipe } from './percentage.pipe';

it("writes a share as the user's language does, and nothing as none", () => {
  // Without its locale data, `formatNumber` throws for Swedish.
  registerLocaleData(swedish, 'sv');
  const percentage = new PercentagePipe();
  expect(percentage.transform(12.345)).toBe('12.3%');
  // The same pipe follows, as it reads the user on each call.
  signIn({ language: 'sv' });
  expect(percentage.transform(12.345)).toBe('12,3%');
  expect(percentage.transform(undefined)).toBe('0,0%');
});
