/*
 * Takes a player through the questions of a level and on to the next level or the ranking. A
 * choice is noted in the run state, then confirmed or overtaken by the time, and both ways end in
 * showAnswer(). The press for the next element decides whether the run is over, the level lost,
 * the level won or another question due. Where a level caps the lives, answers are gathered until
 * its outcome is known, then posted or purged. The calls to leaves() and enter() keep a press from
 * counting on the wrong screen or twice.
 */
import { GamificationActionType as Action } from '../game-action';
import type { GameMachine, Transitions } from '../game-machine';
import { finishRun, leaveChallenge, next, reload, startQuestions } from './shared-moves';

/** Questions and answers, lives, and the way from level to level. */
export function levelTransitions(machine: GameMachine): Transitions {
  const { game, dispatch, tell, play, after, when, enter, isOn, leaves, leave } = machine;
  const swoosh = () => play('SWOOSH_SHORT', { volume: 0.25 });

  /** Keeps or sends the answer, says whether it was right, and counts it. */
  const showAnswer = (): void => {
    // Gathered answers go out in LEVEL_UP or finishRun(), and are dropped when the run is lost.
    // Without a cap on lives no answer waits for the outcome.
    if (game.getLevelSetsCapOnLives()) game.aggregateAnswerForQuestion();
    else game.postAnswerForQuestion();
    play('TEST_FEEDBACK', { delay: 0.5 });
    tell('LEVEL_REMOVE_UNCLICKED_ENTRIES', { duration: 0.5 });
    tell('LEVEL_HIDE_MEDIA', { duration: 0.5 });
    tell('LEVEL_SHOW_FEEDBACK', { duration: 0.5, delay: 0.5 });
    tell('LEVEL_HIDE_CHECK_ANSWER_BUTTON', { duration: 0.5, delay: 0.5 });
    tell('LEVEL_SHOW_NEXT_ELEMENT_BUTTON', { duration: 0.5, delay: 1 });
    // The answer screen is entered at 500, while the button for the next element only comes at a
    // delay of 1, so its press finds the screen ready.
    after(500, () => {
      dispatch({ type: Action.LEVEL_ADD_REWARD });
      enter('answer');
    });
  };

  return {
    LEVEL_READY: () => {
      game.prepareRunState();
      const { elements, trainingMode } = game.gameData()!;
      // Training goes on even with all points reached. Otherwise a player with all points, or a
      // level without elements, goes to the ranking. The game has to be loaded by now.
      const canPlay = trainingMode || !game.getPlayerHasReachedMaxPoints();
      if (canPlay && elements.length > 0) startQuestions(machine);
      else finishRun(machine);
    },
    LEVEL_SHOW_CONTENTS: () => {
      play('ENTER_LEVEL', { volume: 0.25 });
      tell('GENERAL_SHOW_BACKGROUND', { duration: 0.5 });
      tell('LEVEL_SHOW_REWARDS', { duration: 0.5, delay: 0.5, staggerDelay: 25 });
      tell('LEVEL_SHOW_QUESTION', { duration: 0.5, delay: 1 });
      tell('LEVEL_SHOW_MULTIPLE_CHOICE', { duration: 0.5, delay: 2.75, staggerDelay: 25 });
      tell('LEVEL_SHOW_MEDIA', { duration: 0.5, delay: 2.75 });
      enter('question');
      // The choices come at 2.75 and take 0.5, which makes 3250, leaving the stagger aside. The
      // level only counts as running from then on.
      after(3250, () => tell('LEVEL_IS_RUNNING'));
    },
    LEVEL_MOUSEOVER_ENTRY: ({ focusedEntry }) =>
      tell('LEVEL_MOUSEOVER_ENTRY', { duration: 0.125, focusedEntry }),
    LEVEL_MOUSEOUT_ENTRY: ({ focusedEntry }) =>
      tell('LEVEL_MOUSEOUT_ENTRY', { duration: 0.125, focusedEntry }),
    LEVEL_CLICK_ENTRY: ({ clickedEntry, correct, choiceid }) => {
      // Only asks where the player is and doesn't leave, so another entry can still be chosen
      // until the answer is confirmed.
      if (!isOn('question')) return;
      game.change({
        currentElementIsAnsweredCorrectly: correct,
        currentElementIsAnswered: true,
        choiceIdOfAnswer: choiceid,
      });
      play('CLICK_ENTRY');
      tell('LEVEL_CLICK_ENTRY', { duration: 0.5, clickedEntry });
      tell('LEVEL_SHOW_CHECK_ANSWER_BUTTON', { duration: 0.5, delay: 0.125 });
    },
    LEVEL_CLICK_CHECK_ANSWER: () => {
      // The order matters: leaves() comes second, so that a press without a choice doesn't leave
      // the question.
      if (!game.runState().currentElementIsAnswered || !leaves('question')) return;
      // The question bar notes the time, which the answer carries.
      tell('LEVEL_CLICK_CHECK_ANSWER', { duration: 0.125 });
      play('CLICK_CHECK_BUTTON');
      showAnswer();
    },
    LEVEL_TIME_HAS_RUN_OUT: () => {
      // Confirming asks the same, so whichever comes first counts and the other does nothing.
      if (!leaves('question')) return;
      tell('LEVEL_TIME_HAS_RUN_OUT', { duration: 0.5 });
      // What was chosen but not confirmed doesn't count.
      game.change({
        currentElementIsAnsweredCorrectly: false,
        currentElementIsAnswered: false,
        choiceIdOfAnswer: undefined,
      });
      showAnswer();
    },
    LEVEL_ADD_REWARD: () => {
      play('TEST_ADD_REWARD');
      tell('LEVEL_TEST_ADD_REWARD', { duration: 0.5, numberOfRewards: 1 });
    },
    LEVEL_CLICK_NEXT_ELEMENT: () => {
      if (!leaves('answer')) return;
      game.change({ timeSpentMillisecondsForCurrentAnswer: undefined });
      play('SWOOSH_SHORT', { delay: 0.25, volume: 0.25 });
      tell('LEVEL_HIDE_NEXT_ELEMENT_BUTTON', { duration: 0.5 });
      tell('LEVEL_HIDE_QUESTION_TEXT', { duration: 0.5 });
      tell('LEVEL_REMOVE_CLICKED_ENTRY', { duration: 0.5, delay: 0.25 });
      tell('LEVEL_HIDE_FEEDBACK', { duration: 0.5, delay: 0.45 });
      // The feedback is the last to go, at 0.45 + 0.5 = 0.95, so the screen is clear at 1250.
      after(1250, () => {
        // The first that holds wins. A finished challenge goes to the ranking even if the level
        // would be reset, and finishRun() then drops the gathered answers.
        if (game.getPlayerHasFinishedChallenge()) finishRun(machine);
        else if (game.getWillResetLevel()) dispatch({ type: Action.LEVEL_SHOW_WILL_RESET });
        else if (game.getWillLevelUp()) dispatch({ type: Action.LEVEL_UP });
        else dispatch({ type: Action.LEVEL_ADVANCE_TO_NEXT_ELEMENT });
      });
    },
    LEVEL_ADVANCE_TO_NEXT_ELEMENT: () => {
      // Moves on first, so that the checks below are about the next element, not the one just
      // answered.
      game.increaseCurrentElementIndex();
      game.change({ choiceIdOfAnswer: undefined, currentElementIsAnswered: undefined });
      if (game.getPlayerHasReachedMaxPoints() && !game.gameData()!.trainingMode) {
        // A challenge goes directly to its ranking, while a game without one shows the completion
        // card first, which leads there when it is closed.
        if (game.getCurrentChallenge()) finishRun(machine);
        else dispatch({ type: Action.LEVEL_COMPLETION_MESSAGE_SHOW });
      } else if (game.canFetchNextElement()) {
        tell('LEVEL_ADVANCE_TO_NEXT_ELEMENT', { duration: 0.5 });
        dispatch({ type: Action.LEVEL_SHOW_CONTENTS });
      } else finishRun(machine);
    },

    LEVEL_UP: () => {
      play('SWOOSH_SHORT', { delay: 0.25, volume: 0.25 });
      // The card reads the next level before it becomes the current one.
      tell('LEVEL_UP_SHOW', { duration: 0.5 });
      game.postAggregatedAnswersForLevel();
      // Gives the card at least 1750 to be read. If loading takes 400, the button comes at 1750;
      // if it takes 3000, the button comes at 3000.
      const isRead = new Promise<void>((resolve) => after(1750, resolve));
      const letGoOn = ([isThere]: [boolean, void]) => {
        if (!isThere) return;
        game.setCurrentLevel();
        tell('LEVEL_UP_ENABLE_CONTINUE_BUTTON', { duration: 0.5 });
        enter('level-up');
      };
      when(Promise.all([game.loadGame(), isRead]), letGoOn, () => leaveChallenge(machine));
    },
    LEVEL_UP_HIDE: () => {
      if (!leaves('level-up')) return;
      swoosh();
      tell('LEVEL_UP_HIDE', { duration: 0.5 });
      // LEVEL_UP has already loaded the game, so this goes on without reload(), unlike
      // LEVEL_RESET.
      after(0, () => dispatch(next.level));
    },

    LEVEL_SHOW_WILL_RESET: () => {
      tell('LEVEL_SHOW_WILL_RESET', { duration: 0.5 });
      enter('will-reset');
    },
    LEVEL_RESET: () => {
      if (!leaves('will-reset')) return;
      tell('LEVEL_HIDE_WILL_RESET', { duration: 0.5 });
      // The answers of the lost run must go before the level starts over, or they would be posted
      // with those of the next try.
      game.purgeAggregatedAnswersForLevel();
      after(1000, () => reload(machine, next.level));
    },

    LEVEL_COMPLETION_MESSAGE_SHOW: () => {
      tell('LEVEL_COMPLETION_MESSAGE_SHOW', { duration: 0.5 });
      tell('LEVEL_COMPLETION_MESSAGE_ENABLE_CONTINUE_BUTTON', { duration: 0.5, delay: 0.5 });
      enter('completion');
    },
    LEVEL_COMPLETION_MESSAGE_HIDE: () => {
      if (!leaves('completion')) return;
      swoosh();
      tell('LEVEL_COMPLETION_MESSAGE_HIDE', { duration: 0.5, delay: 0.5 });
      // The card has gone at 0.5 + 0.5 = 1, before the contents of the ranking come at 1.25 or
      // later.
      after(0, () => finishRun(machine));
    },

    // A press on the card of a lost run. All other ways lead there by themselves.
    LEVEL_ADVANCE_TO_HISCORE_SCREEN: () => {
      if (leaves('will-reset')) finishRun(machine);
    },

    // Asks for no particular screen, since it also serves as the way out when loading fails,
    // through leaveChallenge().
    LEVEL_USER_REQUESTED_EXIT: () => {
      // Chosen before the challenge is cleared below. Afterwards a player from a challenge would
      // end up on the start screen instead of the list.
      const follow = game.getCurrentChallenge() ? next.challenges : next.start;
      leave();
      game.purgeAggregatedAnswersForLevel();
      game.change({ challengeUserMapping: undefined });
      tell('GENERAL_ABANDON_SHIP', { duration: 0.5 });
      reload(machine, follow);
    },
  };
}
