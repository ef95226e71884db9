import { quizPoints } from '../company/quiz-points.ts';
import { personWithId } from '../company/people.ts';
import type { Person } from '../company/person.ts';
import { footQuiz } from './foot-quiz.ts';
import {
  goalOf,
  isOpen,
  isRightChoice,
  questionId,
  questionWithId,
  type Game,
  type GameQuestion,
} from './game.ts';
import { lastYearsQuiz } from './last-years-quiz.ts';
import { shopQuiz } from './shop-quiz.ts';

/** What somebody has won: in a game, or in a challenge of it. */
export interface Score {
  /** The ids of the questions that were answered right. Each is a point. */
  won: Set<number>;
  /** How long all answers took, where there was a time limit. */
  milliseconds: number;
}

export interface GameResult extends Score {
  id: number;
  person: number;
  game: Game;
}

export interface Answer {
  elementid: number;
  /** Missing when the time was up. */
  choice?: number;
  milliseconds?: number;
}

export const games = [footQuiz, shopQuiz, lastYearsQuiz];

export const results: GameResult[] = [];

export const pointsOf = ({ won }: Score): number => won.size;

export const hasWon = (result: GameResult): boolean => pointsOf(result) >= goalOf(result.game);

/** As if the first questions had been answered, with as much time for each. */
export const pastScore = (game: Game, points: number, seconds = 9): Score => ({
  won: new Set(game.questions.slice(0, points).map((question) => questionId(game, question))),
  milliseconds: points * seconds * 1000,
});

/** What this person has won in the game; nothing yet, the first time. */
export function resultOf({ id }: Pick<Person, 'id'>, game: Game): GameResult {
  const known = results.find((one) => one.person === id && one.game === game);
  if (known) return known;
  const result = { id: 9001 + results.length, person: id, game, ...pastScore(game, 0) };
  results.push(result);
  return result;
}

for (const [person, ...points] of quizPoints) {
  for (const [index, game] of games.entries()) {
    Object.assign(resultOf(personWithId(person)!, game), pastScore(game, points[index]!));
  }
}

/** Questions that this score doesn't have yet; all of them again for whoever has won the game. */
export const questionsFor = (game: Game, { won }: Score, isTraining: boolean): GameQuestion[] =>
  game.questions.filter((question) => isTraining || !won.has(questionId(game, question)));

/** Nothing counts once the game is over, or won. The same answer counts once, however often it comes. */
export function count(game: Game, score: Score, goal: number, answer: Answer): void {
  if (!isOpen(game) || pointsOf(score) >= goal || score.won.has(answer.elementid)) return;
  score.milliseconds += answer.milliseconds ?? 0;
  const question = questionWithId(game, answer.elementid);
  if (question && isRightChoice(game, question, answer.choice)) score.won.add(answer.elementid);
}
