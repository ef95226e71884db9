import type { GameMachine, Transitions } from '../game-machine';

/** A stub: questions, lives, and the way from level to level. */
export const levelTransitions = (_machine: GameMachine): Transitions => ({});
