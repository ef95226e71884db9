/*
 * These tests pass small pieces of HTML through cleanHtml and compare the inline styles that its
 * elements end up with. The first half is about sizes, which fitSize sets, the second about
 * letters and backgrounds, which fitColours sets. The styles are compared as text, so the order in
 * which properties are set counts too.
 */
import { cleanHtml } from './html-cleaner';

/** The styles that the text's elements then have, in their order. */
function stylesOf(html: string): string[] {
  const place = document.createElement('div');
  // The empty i is a marker: the selectors take its later siblings and all that is nested in them,
  // in document order, so a box comes before what it holds.
  place.innerHTML = cleanHtml(`<i></i>${html}`);
  return [...place.querySelectorAll<HTMLElement>('i ~ *, i ~ * *')].map(({ style }) =>
    style.cssText.replace(/;$/, ''),
  );
}

const FILM = 'src="https://player.vimeo.com/video/1"';
const laidOver = (box: string) =>
  `<div style="position: relative; ${box}"><iframe ${FILM} style="position: absolute; width: 100%; height: 100%"></iframe></div>`;

// The symbol has a height but no width, so no ratio can be worked out and only its picture is kept
// from being stretched.
it.each([
  ['a photo', '<img width="1200" height="800">', 'aspect-ratio: 1200 / 800; height: auto'],
  ['a symbol', '<img height="20">', 'object-fit: contain'],
  ['a film', `<iframe ${FILM} width="560" height="315">`, 'aspect-ratio: 560 / 315; height: auto'],
  ['a film without a size', `<iframe ${FILM}>`, 'aspect-ratio: 16 / 9; height: auto'],
])('%s keeps its shape, and is never wider than its place', (_, html, shape) => {
  expect(stylesOf(html)).toEqual([`max-width: 100%; ${shape}`]);
});

it('has the limit of its author only where there is room for it', () => {
  expect(stylesOf('<img style="max-width: 300px">')).toEqual(['max-width: min(100%, 300px)']);
});

it.each(['padding: 56.25% 0 0 0', 'padding-bottom: 56.25%; padding-top: 25px; height: 0'])(
  'gives a film the shape of the box that it was laid over: %s',
  (box) => {
    // A padding in percent is measured against the width: 56.25% makes a box 100 wide and 56.25
    // high. The 25px of the second case is passed over, because only a side in percent gives a
    // shape.
    const [emptied, film] = stylesOf(laidOver(box));
    expect(emptied).not.toMatch(/[1-9]/);
    expect(film).toBe('width: 100%; height: auto; max-width: 100%; aspect-ratio: 100 / 56.25');
  },
);

it('keeps a box that is as wide as a page within a narrow one', () => {
  expect(stylesOf('<p style="width: 602px; height: 401px">a</p>')).toEqual([
    'width: 602px; height: auto; max-width: 100%; aspect-ratio: 602 / 401',
  ]);
});

/**
 * While nobody sets the variable, the share is 0% and the author's colour shows unmixed. The
 * outermost coloured element uses "place", one within it "letters".
 */
const mixed = (color: string, place = 'place') =>
  `color: color-mix(in srgb, currentColor var(--letters-of-${place}, 0%), ${color})`;

// #333 is read as rgb(51, 51, 51), three equal numbers below 100, and so counts as black. An alpha
// of 0.1 doesn't hide the ground, so blue is still mixed there, whereas navy does, and white
// within it stays as written.
it.each([
  ['black letters', '<p style="color: black">a</p>', ['']],
  ['nearly black letters', '<p style="color: #333">a</p>', ['']],
  ['coloured letters', '<p style="color: blue">a</p>', [mixed('blue')]],
  [
    'black letters within coloured ones',
    '<p style="color: blue"><b style="color: black">a</b></p>',
    [mixed('blue'), mixed('black', 'letters')],
  ],
  ['an old element', '<font color="#ff0000">a</font>', [mixed('rgb(255, 0, 0)')]],
  [
    'a marked word',
    '<b style="background-color: yellow">a</b>',
    ['background-color: yellow; color: black'],
  ],
  [
    'a cell whose letters have a colour themselves',
    '<b style="background-color: navy"><b style="color: white">a</b></b>',
    ['background-color: navy; color: black', 'color: white'],
  ],
  [
    'a background that can be seen through',
    '<p style="background-color: rgba(0, 0, 0, 0.1); color: blue">a</p>',
    [`background-color: rgba(0, 0, 0, 0.1); ${mixed('blue')}`],
  ],
  ['a colour that nobody knows', '<p style="color: var(--a, white)">a</p>', ['']],
])('is legible on each ground: %s', (_, html, styles) => {
  expect(stylesOf(html)).toEqual(styles);
});
