import type { ChallengeUserMapping } from '@app/core/events/game-events';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** Only in its time, and while there are points to win. */
export const canPlay = ({ score, challenge }: ChallengeUserMapping): boolean =>
  challenge.launchDateAttempt === 'DURING' && score < challenge.maxPoints;

/** In the largest unit that is whole: its number, and the key of its text. */
export function timeLeft(endDate: number, now = Date.now()): { count: number; unit: string } {
  const left = Math.max(endDate - now, 0);
  const [length, unit] =
    left >= DAY ? [DAY, 'day'] : left >= HOUR ? [HOUR, 'hour'] : [MINUTE, 'minute'];
  const count = Math.floor(left / length);
  return { count, unit: count === 1 ? unit : `${unit}s` };
}
