import { formatDate } from '@angular/common';
import { Pipe, type PipeTransform } from '@angular/core';
import { readCurrentUser } from '@app/core/server/current-user';

/** A day without its year, in the user's language: "5. Mar." */
@Pipe({ name: 'shortday' })
export class ShortDayPipe implements PipeTransform {
  transform(day: Date | string | number | null | undefined): string {
    if (!day) return '';
    const language = readCurrentUser()?.userdata.language ?? 'en';
    // Some languages end a shortened month with a point themselves.
    return formatDate(day, 'd. MMM.', language).replace(/\.+$/, '.');
  }
}
