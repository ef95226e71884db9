/*
 * Checks three widths: a room of 250 less the button's 50 holds 100, but not 220.
 */
import { itemsThatFit } from './items-that-fit';

it.each([
  ['all fit', 300, 50, 3],
  ['the last ones make way for the button, too', 250, 50, 1],
  ['not even the first one fits', 120, 50, 0],
])('%s', (_, room, moreButtonWidth, count) => {
  expect(itemsThatFit([100, 120, 80], room, moreButtonWidth)).toBe(count);
});
