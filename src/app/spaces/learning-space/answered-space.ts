import { toActivities } from '@app/activities/data';
import { listOf, neededRecordOf, withLists } from '@app/core/server/answers';
import type { UserLearningSpace } from './learning-space';

/** The space as the server has answered it, with all of its lists. */
export function toSpace(answer: UserLearningSpace | null): UserLearningSpace {
  const space = withLists(neededRecordOf(answer), 'filecategoryids', 'users');
  return {
    ...space,
    eduSteps: listOf(space.eduSteps).map((step) => ({
      ...step,
      activities: toActivities(step.activities),
    })),
  };
}
