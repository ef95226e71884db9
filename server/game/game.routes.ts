/*
 * Answers the app's requests for a quiz game: the data that starts a round, the ranking, and the
 * drawings. Start and ranking requests first go through gameAt and partAt, which settle which game
 * is meant and whether the player plays for themself or in a challenge. After that the same
 * helpers work on a Score, be it the player's own result or their part in a challenge. Points are
 * worked out anew from that score for each request.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type {
  GamificationElement,
  GamificationFeedback,
  GamificationGameData,
  GamificationHiscoreData,
} from '../../src/app/gamification/engine/game-data.ts';
import { groups } from '../company/groups.ts';
import { personWithId } from '../company/people.ts';
import type { Person } from '../company/person.ts';
import { sendDrawing } from '../core/pictures.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage, languageOf } from '../core/texts.ts';
import { attemptOf } from '../course/attempts.ts';
import { playableItems } from '../course/course.ts';
import {
  challengeRecord,
  participantsOf,
  participations,
  partsOf,
  statusOf,
  type Participation,
} from './challenges.ts';
import {
  choicesOf,
  GONE,
  goalOf,
  isOpen,
  isRightChoice,
  levelWith,
  questionId,
  questionWithId,
  QUESTIONS_IN_A_RUN,
  type Game,
  type GameQuestion,
} from './game.ts';
import { games, hasWon, pointsOf, questionsFor, resultOf, results, type Score } from './results.ts';

const DAY = 24 * 60 * 60 * 1000;

/**
 * Ids arrive as text and are converted with Number. Text that is no number becomes NaN, which
 * equals no id, so such a request ends in a 404.
 */
interface GameAddress {
  Params: { access: string; item: string };
  Querystring: { challengeuserid?: string; language?: string };
}

export function gameRoutes(server: FastifyInstance): void {
  server.get<GameAddress>('/webservices/gamification/start/:access/:item', (request, reply) => {
    const game = gameAt(request);
    const part = partAt(request);
    // Null and undefined differ here: null is a challenge in which this player has no part,
    // undefined is a request without a challenge. A plain test for a missing part would turn away
    // everyone who plays the game itself.
    if (!game || part === null) return reply.code(404).send(GONE);
    const { language = languageOf(request) } = request.query;
    return reply.send(gameData(personOf(request), game, part, language));
  });

  server.get<GameAddress>('/webservices/gamification/highscore/:access/:item', (request, reply) => {
    const game = gameAt(request);
    const part = partAt(request);
    if (!game || part === null) return reply.code(404).send(GONE);
    return reply.send(part ? challengeRanking(request, part) : gameRanking(request, game));
  });

  server.get<{ Querystring: { gameId: string; elementId: string } }>(
    '/gamification/level/image.png',
    ({ query }, reply) => {
      const game = games.find(({ id }) => id === Number(query.gameId));
      // Despite the path, the drawing belongs to a question. Its id holds the game's: 7102 is the
      // second question of game 71.
      const question = game && questionWithId(game, Number(query.elementId));
      return question ? sendDrawing(reply, question.picture) : reply.code(404).send();
    },
  );

  server.get<{ Querystring: { gameId: string } }>(
    '/gamification/game/image.png',
    ({ query }, reply) => {
      const game = games.find(({ id }) => id === Number(query.gameId));
      return game ? sendDrawing(reply, game.picture) : reply.code(404).send();
    },
  );
}

/** The item's game, for whoever takes its course or looks at it only. */
function gameAt(request: FastifyRequest<GameAddress>): Game | undefined {
  const { access, item } = request.params;
  const game = games.find((one) => one.item === Number(item));
  // Zero or less, like the -1 that the tests send, stands for no attempt, so the game is given
  // without asking for one. Above zero, the player must have that attempt, and its course must
  // have the game among its playable items.
  if (Number(access) <= 0) return game;
  const attempt = attemptOf(personOf(request), Number(access));
  return attempt && playableItems(attempt.course).some(({ id }) => id === game?.item)
    ? game
    : undefined;
}

/** The player's part in the challenge that is asked for; null when there is no such part. */
function partAt(request: FastifyRequest<GameAddress>): Participation | undefined | null {
  const { challengeuserid } = request.query;
  if (challengeuserid === undefined) return undefined;
  const { id } = personOf(request);
  // The person has to match as well as the id, so nobody gets at a colleague's part by its number.
  return (
    participations.find((one) => one.id === Number(challengeuserid) && one.person === id) ?? null
  );
}

