import type { AppEvents } from '@app/core/events/event-names';
import type { GameEvents, SoundRequest } from '@app/core/events/game-events';
import type { ActionName, ArgsOf, GameAction } from './game-action';
import type { GamificationService } from './gamification.service';

/** What follows each action. An action without an entry changes nothing. */
export type Transitions = { [N in ActionName]?: (args: ArgsOf<N>) => void };

/** What the player sees, and what takes presses. */
export type GameScreen =
  | 'start'
  | 'question'
  | 'answer'
  | 'level-up'
  | 'will-reset'
  | 'completion'
  | 'ranking'
  | 'challenges'
  | 'challenge-form'
  | 'participants'
  | 'participants-list';

/** What transitions work with. */
export interface GameMachine {
  readonly game: GamificationService;
  dispatch(action: GameAction): void;
  /** Tells the screens. They have done what they do when this returns. */
  tell<N extends keyof GameEvents>(event: N, ...payload: AppEvents[N]): void;
  play(soundEffectWithId: string, how?: Omit<SoundRequest, 'soundEffectWithId'>): void;

  /** From now on, this screen takes presses. */
  enter(screen: GameScreen): void;
  isOn(screen: GameScreen): boolean;
  /** Whether this screen took presses. It no longer does: a second press starts nothing. */
  leaves(screen: GameScreen): boolean;

  /** Goes on after so many milliseconds, unless the player has left by then. */
  after(milliseconds: number, step: () => void): void;
  /**
   * Goes on with the answer, unless the player has left by then. When there is none, the player is
   * told why, and `failed` follows.
   */
  when<T>(answer: Promise<T>, step: (value: T) => void, failed?: () => void): void;
  /** The player leaves a level or the game: nothing that still waits happens. */
  leave(): void;
}
