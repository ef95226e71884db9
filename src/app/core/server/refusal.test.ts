/*
 * Pins down which part of a failed answer can be shown as the server's reason, and which failures
 * count as its final word.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { isRefused, Refusal, refusalOf } from './refusal';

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

it('tells a refusal from what may work another time', () => {
  const withStatus = (status: number) => isRefused(new HttpErrorResponse({ status }));
  expect([400, 403, 404, 409].map(withStatus)).toEqual([true, true, true, true]);
  // With status 0 no answer has come at all, and a 401 may pass after a new sign-in.
  expect([0, 401, 429, 500, 503].map(withStatus)).toEqual([false, false, false, false, false]);
  // A Refusal counts without any status, a plain Error doesn't.
  expect([new Refusal('false'), new Error('No network')].map(isRefused)).toEqual([true, false]);
});
