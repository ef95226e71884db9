/** Numbers, but for those in names and addresses. */
const NUMBERS = /(?<![\w./#-])-?(?:\d+\.?\d*|\.\d+)(?:e[+-]?\d+)?/gi;
const COLOURS = /#(?:[\da-f]{3}){1,2}\b/gi;
const LENGTH = /^(?:calc\(.*\)|-?[\d.]+(?:e[+-]?\d+)?(?:px|%|r?em|v[wh]))$/i;

/** What lies between two values. Values that have nothing between them change at once. */
export function mix(from: unknown, to: unknown, progress: number): unknown {
  if (progress === 0 || from === to) return from;
  if (progress === 1) return to;
  if (typeof from === 'number' && typeof to === 'number') return from + (to - from) * progress;
  if (typeof from === 'string' && typeof to === 'string') return mixTexts(from, to, progress);
  return to;
}

/** Mixes texts that differ in their numbers alone, such as colours and shadows. */
function mixTexts(from: string, to: string, progress: number): string {
  const [start, end] = [withPlainColours(from), withPlainColours(to)];
  if (start.replace(NUMBERS, '#') === end.replace(NUMBERS, '#')) {
    const numbers = start.match(NUMBERS) ?? [];
    let index = 0;
    return end.replace(NUMBERS, (number) =>
      String(mix(Number(numbers[index++]), Number(number), progress)),
    );
  }
  // Only the browser knows how many pixels a percentage is.
  if (LENGTH.test(from) && LENGTH.test(to)) {
    return `calc(${from} * ${1 - progress} + ${to} * ${progress})`;
  }
  return to;
}

function withPlainColours(text: string): string {
  return text.replace(COLOURS, (colour) => {
    const digits = colour.length === 4 ? colour.replace(/[^#]/g, '$&$&') : colour;
    const [red, green, blue] = [1, 3, 5].map((at) => parseInt(digits.slice(at, at + 2), 16));
    return `rgb(${red}, ${green}, ${blue})`;
  });
}
