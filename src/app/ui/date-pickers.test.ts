/*
 * Checks the date pickers' providers through the adapter and the formats that Angular injects for
 * a signed-in user. What the adapter writes must be read back as the same day, and typed text must
 * be read in the order of the user's country.
 */
import { TestBed } from '@angular/core/testing';
import { DateAdapter, MAT_DATE_FORMATS, type MatDateFormats } from '@angular/material/core';
import { signIn } from '@testing/signed-in-user';
import { provideDatePickers } from './date-pickers';

describe('date pickers', () => {
  function setUp(locale: string) {
    // Comes before the injection, since the adapter's locale is taken from the user when it is
    // made.
    signIn({ locale, language: locale.slice(0, 2) });
    TestBed.configureTestingModule({ providers: [provideDatePickers()] });
    const adapter = TestBed.inject<DateAdapter<Date>>(DateAdapter);
    const { display } = TestBed.inject<MatDateFormats>(MAT_DATE_FORMATS);
    return { adapter, display };
  }

  it.each(['en_GB', 'en_US', 'sv_SE', 'bg_BG', 'hu_HU', 'ko_KR', 'lv_LV', 'ar_SA', 'ar_EG'])(
    'read what they write in %s, and show 24 hours',
    (locale) => {
      const { adapter, display } = setUp(locale);
      const evening = new Date(2027, 1, 1, 21, 5);
      expect(adapter.format(evening, display.timeInput)).toMatch(/^21[:.]05$/);
      const text = adapter.format(evening, display.dateInput);
      // The 21:05 is gone: a parsed day starts at midnight.
      expect(adapter.parse(text, null), text).toEqual(new Date(2027, 1, 1));
    },
  );

  // "1/2/27" in en_US is month 1, day 2 and year 27 + 2000. " 1.2. " holds two numbers, so this
  // year is put in the year's place. "de_" is no full locale, so the language "de" decides. 31
  // February rolls over into March, and the month that no longer matches makes it invalid.
  it.each([
    ['de_DE', '1.2.2027', new Date(2027, 1, 1)],
    ['en_US', '1/2/27', new Date(2027, 0, 2)],
    ['de_DE', ' 1.2. ', new Date(new Date().getFullYear(), 1, 1)],
    ['de_', '1.2.2027', new Date(2027, 1, 1)],
    ['de_DE', '', null],
    ['de_DE', '31.2.2027', new Date(NaN)],
    ['de_DE', 'soon', new Date(NaN)],
  ])('take in %s "%s" for %s', (locale, text, date) => {
    expect(setUp(locale).adapter.parse(text, null)).toEqual(date);
  });

  it('begin the week as the user does', () => {
    expect(setUp('sv_SE').adapter.getFirstDayOfWeek()).toBe(1);
  });
});
