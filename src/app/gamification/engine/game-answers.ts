/*
 * Brings what the server sends into the shape that the game's types promise, from the outside in.
 * `toGame` treats its own fields first and passes feedback, levels, elements and challenges on to
 * a function for each, while challenges and high scores can also be converted alone. The fields
 * are listed by name as texts or numbers, so a new one of these kinds has to be added to its list.
 */
import type { ChallengeUserMapping } from '@app/core/events/game-events';
import {
  listOf,
  neededRecordOf,
  recordOf,
  withLists,
  withNumbers,
  withTexts,
} from '@app/core/server/answers';
import type {
  GamificationElement,
  GamificationFeedback,
  GamificationGameData,
  GamificationHiscoreData,
  GamificationHiscoreRow,
  GamificationLevel,
} from './game-data';

/** The server's answers as whole records. */
export function toGame(answer: GamificationGameData | null): GamificationGameData {
  const game = withNumbers(
    withTexts(neededRecordOf(answer), 'title', 'description', 'status'),
    'gamificationId',
    'initialRewards',
    'maxrewards',
    'maxPointsForGame',
    'timeLimit',
    'sessionId',
    'resultid',
  );
  // The spread comes first, so that the converted parts replace the raw ones.
  return {
    ...game,
    feedback: toFeedback(game.feedback),
    levels: listOf(game.levels).map(toLevel),
    elements: listOf(game.elements).map(toElement),
    challenges: toChallenges(game.challenges),
  };
}

const toLevel = (level: GamificationLevel): GamificationLevel =>
  withNumbers(withTexts(level, 'title'), 'id', 'index', 'min', 'max', 'lives');

const toElement = (element: GamificationElement): GamificationElement => ({
  ...withNumbers(withTexts(element, 'question'), 'elementid', 'timeLimit'),
  choices: listOf(element.choices).map((choice) =>
    withNumbers(withTexts(choice, 'text'), 'choiceid'),
  ),
  feedback: toFeedback(element.feedback),
});

/**
 * The empty texts come before the spread: what the answer has overwrites them, and what it lacks
 * stays empty. An element without feedback thus still gets all three.
 */
const toFeedback = (feedback?: GamificationFeedback): GamificationFeedback =>
  withTexts(
    { positive: '', negative: '', noanswer: '', ...recordOf(feedback) },
    'positive',
    'negative',
    'noanswer',
  );

export const toChallenges = (answer: ChallengeUserMapping[] | null): ChallengeUserMapping[] =>
  listOf(answer).map((mapping) => ({
    ...withNumbers(mapping, 'id', 'userid', 'score'),
    challenge: withNumbers(
      withTexts(neededRecordOf(mapping.challenge), 'title', 'ownerName'),
      'id',
      'ownerId',
      'maxPoints',
      'startDate',
      'endDate',
      'rejectUsersInHours',
    ),
  }));

/**
 * Without a record there are no users, and the result is `{ users: [] }`. Anything else in the
 * answer is dropped.
 */
export const toHiscores = (answer: GamificationHiscoreData | null): GamificationHiscoreData => {
  const { users } = withLists(recordOf(answer) ?? { users: [] }, 'users');
  return { users: users.map(toHiscoreRow) };
};

const toHiscoreRow = (row: GamificationHiscoreRow): GamificationHiscoreRow =>
  withNumbers(
    withTexts(row, 'firstname', 'lastname', 'customfield2', 'levelTitle'),
    'idx',
    'points',
    'timespent',
  );
