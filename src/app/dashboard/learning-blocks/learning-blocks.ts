/** A calendar of doors. Behind each of them lies something to learn. */
export interface LearningBlocksContainer {
  classid: number;
  instanceid: number;
  blocks: LearningBlock[];
  animation?: 'SNOWFLAKES' | (string & {});
  /** Six hexadecimal digits. */
  labelFontColor: string;
  /** In pixels. */
  labelFontSize: number;
  labelHorizontalPosition: 'LEFT' | 'CENTER' | 'RIGHT';
  labelVerticalPosition: 'TOP' | 'MIDDLE' | 'BOTTOM';
  /** The query of the picture's address. */
  backgroundImage: string;
}

export interface LearningBlock {
  id: number;
  /** From 0: its place in the calendar. */
  position: number;
  label: string;
  /** The user may open it now. */
  open: boolean;
  /** The user has opened it. */
  opened: boolean;
  /** With false, its activity's page comes before the activity. */
  launchImmediately?: boolean;
  /** Of its activity, as is the class id. */
  type: string;
  classid: number;
}

/** Blocks become openable one after another: today's is the last one before the first that is locked. */
export function blockForToday(blocks: readonly LearningBlock[]): LearningBlock | undefined {
  const sorted = [...blocks].sort((one, other) => one.position - other.position);
  const locked = sorted.findIndex(({ open }) => !open);
  return locked < 0 ? sorted.at(-1) : sorted[Math.max(locked - 1, 0)];
}

/** Each place of the calendar with its block, if it has one. */
export function placesOf(blocks: readonly LearningBlock[]): (LearningBlock | undefined)[] {
  const places: (LearningBlock | undefined)[] = [];
  for (const block of blocks) places[block.position] = block;
  return Array.from(places);
}
