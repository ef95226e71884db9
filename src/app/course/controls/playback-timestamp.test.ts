/*
 * Checks that seconds are cut, not rounded, and that NaN reads as zero.
 */
import { playbackTimestamp } from './playback-timestamp';

it.each([
  [0, '00:00'],
  [59.9, '00:59'],
  [605, '10:05'],
  [6000, '100:00'],
  [NaN, '00:00'],
])('writes %d seconds as %s', (seconds, text) => expect(playbackTimestamp(seconds)).toBe(text));
