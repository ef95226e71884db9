/*
 * Checks the themes in two ways: it compiles the sheets of both skins and reads variables out of
 * the resulting CSS, and it searches the app's sources for variables that they must not use.
 */
import { glob, readFile } from 'node:fs/promises';
import { compile } from 'sass';
import { expect, it } from 'vitest';

/**
 * The order is that of the colours in `shades` below: the first, `primary-140`, is #621313 in
 * `mainv2`.
 */
const SHADES = [
  'primary-140',
  'primary-60',
  'primary-20',
  'primary-10',
  'secondary-140',
  'secondary-60',
  'text-02-disabled',
  'secondary-20',
  'secondary-10',
];

it.each([
  {
    sheet: 'mainv2',
    shades: '#621313 #c87979 #edd2d2 #f6e9e9 #89451e #efab84 #f2b999 #fae3d6 #fcf1eb',
  },
  {
    sheet: 'mainv2.tovekamp',
    shades: '#4f4f4f #b5b5b5 #e6e6e6 #f3f3f3 #190e7a #7f74e0 #958ce6 #d4d1f5 #eae8fa',
  },
])('$sheet mixes the shades of its two colours, and keeps white letters readable', (one) => {
  const { css } = compile(`src/cssv2/${one.sheet}.scss`);
  // The space after the colon is there because Sass writes its expanded style by default. A
  // variable that isn't found leaves a gap in the joined text, which fails the comparison.
  const valueOf = (name: string) => new RegExp(`--${name}: ([^;]+);`).exec(css)?.[1];
  expect(SHADES.map(valueOf).join(' ')).toBe(one.shades);
  expect(contrastWithWhite(valueOf('site-background-legible')!)).toBeGreaterThanOrEqual(4.5);
});

it("does without the shades that a client's own sheet doesn't have", async () => {
  const files: string[] = [];
  for await (const file of glob('src/app/**/*.{ts,scss}')) files.push(file);
  const uses = await Promise.all(
    files.map(async (file) => {
      const code = await readFile(file, 'utf8');
      return code.match(/var\(--([\w-]+-legible|button-radius)\)/g)?.map((use) => [file, use]);
    }),
  );
  // A failure lists each use with its file, since files without a match give undefined and drop
  // out.
  expect(uses.filter(Boolean)).toEqual([]);
}, 60_000);

/**
 * Follows the contrast formula of WCAG, whose minimum for normal text is 4.5: black gives 1.05 /
 * 0.05 = 21, white gives 1. It needs six lowercase hex digits, as a short form such as #fff would
 * end in NaN.
 */
function contrastWithWhite(colour: string): number {
  const [red, green, blue] = colour.match(/[0-9a-f]{2}/g)!.map((channel) => {
    const share = parseInt(channel, 16) / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 1.05 / (0.2126 * red! + 0.7152 * green! + 0.0722 * blue! + 0.05);
}
