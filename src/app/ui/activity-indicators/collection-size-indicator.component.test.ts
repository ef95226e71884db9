/*
 * Calls the plain function behind the dots, without rendering, with room for five dots and with
 * collections longer and shorter than that.
 */
import { dotsOf } from './collection-size-indicator.component';

it.each([
  { count: 10, index: 0, dots: 'current large large large small' },
  { count: 10, index: 5, dots: 'small large current large small' },
  { count: 10, index: 8, dots: 'small large large current large' },
  { count: 10, index: 9, dots: 'small large large large current' },
  { count: 3, index: 1, dots: 'large current large' },
  { count: 4, index: 2, dots: 'small current large' },
  { count: 2, index: 1, dots: 'small current' },
  { count: 1, index: 0, dots: '' },
])('shows item $index of $count as: $dots', ({ count, index, dots }) => {
  // An empty list joins to an empty string, which is what a single item expects.
  expect(dotsOf(count, index, 5).join(' ').replaceAll('Indicator', '')).toBe(dots);
});
