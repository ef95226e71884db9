import { inject } from '@angular/core';
import { type MonoTypeOperatorFunction, Observable, retry, throwError } from 'rxjs';
import { networkOr } from '../device/network';
import { EventsService } from '../events/events.service';
import { isAnswerLost } from './refusal';

/** Before the server is asked again for an answer that hasn't come, in milliseconds. */
const PAUSE = 5_000;

/**
 * Says when it's worth asking again for what has failed: soon, when there was no answer, and what the
 * server has refused when the user is back after the end of a session.
 */
export function injectAnotherTry(): (error: unknown) => Observable<unknown> {
  const events = inject(EventsService);
  const sessionReturns = new Observable<void>((subscriber) =>
    events.on('sessionIsBack', () => subscriber.next()),
  );
  return (error) => (isAnswerLost(error) ? networkOr(PAUSE) : sessionReturns);
}

/** Asks again while the answer gets lost. A refusal is an answer. */
export const whileLost = <T>(): MonoTypeOperatorFunction<T> =>
  retry({
    delay: (error) => (isAnswerLost(error) ? networkOr(PAUSE) : throwError(() => error as unknown)),
  });
