/*
 * Runs the pipe on edge values: zero comes back as a number, half a second as empty text.
 */
import { GamificationTimeSpentPipe } from './time-spent.pipe';

it.each([
  [0, 0],
  [500, ''],
  [59_999, ' 59s'],
  [3_600_000, ' 01h 00m 00s'],
  [90_061_000, ' 01d 01h 01m 01s'],
  [1_036_800_000, ' 12d 00h 00m 00s'],
])('tells %s milliseconds as "%s"', (milliseconds, text) => {
  expect(new GamificationTimeSpentPipe().transform(milliseconds)).toBe(text);
});
