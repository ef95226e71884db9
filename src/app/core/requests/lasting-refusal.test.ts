/*
 * Checks which errors count as a lasting no of the server.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { isRefused, Refusal } from './lasting-refusal';

it('tells a refusal from what may work another time', () => {
  const withStatus = (status: number) => isRefused(new HttpErrorResponse({ status }));
  expect([400, 403, 404, 409].map(withStatus)).toEqual([true, true, true, true]);
  // 401 and 429 are in the range from 400 to 499, but are listed as passing; 0 means that no
  // response came.
  expect([0, 401, 429, 500, 503].map(withStatus)).toEqual([false, false, false, false, false]);
  expect([new Refusal('false'), new Error('No network')].map(isRefused)).toEqual([true, false]);
});
