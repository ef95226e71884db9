/** The text with its first character in upper case and the rest unchanged. */
export const capitalize = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

const CASING_POLICIES: Record<string, (text: string) => string> = {
  uppercase: (text) => text.toUpperCase(),
  lowercase: (text) => text.toLowerCase(),
  capitalize,
  titlecase: (text) => text.replace(/[\p{L}\p{N}]+/gu, (word) => capitalize(word.toLowerCase())),
};

/** Applies an installation's casing policy; one that isn't known leaves the text as it is. */
export const applyCasing = (text: string, policy = 'uppercase'): string =>
  CASING_POLICIES[policy || 'uppercase']?.(text) ?? text;

/** What begins a new line, and so a new word. */
const LINE_BEGINNINGS = /<(br|div|h\d|li|p|td|th)\b/gi;

/** What an HTML text says, without its markup. Nothing in it runs or loads. */
export const plainText = (html: string): string =>
  new DOMParser()
    .parseFromString(html.replace(LINE_BEGINNINGS, ' $&'), 'text/html')
    .body.textContent.trim();
