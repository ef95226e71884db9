/**
 * Servers say "nothing" in several ways: by null, by an empty text, by leaving a field out. The service
 * that receives an answer puts that right with these functions, so that everybody behind it works with
 * whole records. Something else altogether, such as a text in place of a list, is a failure.
 *
 *     getThreads(): Observable<Thread[]> {
 *       return this.platform
 *         .get<Thread[] | null>('/community/threads')
 *         .pipe(map((threads) => listOf(threads).map(toThread)));
 *     }
 *     …
 *     const toThread = (thread: Thread): Thread => withLists(thread, 'posts', 'tags');
 */
type Missing = null | undefined | '';

const isMissing = (value: unknown): value is Missing => value == null || value === '';

/** A missing list is an empty one. Entries that are nothing are left out. */
export function listOf<T>(answer: readonly T[] | Missing): NonNullable<T>[] {
  if (isMissing(answer)) return [];
  if (!Array.isArray(answer)) throw new UnreadableAnswer(answer);
  return (answer as readonly T[]).filter((entry) => entry != null);
}

/** Nothing when there is none. */
export function recordOf<T extends object>(answer: T | Missing): T | undefined {
  if (isMissing(answer)) return undefined;
  if (typeof answer !== 'object' || Array.isArray(answer)) throw new UnreadableAnswer(answer);
  return answer;
}

/** For what a screen can't do without: nothing is a failure, too. */
export function neededRecordOf<T extends object>(answer: T | Missing): T {
  const record = recordOf(answer);
  if (!record) throw new UnreadableAnswer(answer);
  return record;
}

/** Also of a text of digits. Nothing when there is none: an empty text isn't 0. */
export function numberOf(value: unknown): number | undefined {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}

/** The empty text when there is none. */
export const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/** Of an answer that is one text. Null when there is none, which servers also spell out. */
export function valueOf(answer: { value?: string | null } | Missing): string | null {
  const value = recordOf(answer)?.value;
  return isMissing(value) || value === 'null' ? null : value;
}

/** The record with each of these fields as a list. */
export const withLists = <T extends object, K extends keyof T>(record: T, ...fields: K[]): T =>
  withFields(record, fields, (value) => listOf(value as unknown[]));

/** The record with each of these fields as a text. */
export const withTexts = <T extends object, K extends keyof T>(record: T, ...fields: K[]): T =>
  withFields(record, fields, textOf);

/** The record with each of these fields as a number. */
export const withNumbers = <T extends object, K extends keyof T>(record: T, ...fields: K[]): T =>
  withFields(record, fields, numberOf);

function withFields<T extends object, K extends keyof T>(
  record: T,
  fields: K[],
  convert: (value: unknown) => unknown,
): T {
  const converted = fields.map((field) => [field, convert(record[field])] as const);
  return { ...record, ...(Object.fromEntries(converted) as Partial<T>) };
}

/** The server has answered, but not with what was asked for. */
export class UnreadableAnswer extends Error {
  override readonly name = 'UnreadableAnswer';

  constructor(answer: unknown) {
    super(`Unreadable answer: ${String(JSON.stringify(answer)).slice(0, 100)}`);
  }
}
