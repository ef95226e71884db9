import type { GamificationFeedback } from '../../src/app/gamification/engine/game-data.ts';
import type { Wording } from '../core/texts.ts';

/** A quiz game. Each question can be won once, and a right answer is a point. */
export interface Game {
  id: number;
  /** The course's item that plays it. */
  item: number;
  session: { id: number; end: Date };
  title: Wording;
  /** HTML. */
  description: Wording;
  /** The name of the drawing behind the game, in the company's `pictures/`. */
  picture: string;
  feedback: Record<keyof GamificationFeedback, Wording>;
  /** Seconds for each question; 0 for no limit. */
  timeLimit: number;
  levels: GameLevel[];
  /** At least as many as there are points to win. */
  questions: GameQuestion[];
}

export interface GameLevel {
  title: Wording;
  /** The most points that one has on it. */
  max: number;
  /** How many wrong answers end a run. Without them, any number is fine. */
  lives?: number;
}

export interface GameQuestion {
  question: Wording;
  right: Wording;
  wrong: Wording[];
  /** The name of a drawing in the company's `pictures/`. */
  picture: string;
  /** Where it differs from the game's. */
  timeLimit?: number;
  feedback?: Partial<Game['feedback']>;
}

export const QUESTIONS_IN_A_RUN = 5;

/** What players read when somebody else has deleted what they want. */
export const GONE = { localizedMessage: 'This game or challenge does not exist any more.' };

export const isOpen = ({ session }: Game): boolean => session.end > new Date();

/** Whoever has so many points has won the game. */
export const goalOf = ({ levels }: Game): number => levels.at(-1)!.max;

export const levelWith = ({ levels }: Game, points: number): GameLevel =>
  levels.find(({ max }) => points <= max)!;

export const questionId = (game: Game, question: GameQuestion): number =>
  game.id * 100 + game.questions.indexOf(question) + 1;

export const questionWithId = (game: Game, id: number): GameQuestion | undefined =>
  game.questions.find((question) => questionId(game, question) === id);

/** Each time, the right answer stands somewhere else. */
export function choicesOf(game: Game, question: GameQuestion): { id: number; text: Wording }[] {
  const id = questionId(game, question);
  const choices = [question.right, ...question.wrong].map((text, index) => ({
    id: id * 10 + index,
    text,
  }));
  const first = id % choices.length;
  return [...choices.slice(first), ...choices.slice(0, first)];
}

export const isRightChoice = (game: Game, question: GameQuestion, choice?: number): boolean =>
  choice === questionId(game, question) * 10;
