import { HttpErrorResponse } from '@angular/common/http';
import { isWebPage } from './web-page';

/**
 * How a request has failed:
 *
 * - refused: the server won't do it, and the same again would change nothing;
 * - not taken: nothing has happened, and it may be sent again;
 * - lost: there was no answer, so it may have worked;
 * - no session: the server wants a sign-in first;
 * - broken: the server or the app is at fault.
 */
export type Failure = 'refused' | 'not taken' | 'lost' | 'no session' | 'broken';

const BY_STATUS: Readonly<Record<number, Failure>> = {
  0: 'lost',
  401: 'no session',
  // The request came too slowly.
  408: 'not taken',
  // There are too many.
  429: 'not taken',
  // A gateway got no answer itself.
  502: 'lost',
  503: 'not taken',
  504: 'lost',
};

/** For refusals that don't come as a status. */
export class Refusal extends Error {
  override readonly name = 'Refusal';
}

/** For what never went out, or is known not to have worked. */
export const notTaken = (): HttpErrorResponse => new HttpErrorResponse({ status: 503 });

/** For what has gone out, and nobody waits for its answer any more. */
export const lost = (): HttpErrorResponse => new HttpErrorResponse({ status: 0 });

/** The one place that knows what a status means. */
export function failureOf(error: unknown): Failure {
  if (!(error instanceof HttpErrorResponse)) return error instanceof Refusal ? 'refused' : 'broken';
  return (
    BY_STATUS[error.status] ?? (error.status >= 400 && error.status < 500 ? 'refused' : 'broken')
  );
}

/** The server may be away: nobody has said no. */
export const isSilence = (error: unknown): boolean =>
  ['lost', 'not taken'].includes(failureOf(error));

/** Trying again gives nobody the right to something. */
export const isForbidden = (error: unknown): boolean =>
  error instanceof HttpErrorResponse && error.status === 403;

/** For what isn't worth stopping at: resolves with nothing when the server refuses it. */
export const unlessRefused = <T>(request: Promise<T>): Promise<T | undefined> =>
  request.catch((error: unknown) => {
    if (failureOf(error) === 'refused') return undefined;
    throw error;
  });

/** The forms in which the server gives its reason, besides a plain text. */
interface Reason {
  localizedMessage?: string;
  userpropertyerror?: string;
}

/** What the server tells the user about a request that it refused, if it does. */
export function refusalOf(error: unknown): string | undefined {
  // Only a gateway has spoken, as in "Bad gateway".
  if (failureOf(error) === 'lost') return undefined;
  const body: unknown = error instanceof HttpErrorResponse ? error.error : undefined;
  const answer = typeof body === 'string' ? parse(body) : body;
  if (typeof answer === 'string') return answer;
  const { localizedMessage, userpropertyerror } = (answer ?? {}) as Reason;
  return localizedMessage ?? userpropertyerror;
}

/** A request that doesn't expect JSON gets it unread. A whole page isn't meant for the user. */
function parse(body: string): unknown {
  try {
    return JSON.parse(body);
  } catch {
    return isWebPage(body) ? undefined : body;
  }
}
