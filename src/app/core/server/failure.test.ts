/*
 * Checks how a failed request is sorted into a kind of failure, and which words of the answer are
 * passed on to the user.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { failureOf, Refusal, refusalOf } from './failure';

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

  // The same text with status 400 would be returned; 502 counts as lost, which is decided before
  // the body is looked at.
  it('takes no word of a gateway for one of the server', () => {
    expect(refusalOf(new HttpErrorResponse({ status: 502, error: 'Bad gateway' }))).toBeUndefined();
  });
});

// Of these, 400, 403, 404 and 409 have no entry of their own and fall under the 4xx range.
it.each([
  [[400, 403, 404, 409], 'refused'],
  [[408, 429, 503], 'not taken'],
  [[0, 502, 504], 'lost'],
  [[401], 'no session'],
  [[500, 200], 'broken'],
])('knows what a request has come to that failed with %o', (statuses, failure) => {
  for (const status of statuses) expect(failureOf(new HttpErrorResponse({ status }))).toBe(failure);
});

it('knows refusals that have no status', () => {
  expect([new Refusal('false'), new Error('No app')].map(failureOf)).toEqual(['refused', 'broken']);
});
