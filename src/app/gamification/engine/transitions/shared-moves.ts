import { type GameAction, GamificationActionType } from '../game-action';
import type { GameMachine } from '../game-machine';

/** Takes the start screen away. Only a run takes its exit button by itself. */
export function hideStartScreen({ tell }: GameMachine, hidesExitButton = false): void {
  tell('STARTSCREEN_HIDE_START_BUTTON', { duration: 0.5, delay: 0.25 });
  tell('STARTSCREEN_HIDE_GO_TO_HISCORE_SCREEN_BUTTON', { duration: 0.5, delay: 0.5 });
  tell('STARTSCREEN_HIDE_GO_TO_CHALLENGES_SCREEN_BUTTON', { duration: 0.5, delay: 0.5 });
  tell('STARTSCREEN_HIDE_DESCRIPTION', { duration: 0.5, delay: 0.5 });
  tell('STARTSCREEN_HIDE_TITLE', { duration: 0.5, delay: 0.75 });
  tell('STARTSCREEN_HIDE_BRANDING', { duration: 0.5, delay: 1 });
  tell('STARTSCREEN_HIDE_BADGE', { duration: 0.5, delay: 1.25 });
  if (hidesExitButton) tell('STARTSCREEN_HIDE_EXIT_BUTTON', { duration: 0.5, delay: 1.5 });
  tell('STARTSCREEN_HIDE_CONTAINER', { duration: 0.5, delay: 1.75 });
}

/** From a challenge that there isn't any more to those that there are. */
export const leaveChallenge = ({ dispatch }: GameMachine): void =>
  dispatch({ type: GamificationActionType.LEVEL_USER_REQUESTED_EXIT });

/** Loads the game anew, and goes on after a pause. */
export function reload(machine: GameMachine, follow: GameAction, pause = 0): void {
  const { game, dispatch, tell, after, when } = machine;
  const goOn = (isThere: boolean) => {
    if (!isThere) return;
    after(pause, () => {
      tell('GENERAL_DATA_DID_LOAD');
      dispatch(follow);
    });
  };
  tell('GENERAL_DATA_WILL_LOAD');
  when(game.loadGame(), goOn, () => leaveChallenge(machine));
}

/** Fetches the ranking, shows it, and leads to the player's own row. */
export function showRanking(machine: GameMachine): void {
  const { game, tell, after, when, enter } = machine;
  const show = (isThere: boolean) => {
    if (!isThere) return;
    tell('GENERAL_DATA_DID_LOAD');
    tell('GENERAL_SHOW_BACKGROUND', { duration: 0.5, delay: 0.75 });
    tell('HISCORESCREEN_SHOW_CONTENTS', { duration: 0.5, delay: 1.25 });
    enter('ranking');
    after(1500, () => tell('HISCORESCREEN_GO_TO_USER', { duration: 0.5 }));
  };
  when(game.retrieveHiscoreData(), show, () => leaveChallenge(machine));
}

/** From a level to the ranking. */
export function finishRun(machine: GameMachine): void {
  const { game, tell } = machine;
  // A lost run doesn't count. All others do, also those that have reached their goal.
  if (game.getWillResetLevel()) game.purgeAggregatedAnswersForLevel();
  else game.postAggregatedAnswersForLevel();
  game.change({ choiceIdOfAnswer: undefined });
  tell('LEVEL_HIDE_WILL_RESET', { duration: 0.5 });
  tell('LEVEL_HIDE_REWARDS', { duration: 0.5 });
  tell('LEVEL_HIDE_QUESTION', { duration: 0.5 });
  tell('GENERAL_DATA_WILL_LOAD');
  showRanking(machine);
}

/** The first question of a run. */
export function startQuestions({ game, tell }: GameMachine): void {
  game.purgeAggregatedAnswersForLevel();
  game.change({
    choiceIdOfAnswer: undefined,
    currentElementIsAnswered: undefined,
    currentElementIsAnsweredCorrectly: undefined,
    timeSpentMillisecondsForCurrentAnswer: undefined,
  });
  tell('LEVEL_RESET_REWARDS_DISPLAY');
  tell('LEVEL_INITIALIZE');
}

/** Actions that lead somewhere and have nothing else to say. */
export const next = {
  start: { type: GamificationActionType.STARTSCREEN_SHOW_CONTENTS },
  level: { type: GamificationActionType.LEVEL_READY },
  challenges: { type: GamificationActionType.CHALLENGES_SHOW_CONTENTS },
} as const;
