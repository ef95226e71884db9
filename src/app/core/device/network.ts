import { defer, firstValueFrom, fromEvent, type Observable, race, retry, timer } from 'rxjs';

/** In milliseconds. Most troubles of a network have passed by then. */
export const PAUSE = 3_000;

/** Emits once, when it's time for another try: after the pause, or as soon as there is a network again. */
export const networkOr = (pause: number): Observable<unknown> =>
  race(timer(pause), fromEvent(window, 'online'));

/** For code that is needed however late it comes. Without a network, it can't be fetched at once. */
export const loadPatiently = <T>(load: () => Promise<T>): Promise<T> =>
  firstValueFrom(defer(load).pipe(retry({ delay: (_error, tries) => networkOr(PAUSE * tries) })));
