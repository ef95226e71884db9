import { firstValueFrom, from, timeout } from 'rxjs';

/** How long the app waits for the phone before it goes on without an answer, in milliseconds. */
const PATIENCE = 3000;

/** Files may be long. */
export const PATIENCE_WITH_FILES = 30_000;

/**
 * What a plugin answers. Some never do, so it rejects when that takes too long. An answer that comes
 * later may still count: the phone may have to ask its user first.
 */
export const phoneAnswer = <T>(answer: Promise<T>, patience = PATIENCE): Promise<T> =>
  firstValueFrom(from(answer).pipe(timeout(patience)));
