/*
 * Splits a duration by the table of units, where a smaller unit gets what the larger ones left.
 */
import { Pipe, type PipeTransform } from '@angular/core';

const UNITS = [
  ['d', 86_400_000],
  ['h', 3_600_000],
  ['m', 60_000],
  ['s', 1000],
] as const;

/** Milliseconds as " 01h 05m 00s", from the largest unit that there is. */
@Pipe({ name: 'gamificationtimespent' })
export class GamificationTimeSpentPipe implements PipeTransform {
  transform(milliseconds: number | undefined): string | number | undefined {
    if (!milliseconds) return milliseconds;
    let text = '';
    let left = milliseconds;
    for (const [letter, length] of UNITS) {
      const count = Math.floor(left / length);
      left %= length;
      // Once a unit is written, later zeros are too: 3_600_000 skips the days, then gives " 01h
      // 00m 00s".
      if (count || text) text += ` ${String(count).padStart(2, '0')}${letter}`;
    }
    return text;
  }
}
