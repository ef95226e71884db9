/*
 * Builds the table of moves for the start screen, the ranking and the way out of the game. Each
 * key is an action, and its function changes the game data, tells the screens what to animate and
 * often sets off what follows. A press that leaves a screen first asks leaves() with that screen's
 * name and stops when the answer is false, so that it counts once. The waits given to after() are
 * in milliseconds, while durations and delays told to the screens are in seconds.
 */
import { type GameAction, GamificationActionType } from '../game-action';
import type { GameMachine, Transitions } from '../game-machine';
import { hideStartScreen, next, reload, showRanking } from './shared-moves';

/** The start screen, the ranking, and leaving the game. */
export function startScreenTransitions(machine: GameMachine): Transitions {
  const { game, dispatch, tell, play, after, enter, leaves, leave } = machine;

  // The ways out of the ranking share this and differ in the action that they hand on as follow.
  const leaveRanking = (follow: GameAction): void => {
    tell('HISCORESCREEN_HIDE_CONTENTS', { duration: 0.5 });
    reload(machine, follow, 750);
  };

  return {
    GENERAL_INIT: () => {
      game.setCurrentLevel();
      dispatch(next.start);
    },
    STARTSCREEN_SHOW_CONTENTS: () => {
      // No run is under way here. STARTSCREEN_CLICK_START sets the flag again.
      game.change({ gameSessionHasBeenStarted: false });
      play('WELCOME', { volume: 0.25 });
      tell('STARTSCREEN_SHOW_CONTAINER', { duration: 0.5 });
      tell('GENERAL_SHOW_BACKGROUND', { duration: 0.5, delay: 0.25 });
      tell('STARTSCREEN_SHOW_BADGE', { duration: 0.5, delay: 0.6 });
      tell('STARTSCREEN_SHOW_BRANDING', { duration: 0.5, delay: 0.5 });
      tell('STARTSCREEN_SHOW_TITLE', { duration: 0.5, delay: 0.75 });
      tell('STARTSCREEN_SHOW_DESCRIPTION', { duration: 0.5, delay: 1 });
      tell('STARTSCREEN_SHOW_START_BUTTON', { duration: 2.5, delay: 1.25 });
      tell('STARTSCREEN_SHOW_GO_TO_HISCORE_SCREEN_BUTTON', { duration: 2.5, delay: 1.5 });
      tell('STARTSCREEN_SHOW_GO_TO_CHALLENGES_SCREEN_BUTTON', { duration: 2.5, delay: 1.5 });
      tell('STARTSCREEN_SHOW_EXIT_BUTTON', { duration: 0.5, delay: 1.75 });
      // The delays above are only handed along with the events, so this runs at once and a press
      // counts from here on, although the exit button begins to appear only after 1.75 s.
      enter('start');
    },
    STARTSCREEN_CLICK_START: () => {
      if (!leaves('start')) return;
      game.change({ gameSessionHasBeenStarted: true });
      play('CLICK_START_BUTTON');
      tell('STARTSCREEN_CLICK_START', { duration: 0.125 });
      hideStartScreen(machine, true);
      play('SWOOSH_SHORT', { delay: 0.25, volume: 0.25 });
      // The level waits until the start screen has had time to go. A player who leaves before the
      // 2250 ms are over gets no level.
      after(2250, () => dispatch(next.level));
    },
    STARTSCREEN_ADVANCE_TO_HISCORE_SCREEN: () => {
      if (!leaves('start')) return;
      play('CLICK_START_BUTTON');
      tell('STARTSCREEN_CLICK_ADVANCE_TO_HISCORE_SCREEN', { duration: 0.125 });
      hideStartScreen(machine);
      play('SWOOSH_SHORT', { delay: 0.25, volume: 0.25 });
      tell('GENERAL_DATA_WILL_LOAD');
      after(2000, () => showRanking(machine));
    },
    STARTSCREEN_CLICK_EXIT: () => {
      if (!leaves('start')) return;
      // Dispatched ahead of GENERAL_EXIT_GAME, so that the game is left before its exit is told.
      dispatch({ type: GamificationActionType.GENERAL_ABANDON_SHIP });
      tell('GENERAL_EXIT_GAME');
    },
    GENERAL_ABANDON_SHIP: () => {
      leave();
      tell('GENERAL_ABANDON_SHIP', { duration: 0.5 });
      tell('GENERAL_DATA_WILL_LOAD');
    },
    GENERAL_KILL_ALL_ANIMATIONS: () => tell('GENERAL_KILL_ALL_ANIMATIONS'),

    HISCORESCREEN_GO_TO_TOP: () => tell('HISCORESCREEN_GO_TO_TOP', { duration: 0.5 }),
    HISCORESCREEN_GO_TO_USER: () => tell('HISCORESCREEN_GO_TO_USER', { duration: 0.5 }),
    HISCORESCREEN_SCROLLING: (position) => tell('HISCORESCREEN_SCROLLING', position),
    HISCORESCREEN_CONTINUE: () => {
      // challengeUserMapping stays as it is here, while the two returns below clear it.
      if (leaves('ranking')) leaveRanking(next.level);
    },
    HISCORESCREEN_RETURN_TO_START: () => {
      if (!leaves('ranking')) return;
      game.change({ challengeUserMapping: undefined });
      leaveRanking(next.start);
    },
    HISCORESCREEN_RETURN_TO_CHALLENGE: () => {
      if (!leaves('ranking')) return;
      game.change({ challengeUserMapping: undefined });
      leaveRanking(next.challenges);
    },
  };
}
