/*
 * Signs in a user, loads the locale data and formats a date in May: "no" gets its month from the
 * `nb` data, the unknown "xx" from English.
 */
import { formatDate } from '@angular/common';
import { signIn } from '@testing/signed-in-user';
import { loadLocaleData } from './locale-data';

describe('loadLocaleData', () => {
  it.each([
    { language: 'sv', locale: 'sv_FI', month: 'maj' },
    { language: 'no', locale: 'no_NO', month: 'mai' },
    { language: 'xx', locale: 'xx_XX', month: 'May' },
  ])('lets dates be written in $language', async ({ month, ...user }) => {
    signIn(user);
    await loadLocaleData();
    expect(formatDate('2026-05-01', 'MMMM', user.locale)).toBe(month);
  });
});
