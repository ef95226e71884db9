import {
  defer,
  filter,
  firstValueFrom,
  fromEvent,
  type Observable,
  of,
  race,
  retry,
  switchMap,
  timer,
} from 'rxjs';

/** In milliseconds. Most troubles of a network have passed by then. */
export const PAUSE = 3_000;

const isHidden = () => document.visibilityState === 'hidden';

/** Emits at once, or when the user comes back to the tab. */
const seen = defer(() =>
  isHidden() ? fromEvent(document, 'visibilitychange').pipe(filter(() => !isHidden())) : of(true),
);

/**
 * Emits when it's time for another try: after the pause, or as soon as there is a network again. Tabs
 * in the background would only keep a troubled server busy, and wait for their user.
 */
export const networkOr = (pause: number): Observable<unknown> =>
  race(timer(pause), fromEvent(window, 'online')).pipe(switchMap(() => seen));

/** Longer each time, for a troubled server's sake. Once it's back, nobody waits long for the next try. */
export const pauseAfter = (tries: number): number => PAUSE * Math.min(tries, 3);

/** For code that is needed however late it comes. Without a network, it can't be fetched at once. */
export const loadPatiently = <T>(load: () => Promise<T>): Promise<T> =>
  firstValueFrom(
    defer(load).pipe(retry({ delay: (_error, tries) => networkOr(pauseAfter(tries)) })),
  );
