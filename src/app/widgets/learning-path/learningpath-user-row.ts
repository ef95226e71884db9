/** Where one person is in an education plan, and what their manager has to do about it. */
export interface LearningpathUserRow {
  user: string;
  educationplan: string;
  step: string;
  activity: string;
  activityinstanceid: number;
  startdate: number | string | null;
  /** Per cent. */
  progress: number;
  /** A result to review, or a step on the job to check. With all else, nothing awaits the manager. */
  action: 'UNREVIEWED' | 'ONTHEJOB' | 'ONTHEJOB-FAILED' | (string & {});
  /** The review sends it back with the decision. */
  actionenabled: boolean;
  /** Whether it opens at once or not at all. Anything else: after the message. */
  reviewAction: 'ALLOWED' | 'NOT_ALLOWED' | (string & {});
  reviewMessage: string;
  /** As the server writes it. */
  lastmodified: string;
  educationplanTimeSpentText?: string;
  activityTimeSpentText?: string;
}

/** Shares of all education plans, in per cent. */
export interface CompletionStats {
  completed: number;
  notStarted: number;
  inProgress: number;
}

export type LearningpathColumn =
  | 'user'
  | 'educationplan'
  | 'step'
  | 'activity'
  | 'startdate'
  | 'progress'
  | 'action'
  | 'lastmodified';

/** What stands for nothing: it puts rows without an action last, and those never touched first. */
const EMPTY: Partial<Record<LearningpathColumn, string>> = { action: 'ZZZ', lastmodified: '!' };

/**
 * The rows in the order of a column. The two directions are the other way round than the words say:
 * "asc" begins with the largest. Managers know it like that.
 */
export function sortRows(
  rows: readonly LearningpathUserRow[],
  column: LearningpathColumn,
  direction: 'asc' | 'desc',
): LearningpathUserRow[] {
  const sign = direction === 'asc' ? -1 : 1;
  return rows
    .map((row) => ({ row, key: keyOf(row, column) }))
    .sort((one, other) => sign * compare(one.key, other.key))
    .map(({ row }) => row);
}

function keyOf(row: LearningpathUserRow, column: LearningpathColumn): number | string {
  const value = row[column] || (EMPTY[column] ?? row[column] ?? '');
  if (value === 'UNDEFINED') return 'ZZZ';
  const number = Number(value);
  return Number.isNaN(number) ? value : number;
}

/** Numbers come before texts. */
function compare(one: number | string, other: number | string): number {
  if (typeof one !== typeof other) return typeof one === 'number' ? -1 : 1;
  if (one === other) return 0;
  return one < other ? -1 : 1;
}
