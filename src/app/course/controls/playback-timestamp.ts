import { Pipe, type PipeTransform } from '@angular/core';

const twoDigits = (value: number) => String(Math.floor(value) || 0).padStart(2, '0');

/** Seconds as minutes and seconds. Long pages have more than 59 minutes. */
export const playbackTimestamp = (seconds: number): string =>
  `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`;

@Pipe({ name: 'playbacktimestamp' })
export class PlaybackTimestampPipe implements PipeTransform {
  readonly transform = playbackTimestamp;
}
