/*
 * Brings server answers into the form that the types promise, by passing their lists, numbers and
 * texts through shared helpers.
 */
import { toActivities } from '@app/activities/data';
import { listOf, neededRecordOf, numberOf, withNumbers, withTexts } from '@app/core/server/answers';
import type { FeedEventComment } from './feed-event';
import type { FacilitatorSpace, UserLearningSpace } from './learning-space';

/** The space as the server has answered it, with all of its lists. */
export function toSpace(answer: UserLearningSpace | null): UserLearningSpace {
  const space = withNumbers(neededRecordOf(answer), 'classid', 'progress');
  // The spread comes first so that the lists below replace the raw ones. An id for which numberOf
  // gives null or undefined turns into an empty array, which flatMap drops, so there can be fewer
  // ids than the server sent.
  return {
    ...space,
    filecategoryids: listOf(space.filecategoryids).flatMap((id) => numberOf(id) ?? []),
    users: listOf(space.users)
      .map((user) => withNumbers(user, 'userid', 'progress'))
      .map((user) => withTexts(user, 'firstname', 'lastname')),
    eduSteps: listOf(space.eduSteps).map((step) => ({
      ...step,
      activities: toActivities(step.activities),
    })),
  };
}

export const toFacilitatorSpaces = (answer: FacilitatorSpace[] | null): FacilitatorSpace[] =>
  listOf(answer).map((space) => withNumbers(space, 'classid', 'progress', 'userCount'));

export const toComments = (answer: FeedEventComment[] | null): FeedEventComment[] =>
  listOf(answer).map((comment) => withTexts(comment, 'firstName', 'lastName'));
