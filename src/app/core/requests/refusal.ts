import { HttpErrorResponse } from '@angular/common/http';
import { isWebPage } from '../server/web-page';

/** The forms in which the server gives its reason, besides a plain text. */
interface Reason {
  localizedMessage?: string;
  userpropertyerror?: string;
}

/** Trying again gives nobody the right to something. */
export const isForbidden = (error: unknown): boolean =>
  error instanceof HttpErrorResponse && error.status === 403;

/** What the server tells the user about a request that it refused, if it does. */
export function refusalOf(error: unknown): string | undefined {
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

/** A gateway that got no answer itself. */
const LOST_BEHIND_GATEWAY = [502, 504];

/** Whether the server may have done what it was asked for: it has refused nothing, only its answer is lost. */
export const isAnswerLost = (error: unknown): boolean =>
  error instanceof HttpErrorResponse &&
  (error.status === 0 || LOST_BEHIND_GATEWAY.includes(error.status));
