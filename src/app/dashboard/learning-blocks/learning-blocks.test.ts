/*
 * Checks which block counts as today's, and that a gap in the calendar keeps its place.
 */
import { blockForToday, type LearningBlock, placesOf } from './learning-blocks';

/**
 * Reversed, so the blocks come in descending position and both functions have to work whatever the
 * order.
 */
const blocks = (...open: boolean[]) =>
  open.map((isOpen, position) => ({ position, open: isOpen }) as LearningBlock).reverse();

it.each([
  [[true, true, true], 2],
  [[true, true, false, true], 1],
  [[false, true], 0],
  [[], undefined],
])('finds the block of today among %j', (open, position) => {
  expect(blockForToday(blocks(...open))?.position).toBe(position);
});

it('keeps the place of a block that is missing', () => {
  const [last, , first] = blocks(true, true, true);
  expect(placesOf([last!, first!])).toEqual([first, undefined, last]);
});
