/** Where a page's timeline is when the controls appear. What plays pages provides it. */
export abstract class TimelineProgress {
  /** From 0 to 1. */
  abstract readonly progress: number;
  /** In seconds. */
  abstract readonly time: number;
  abstract readonly totalDuration: number;
}
