import { HttpErrorResponse } from '@angular/common/http';

/** The session has run out, the request came too slowly, or there are too many. */
const PASSING = [401, 408, 429];

/** For refusals that don't come as a status. */
export class Refusal extends Error {
  override readonly name = 'Refusal';
}

/** The server has understood a request, and won't do it: the same again would change nothing. */
export function isRefused(error: unknown): boolean {
  if (!(error instanceof HttpErrorResponse)) return error instanceof Refusal;
  return error.status >= 400 && error.status < 500 && !PASSING.includes(error.status);
}

/** For what isn't worth stopping at: resolves with nothing when the server refuses it. */
export const unlessRefused = <T>(request: Promise<T>): Promise<T | undefined> =>
  request.catch((error: unknown) => {
    if (isRefused(error)) return undefined;
    throw error;
  });
