/**
 * Platforms say "nothing" in several ways. With EMPTY=null, each empty text and list goes out as null,
 * with EMPTY=gone it's left out, to see whether the app copes.
 */
const way = process.env['EMPTY'];

const isEmpty = (value: unknown) => value === '' || (Array.isArray(value) && value.length === 0);

export const writeEmptyValues = (answer: unknown): unknown =>
  way ? (JSON.parse(JSON.stringify(answer, replaceEmpty)) as unknown) : answer;

function replaceEmpty(this: unknown, field: string, value: unknown): unknown {
  if (!isEmpty(value)) return value;
  // A list can't have holes, and an answer can't be nothing at all.
  return way === 'null' || field === '' || Array.isArray(this) ? null : undefined;
}
