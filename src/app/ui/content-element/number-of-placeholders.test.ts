/*
 * Asks for 200 keys twice, each time through new selectors, so that equal numbers can come only
 * from the shared map.
 */
import { selectNumberOfPlaceholders } from './number-of-placeholders';

it('gives each row 1 to 4 placeholders, and always the same number', () => {
  const numbers = () =>
    Array.from({ length: 200 }, (_, key) => selectNumberOfPlaceholders(key)({}).length);
  const first = numbers();
  expect(new Set(first)).toEqual(new Set([1, 2, 3, 4]));
  expect(numbers()).toEqual(first);
});
