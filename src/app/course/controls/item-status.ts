import type { CMIRecord, ItemStatus } from '@app/course/sequencer';

/** What the status of SCORM 1.2 means, where the content has reported no other. */
const BY_LESSON: Partial<Record<string, ItemStatus>> = {
  passed: 'PASSED',
  completed: 'PASSED',
  browsed: 'PASSED',
  failed: 'FAILED',
  incomplete: 'IN_PROGRESS',
  'not attempted': 'NOT_STARTED',
};

/** How the learner stands with an item; nothing when the record doesn't tell. */
export function statusOf(record: CMIRecord): ItemStatus | undefined {
  switch (record.completionstatus) {
    case 'completed':
      if (record.successstatus === 'failed') return 'FAILED';
      return ['passed', 'unknown'].includes(record.successstatus) ? 'PASSED' : undefined;
    case 'not attempted':
      return 'NOT_STARTED';
    case 'incomplete':
      return 'IN_PROGRESS';
    case 'unknown':
      return BY_LESSON[record.lessonstatus];
    default:
      return undefined;
  }
}
