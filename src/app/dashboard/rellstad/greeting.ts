const ENDINGS = ['.', ' :)', ' :0)'];

/** What the computer types: one of the openings, the user's name, and a mood. */
export function greetingFor(firstname: string, openings: readonly string[]): string {
  return [pick(openings), firstname].filter(Boolean).join(' ') + pick(ENDINGS);
}

/** Those at the ends come half as often as the others. */
const pick = <T>(list: readonly T[]): T | undefined =>
  list[Math.round(Math.random() * (list.length - 1))];

/** The text's line breaks are written out. */
export const withLineBreaks = (text: string): string =>
  text.replaceAll('\\\\', '\\').replace(/\\r\\n|\\r|\\n/g, '<br />');
