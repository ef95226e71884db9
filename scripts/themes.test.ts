import { compile } from 'sass';
import { expect, it } from 'vitest';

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
])('$sheet mixes the shades of its two colours', ({ sheet, shades }) => {
  const { css } = compile(`src/cssv2/${sheet}.scss`);
  const valueOf = (name: string) => new RegExp(`--${name}: ([^;]+);`).exec(css)?.[1];
  expect(SHADES.map(valueOf).join(' ')).toBe(shades);
});
