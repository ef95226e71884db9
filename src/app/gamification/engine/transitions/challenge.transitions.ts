import type { GameMachine, Transitions } from '../game-machine';

/** A stub: the screens on which players challenge each other. */
export const challengeTransitions = (_machine: GameMachine): Transitions => ({});
