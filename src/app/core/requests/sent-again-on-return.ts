import { filter, fromEvent, type MonoTypeOperatorFunction, startWith, switchMap, take } from 'rxjs';

/**
 * For requests that outlast their page. When Safari has kept the page and shows it again, it never gives
 * it their answers: so they go out a second time, and the server has to count them once only.
 */
export const sentAgainOnReturn =
  <T>(): MonoTypeOperatorFunction<T> =>
  (request) =>
    fromEvent<PageTransitionEvent>(window, 'pageshow').pipe(
      filter(({ persisted }) => persisted),
      startWith(undefined),
      switchMap(() => request),
      take(1),
    );