function gameData(
  person: Person,
  game: Game,
  part: Participation | undefined,
  language: string,
): GamificationGameData {
  // Needed in a challenge too: resultid below is always that of the player's own result, while
  // questions and points follow the part.
  const result = resultOf(person, game);
  const score: Score = part ?? result;
  // Having won the game makes later rounds practice, but not those in a challenge, where points
  // are counted apart.
  const isTraining = !part && hasWon(result);
  return {
    gamificationId: game.id,
    title: inLanguage(game.title, language),
    description: inLanguage(game.description, language),
    feedback: feedbackIn(game.feedback, language),
    levels: game.levels.map(({ title, max, lives = 0 }, index) => ({
      id: game.id * 10 + index,
      index,
      title: inLanguage(title, language),
      min: index ? game.levels[index - 1]!.max + 1 : 0,
      max,
      lives,
    })),
    elements: questionsFor(game, score, isTraining)
      .slice(0, QUESTIONS_IN_A_RUN)
      .map((question) => elementOf(game, question, language)),
    initialRewards: pointsOf(score),
    maxrewards: QUESTIONS_IN_A_RUN,
    maxPointsForGame: goalOf(game),
    trainingMode: isTraining,
    timeLimit: game.timeLimit,
    sessionId: game.session.id,
    numberOfLevelsInMainGame: game.levels.length,
    remainingDaysInSession: Math.max(Math.floor((Number(game.session.end) - Date.now()) / DAY), 0),
    status: isOpen(game) ? 'OPEN' : 'CLOSED',
    resultid: result.id,
    challenges: partsOf(person, game).map((one) => challengeRecord(one, person.language)),
  };
}

/**
 * Ids follow from the question's place in the game's list, so moving a question changes them. The
 * first question of game 71 is 7101, and its right choice is 71010. With four choices, 7101 % 4 =
 * 1 moves the list on by one, which puts the right choice last.
 */
function elementOf(game: Game, question: GameQuestion, language: string): GamificationElement {
  return {
    elementid: questionId(game, question),
    question: inLanguage(question.question, language),
    choices: choicesOf(game, question).map(({ id, text }) => ({
      choiceid: id,
      text: inLanguage(text, language),
      correct: isRightChoice(game, question, id),
    })),
    timeLimit: question.timeLimit,
    feedback: question.feedback && feedbackIn(question.feedback, language),
  };
}

/**
 * A question may bring only some of the three texts, as the one about bones has only a positive
 * one. The defaults keep inLanguage from being handed undefined for the others.
 */
const feedbackIn = (
  { positive = ['', ''], negative = ['', ''], noanswer = ['', ''] }: Partial<Game['feedback']>,
  language: string,
): GamificationFeedback => ({
  positive: inLanguage(positive, language),
  negative: inLanguage(negative, language),
  noanswer: inLanguage(noanswer, language),
});

/**
 * Players without points are left out, except the one who asks, who finds themself at the bottom.
 * That exception compares objects, not ids, so it works only if resultOf gives the very object
 * that stands in results.
 */
function gameRanking(request: FastifyRequest, game: Game): GamificationHiscoreData {
  const player = resultOf(personOf(request), game);
  const players = results.filter((one) => one.game === game && (pointsOf(one) || one === player));
  return { users: rowsOf(request, game, bestFirst(players)) };
}

function challengeRanking(
  request: FastifyRequest,
  { challenge }: Participation,
): GamificationHiscoreData {
  // Whoever has not accepted, or has declined, is not ranked. Those who have accepted appear even
  // with 0 points.
  const players = participantsOf(challenge).filter((one) => statusOf(one) === 'ACCEPTED');
  const ranked = bestFirst(players);
  return {
    users: rowsOf(request, challenge.game, ranked).map((row, index) => ({
      ...row,
      timespent: ranked[index]!.milliseconds,
    })),
  };
}

/** Of those with as many points, the fastest. */
const bestFirst = <S extends Score>(scores: S[]): S[] =>
  scores.toSorted(
    (one, other) => pointsOf(other) - pointsOf(one) || one.milliseconds - other.milliseconds,
  );

/**
 * Expects the scores in their final order, since the rank is just the position: equal scores still
 * get different ranks. Points must not exceed the game's goal, because levelWith finds no level
 * above it and reading its title would throw.
 */
function rowsOf(
  request: FastifyRequest,
  game: Game,
  ranked: (Score & { person: number })[],
): GamificationHiscoreData['users'] {
  return ranked.map((score, index) => {
    const {
      id,
      firstname,
      lastname,
      groups: [department],
    } = personWithId(score.person)!;
    const workplace = groups.find((group) => group.id === department);
    return {
      idx: index + 1,
      firstname,
      lastname,
      customfield2: workplace ? inLanguage(workplace.title, languageOf(request)) : '',
      levelTitle: inLanguage(levelWith(game, pointsOf(score)).title, languageOf(request)),
      points: pointsOf(score),
      highlight: id === personOf(request).id,
    };
  });
}
