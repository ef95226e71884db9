/*
 * Feeds `refusalOf` with error bodies as objects, as JSON still unread and as plain text; a whole
 * page and null give no reason, while a short text keeps its markup.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { refusalOf } from './refusal';

describe('refusalOf', () => {
  it.each([
    [{ localizedMessage: 'Wrong code' }, 'Wrong code'],
    ['{"localizedMessage":"Wrong code"}', 'Wrong code'],
    [{ userpropertyerror: 'No name' }, 'No name'],
    ['Too short', 'Too short'],
    ['<b>Too short</b>', '<b>Too short</b>'],
    ['<html>502 Bad Gateway</html>', undefined],
    [null, undefined],
  ])('finds the reason in %o', (error, reason) => {
    expect(refusalOf(new HttpErrorResponse({ status: 400, error }))).toBe(reason);
  });
});
