import type { GameMachine, Transitions } from '../game-machine';

/** A stub: the start screen, the ranking, and leaving the game. */
export const startScreenTransitions = (_machine: GameMachine): Transitions => ({});
