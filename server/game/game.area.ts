import type { Area } from '../core/area.ts';
import { answerRoutes } from './answers.routes.ts';
import { challengeRoutes, participantRoutes } from './challenges.routes.ts';
import { gameRoutes } from './game.routes.ts';
import { gameTexts } from './game.texts.ts';

/** Quiz games: what they ask, who has won how much, and who has challenged whom. */
export const game: Area = {
  routes: [gameRoutes, answerRoutes, challengeRoutes, participantRoutes],
  texts: gameTexts,
};
