import { formatNumber } from '@angular/common';
import { Pipe, type PipeTransform } from '@angular/core';
import { readCurrentUser } from '../server/current-user';

/** A share with one decimal, as the signed-in user's language writes it: "12,5%" */
@Pipe({ name: 'percentage' })
export class PercentagePipe implements PipeTransform {
  transform(share: number | null | undefined, digits = '1.1-1'): string {
    const language = readCurrentUser()?.userdata.language || 'en';
    return `${formatNumber(share ?? 0, language, digits)}%`;
  }
}
