/*
 * Answers the actions of the challenge screens: the list, the form, the participants, and the ways
 * from there into a run or a ranking. A handler for a press mostly asks leaves() for its own
 * screen first and returns if that says no, so that a second press starts nothing twice. It then
 * tells the screens to move and enters the next one, often after a pause as long as the hiding
 * takes. Requests go through when(), with one way on for success and one for failure. The
 * challenge in play or in view is kept in the game as challengeUserMapping, which the ways back
 * clear.
 */
import type { GamificationChallenge, ChallengeUserMapping } from '@app/core/events/game-events';
import { GamificationActionType as Action } from '../game-action';
import type { GameMachine, Transitions } from '../game-machine';
import {
  finishRun,
  hideStartScreen,
  next,
  reload,
  showRanking,
  startQuestions,
} from './shared-moves';

/** The screens on which players challenge each other. */
export function challengeTransitions(machine: GameMachine): Transitions {
  const { game, dispatch, tell, play, after, when, enter, leaves } = machine;

  /** The list as it is known. */
  const showList = (): void => {
    tell('CHALLENGES_SHOW_CONTENTS', { duration: 0.5 });
    enter('challenges');
  };
  const hideList = (): void => tell('CHALLENGES_HIDE_CONTENTS', { duration: 0.5 });

  /** For a new challenge, or to change one. */
  const openForm = (challengeModel?: GamificationChallenge): void => {
    // Asked before any sound or move, so that a press without effect is also neither heard nor
    // seen.
    if (!leaves('challenges')) return;
    play('CLICK_START_BUTTON');
    hideList();
    if (challengeModel) tell('CHALLENGES_HIDE_ACTIONS', { duration: 0.5 });
    // 500 is the 0.5 that hideList() takes, so the form comes when the list has gone. Until then
    // no screen is entered, and presses for the list or the form do nothing.
    after(500, () => {
      tell('CHALLENGES_SHOW_CREATE_CHALLENGE', { duration: 0.5, challengeModel });
      enter('challenge-form');
    });
  };

  /** Stays on the form when the server doesn't take the challenge. */
  const save = (
    challenge: GamificationChallenge,
    follow: (saved?: GamificationChallenge) => void,
  ): void => {
    if (!leaves('challenge-form')) return;
    tell('GENERAL_DATA_WILL_LOAD');
    when(
      game.postSaveChallenge(challenge),
      (saved) => {
        // Has to come before follow(), which may dispatch CHALLENGES_CREATE_GO_TO_CHALLENGES. That
        // one asks leaves('challenge-form') and would stop there if the form were still left.
        enter('challenge-form');
        tell('GENERAL_DATA_DID_LOAD');
        tell('CHALLENGES_CHALLENGE_DID_SAVE');
        follow(saved);
      },
      () => enter('challenge-form'),
    );
  };
  /** Changes one in the list, which takes no other press until the server has answered. */
  const change = (
    challenge: ChallengeUserMapping,
    status: ChallengeUserMapping['status'],
    request: () => Promise<void>,
  ): void => {
    if (!leaves('challenges')) return;
    tell('GENERAL_DATA_WILL_LOAD');
    when(
      request(),
      () => {
        enter('challenges');
        tell('GENERAL_DATA_DID_LOAD');
        // The list isn't loaded again after a change that worked. Instead this carries the
        // challenge and its new status to the screens.
        tell('CHALLENGES_DATA_CHANGED', { challenge, status });
        // Clears the chosen challenge and plays the click. It doesn't change the screen, as the
        // list is already entered again.
        dispatch({ type: Action.CHALLENGES_ACTIONS_CLICK_GO_TO_CHALLENGES });
      },
      () => {
        enter('challenges');
        // It may have been deleted meanwhile.
        game.updateUserChallenges().catch(() => undefined);
      },
    );
  };

  // With a challenge it goes on to the participants, without one back to the list.
  const manage = (challengeModel?: GamificationChallenge): void => {
    if (challengeModel) {
      dispatch({ type: Action.CHALLENGES_GO_TO_MANAGE_PARTICIPANTS, args: { challengeModel } });
    } else dispatch({ type: Action.CHALLENGES_CREATE_GO_TO_CHALLENGES });
  };

  const leaveStartScreen = (press?: () => void): void => {
    if (!leaves('start')) return;
    play('CLICK_START_BUTTON');
    press?.();
    hideStartScreen(machine);
    // The container is the last to go in hideStartScreen(), with a delay of 1.75 and a duration of
    // 0.5, which makes 2250.
    after(2250, () => dispatch(next.challenges));
  };

  return {
    STARTSCREEN_CLICK_CHALLENGES: () =>
      leaveStartScreen(() => tell('STARTSCREEN_CLICK_CHALLENGES', { duration: 0.125 })),
    STARTSCREEN_CLICK_CHALLENGES_LIST: () => leaveStartScreen(),
    STARTSCREEN_CLICK_START_WITH_CHALLENGES: (args) =>
      dispatch({ type: Action.CHALLENGE_SHOW_SELECT_CHALLENGE, args }),
    // The arguments are spread last, so a duration among them would win over 0.5.
    CHALLENGE_SHOW_SELECT_CHALLENGE: (args) =>
      tell('CHALLENGES_SHOW_SELECT_CHALLENGE_TO_START', { duration: 0.5, ...args }),
    CHALLENGES_SHOW_ACTIONS: (args) => tell('CHALLENGES_SHOW_ACTIONS', { duration: 0.5, ...args }),

    CHALLENGES_SHOW_CONTENTS: () => {
      tell('GENERAL_DATA_WILL_LOAD');
      // Serves success and failure alike, so the loading display ends and the list is entered
      // either way.
      const show = () => {
        tell('GENERAL_DATA_DID_LOAD');
        showList();
      };
      // Without fresh ones, those that came with the game show.
      when(game.updateUserChallenges(), show, show);
    },
    CHALLENGES_GO_TO_START: () => {
      if (!leaves('challenges')) return;
      game.change({ challengeUserMapping: undefined });
      play('CLICK_START_BUTTON');
      hideList();
      after(500, () => dispatch(next.start));
    },

    CHALLENGES_ACTIONS_CLICK_GO_TO_HIGHSCORES: ({ challenge }) => {
      if (!leaves('challenges')) return;
      play('CLICK_START_BUTTON');
      tell('CHALLENGES_HIDE_CONTENTS', { duration: 0.5, delay: 0.25 });
      tell('CHALLENGES_HIDE_ACTIONS', { duration: 0.5 });
      // Needs no pause for the list, which has gone at 0.25 + 0.5 = 0.75. showRanking() holds the
      // background back by 0.75 and the contents by 1.25, so the ranking can be fetched meanwhile.
      after(0, () =>
        dispatch({ type: Action.CHALLENGES_ADVANCE_TO_HISCORE_SCREEN, args: { challenge } }),
      );
    },
    CHALLENGES_ADVANCE_TO_HISCORE_SCREEN: ({ challenge }) => {
      game.change({
        challengeUserMapping: challenge,
        choiceIdOfAnswer: undefined,
        // Whoever has played another one before only looks at this one, which may be over.
        gameSessionHasBeenStarted: false,
      });
      // showRanking() only tells the end of the loading, so whoever calls it tells the start, as
      // finishRun() does too.
      tell('GENERAL_DATA_WILL_LOAD');
      showRanking(machine);
    },

    CHALLENGES_ACTIONS_CLICK_CHANGE_STATUS: ({ challenge, status }) =>
      change(challenge, status, () => game.setStatusForUserChallenge(challenge.id, status)),
    CHALLENGES_ACTIONS_CLICK_GO_TO_CHALLENGES: () => {
      game.change({ challengeUserMapping: undefined });
      play('CLICK_START_BUTTON');
    },
    // Deletes by the id of the challenge itself, whereas a change of status goes by the id of the
    // player's entry for it. Mixing them up would address something else.
    CHALLENGES_ACTIONS_START_DELETE_OWN_CHALLENGE: ({ challenge }) =>
      change(challenge, 'DELETED', () => game.deleteOwnedChallengeWithId(challenge.challenge.id!)),

    CHALLENGE_CLICK_START: ({ challenge }) => {
      if (!leaves('challenges')) return;
      // Set before the game is loaded anew, and kept through the run. The counterpart is
      // CHALLENGES_ADVANCE_TO_HISCORE_SCREEN, which sets the session to false for those who only
      // look.
      game.change({ challengeUserMapping: challenge, gameSessionHasBeenStarted: true });
      play('CLICK_START_BUTTON');
      hideList();
      after(500, () => reload(machine, { type: Action.CHALLENGES_LEVEL_READY }));
    },
    CHALLENGES_LEVEL_READY: () => {
      // Level and lives are those of the points in this challenge.
      game.prepareRunState();
      // A challenge that is finished, or has no question to show, goes directly to the ranking.
      if (game.getPlayerHasFinishedChallenge() || !game.getCurrentElement()) finishRun(machine);
      else startQuestions(machine);
    },

    CHALLENGES_GO_TO_CREATE: () => openForm(),
    CHALLENGES_GO_TO_EDIT: ({ challengeModel }) => openForm(challengeModel),
    CHALLENGES_CREATE_GO_TO_CHALLENGES: () => {
      if (!leaves('challenge-form')) return;
      play('CLICK_ENTRY');
      tell('CHALLENGES_HIDE_CREATE_CHALLENGE', { duration: 0.5 });
      // Shows the list as it is known, without another request.
      after(500, showList);
    },
    CHALLENGES_SAVE_CHALLENGE: ({ challengeModel }) =>
      save(challengeModel, () => dispatch({ type: Action.CHALLENGES_CREATE_GO_TO_CHALLENGES })),
    // Goes on with what the server returned, not with the model from the form. If nothing came
    // back, manage() leads to the list.
    CHALLENGES_CREATE_CHALLENGE_AND_MANAGE_USERS: ({ challengeModel }) =>
      save(challengeModel, manage),
    // Here the model from the form goes on, whatever the server returned.
    CHALLENGES_SAVE_CHALLENGE_AND_MANAGE_USERS: ({ challengeModel }) =>
      save(challengeModel, () => manage(challengeModel)),

    // Asks no leaves(), because manage() dispatches it once the form is saved. The delay of 0.5
    // lets the form go before the participants come.
    CHALLENGES_GO_TO_MANAGE_PARTICIPANTS: ({ challengeModel }) => {
      tell('CHALLENGES_HIDE_CREATE_CHALLENGE', { duration: 0.5 });
      tell('CHALLENGES_SHOW_MANAGE_PARTICIPANTS', { duration: 0.5, delay: 0.5, challengeModel });
      enter('participants');
    },
    CHALLENGES_SAVE_USERS_GO_TO_CHALLENGES: () => {
      if (!leaves('participants')) return;
      play('CLICK_ENTRY');
      tell('CHALLENGES_HIDE_MANAGE_PARTICIPANTS', { duration: 0.5 });
      after(500, showList);
    },
    CHALLENGES_MANAGE_PARTICIPANTS_GO_TO_CREATE_CHALLENGE: ({ challengeModel }) => {
      if (!leaves('participants')) return;
      tell('CHALLENGES_HIDE_MANAGE_PARTICIPANTS', { duration: 0.5 });
      // Entered only for openForm(), which asks leaves('challenges') and would otherwise do
      // nothing. The list isn't shown in between.
      enter('challenges');
      dispatch({ type: Action.CHALLENGES_GO_TO_EDIT, args: { challengeModel } });
    },

    CHALLENGES_SHOW_PARTICIPANTS_LIST: ({ challenge }) => {
      if (!leaves('challenges')) return;
      hideList();
      // The list goes first, and its own screen name keeps the presses meant for the list without
      // effect while the participants show.
      after(500, () => {
        tell('CHALLENGES_SHOW_PARTICIPANTS_LIST', { duration: 0.5, challenge });
        enter('participants-list');
      });
    },
    CHALLENGES_HIDE_PARTICIPANTS_LIST: () => {
      if (!leaves('participants-list')) return;
      tell('CHALLENGES_HIDE_PARTICIPANTS_LIST', { duration: 0.5 });
      after(500, showList);
    },
  };
}
