/*
 * Looks up the style class of a status in a fixed table. A missing status, or one without an entry
 * such as ONGOING or WAITING, gets the plain `vl-status`.
 */
import { Pipe, type PipeTransform } from '@angular/core';

const CLASSES: Record<string, string> = {
  PASSED: 'vl-status-passed',
  NOT_STARTED: 'vl-status-not-started',
  IN_PROGRESS: 'vl-status-in-progress',
  NOT_PASSED: 'vl-status-not-passed',
  IN_REVIEW: 'vl-status-in-review',
  FAILED: 'vl-status-failed',
  CANCELLED: 'vl-status-cancelled',
  PLANNED: 'vl-status-planned',
};

/** The style class that colours a status. */
@Pipe({ name: 'status' })
export class StatusPipe implements PipeTransform {
  transform(status: string | null | undefined): string {
    return CLASSES[status ?? ''] ?? 'vl-status';
  }
}
