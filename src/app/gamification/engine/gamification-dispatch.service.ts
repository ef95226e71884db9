import { inject, Service } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import {
  type ActionName,
  type GameAction,
  GamificationActionType,
  nameOfAction,
} from './game-action';
import type { GameMachine, GameScreen, Transitions } from './game-machine';
import { GamificationService } from './gamification.service';
import { GamificationStatsService } from './gamification-stats.service';
import { challengeTransitions } from './transitions/challenge.transitions';
import { levelTransitions } from './transitions/level.transitions';
import { startScreenTransitions } from './transitions/start-screen.transitions';

/** Those that are logged, and the screen on which they do something: a second press isn't. */
const LOGGED: { [N in ActionName]?: GameScreen } = {
  STARTSCREEN_CLICK_START: 'start',
  CHALLENGE_CLICK_START: 'challenges',
  LEVEL_CLICK_ENTRY: 'question',
  LEVEL_TIME_HAS_RUN_OUT: 'question',
  LEVEL_CLICK_CHECK_ANSWER: 'question',
  LEVEL_CLICK_NEXT_ELEMENT: 'answer',
};

/**
 * Drives the quiz game. Screens say what the player does by `dispatchAction`, and change nothing
 * themselves: they follow the game's service, and move when an event tells them to.
 */
@Service()
export class GamificationDispatchService {
  private readonly events = inject(EventsService);
  private readonly failureNotice = inject(FailureNotice);
  private readonly stats = inject(GamificationStatsService);

  readonly actions = GamificationActionType;

  private readonly waiting = new Set<ReturnType<typeof setTimeout>>();
  /** Another one each time that the player leaves. */
  private visit = {};
  /** The one that takes presses; none while the game moves on. */
  private screen?: GameScreen;

  private readonly machine: GameMachine = {
    game: inject(GamificationService),
    dispatch: (action) => this.dispatchAction(action),
    tell: (event, ...payload) => void this.events.broadcast(event, ...payload),
    play: (soundEffectWithId, how) =>
      void this.events.broadcast('AUDIO_PLAY_SOUND_EFFECT', { soundEffectWithId, ...how }),
    after: (milliseconds, step) => {
      const timer = setTimeout(() => {
        this.waiting.delete(timer);
        step();
      }, milliseconds);
      this.waiting.add(timer);
    },
    enter: (screen) => {
      this.screen = screen;
    },
    isOn: (screen) => this.screen === screen,
    leaves: (screen) => {
      if (this.screen !== screen) return false;
      this.screen = undefined;
      // What went wrong before is not about what the player does now.
      this.failureNotice.withdraw();
      return true;
    },
    when: (answer, step, failed) => {
      const { visit } = this;
      answer.then(
        (value) => {
          if (visit === this.visit) step(value);
        },
        (error: unknown) => {
          if (visit !== this.visit) return;
          this.events.broadcast('GENERAL_DATA_DID_LOAD');
          void this.failureNotice.tell(error);
          failed?.();
        },
      );
    },
    leave: () => this.leave(),
  };

  private readonly transitions: Transitions = {
    ...startScreenTransitions(this.machine),
    ...levelTransitions(this.machine),
    ...challengeTransitions(this.machine),
  };

  /** All that follows at once has happened when this returns. */
  dispatchAction(action: GameAction): void {
    const name = nameOfAction(action);
    if (this.screen && this.screen === LOGGED[name]) this.stats.registerEvent(action);
    const follow = this.transitions[name] as ((args: unknown) => void) | undefined;
    follow?.(action.args);
  }

  /** Ends all that still waits. The game's screen calls it when it goes. */
  leave(): void {
    this.visit = {};
    this.screen = undefined;
    for (const timer of this.waiting) clearTimeout(timer);
    this.waiting.clear();
  }
}
