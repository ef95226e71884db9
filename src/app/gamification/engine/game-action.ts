/*
 * Gives each action of the quiz game a number and ties it, for the compiler, to what it carries.
 * The table of numbers is the base: the names are its keys, and `GameAction` joins each name's
 * number with its entry in `ActionArgs`. The way back from number to name goes by position, so the
 * numbers have to run from 0 without a gap, in the order in which they are written. A new action
 * therefore belongs at the end, with the next number.
 */
import type { GamificationChallenge, ChallengeUserMapping } from '@app/core/events/game-events';

/** All that can happen in the quiz game. The numbers are those of the platform's records. */
export const GamificationActionType = {
  LEVEL_SHOW_CONTENTS: 0,
  LEVEL_MOUSEOVER_ENTRY: 1,
  LEVEL_MOUSEOUT_ENTRY: 2,
  LEVEL_CLICK_ENTRY: 3,
  LEVEL_CLICK_CHECK_ANSWER: 4,
  LEVEL_CLICK_NEXT_ELEMENT: 5,
  LEVEL_ADD_REWARD: 6,
  LEVEL_ADVANCE_TO_NEXT_ELEMENT: 7,
  LEVEL_READY: 8,
  LEVEL_INITIALIZE: 9,
  LEVEL_UP: 10,
  LEVEL_UP_HIDE: 11,
  LEVEL_TIME_HAS_RUN_OUT: 12,
  LEVEL_ADVANCE_TO_HISCORE_SCREEN: 13,
  LEVEL_COMPLETION_MESSAGE_SHOW: 14,
  LEVEL_COMPLETION_MESSAGE_HIDE: 15,
  LEVEL_RESET: 16,
  LEVEL_SHOW_WILL_RESET: 17,
  LEVEL_USER_REQUESTED_EXIT: 18,
  GENERAL_INIT: 19,
  GENERAL_READY: 20,
  GENERAL_KILL_ALL_ANIMATIONS: 21,
  GENERAL_GET_LEVEL_DATA: 22,
  GENERAL_ABANDON_SHIP: 23,
  STARTSCREEN_SHOW_CONTENTS: 24,
  STARTSCREEN_CLICK_START: 25,
  STARTSCREEN_CLICK_START_WITH_CHALLENGES: 26,
  STARTSCREEN_ADVANCE_TO_HISCORE_SCREEN: 27,
  STARTSCREEN_CLICK_ADVANCE_TO_HISCORE_SCREEN: 28,
  STARTSCREEN_CLICK_CHALLENGES: 29,
  STARTSCREEN_CLICK_CHALLENGES_LIST: 30,
  STARTSCREEN_CLICK_EXIT: 31,
  CHALLENGES_SHOW_CONTENTS: 32,
  CHALLENGES_GO_TO_START: 33,
  CHALLENGES_SHOW_ACTIONS: 34,
  CHALLENGES_ACTIONS_CLICK_GO_TO_CHALLENGES: 35,
  CHALLENGES_ACTIONS_CLICK_GO_TO_HIGHSCORES: 36,
  CHALLENGES_ADVANCE_TO_HISCORE_SCREEN: 37,
  CHALLENGE_SHOW_SELECT_CHALLENGE: 38,
  CHALLENGE_CLICK_START: 39,
  CHALLENGES_LEVEL_READY: 40,
  CHALLENGES_ACTIONS_CLICK_CHANGE_STATUS: 41,
  CHALLENGES_ACTIONS_START_DELETE_OWN_CHALLENGE: 42,
  CHALLENGES_ACTIONS_COMPLETE_DELETE_OWN_CHALLENGE: 43,
  CHALLENGES_GO_TO_CREATE: 44,
  CHALLENGES_GO_TO_EDIT: 45,
  CHALLENGES_CREATE_GO_TO_CHALLENGES: 46,
  CHALLENGES_SAVE_CHALLENGE: 47,
  CHALLENGES_SAVE_CHALLENGE_AND_MANAGE_USERS: 48,
  CHALLENGES_CREATE_CHALLENGE_AND_MANAGE_USERS: 49,
  CHALLENGES_SAVE_USERS_GO_TO_CHALLENGES: 50,
  CHALLENGES_GO_TO_MANAGE_PARTICIPANTS: 51,
  CHALLENGES_MANAGE_PARTICIPANTS_GO_TO_CREATE_CHALLENGE: 52,
  CHALLENGES_SHOW_PARTICIPANTS_LIST: 53,
  CHALLENGES_HIDE_PARTICIPANTS_LIST: 54,
  HISCORESCREEN_GO_TO_TOP: 55,
  HISCORESCREEN_GO_TO_USER: 56,
  HISCORESCREEN_SCROLLING: 57,
  HISCORESCREEN_CONTINUE: 58,
  HISCORESCREEN_RETURN_TO_START: 59,
  HISCORESCREEN_RETURN_TO_CHALLENGE: 60,
} as const;

/**
 * Taken from the table, so a name that is added there is known here at once.
 */
export type ActionName = keyof typeof GamificationActionType;

export interface ClickedEntry {
  /** "choice" and its position, counted from 0. */
  clickedEntry: string;
  correct: boolean;
  question: string;
  choice: string;
  choiceid: number;
}

/** What belongs to an action. All others have nothing. */
interface ActionArgs {
  /**
   * The keys have to match names in the table exactly. The compiler accepts one that doesn't, and
   * the action that was meant then counts as having no arguments.
   */
  LEVEL_MOUSEOVER_ENTRY: { focusedEntry: string };
  LEVEL_MOUSEOUT_ENTRY: { focusedEntry: string };
  LEVEL_CLICK_ENTRY: ClickedEntry;
  STARTSCREEN_CLICK_START_WITH_CHALLENGES: { challengeUserMappings: ChallengeUserMapping[] };
  CHALLENGES_SHOW_ACTIONS: { challenge: ChallengeUserMapping };
  CHALLENGES_ACTIONS_CLICK_GO_TO_HIGHSCORES: { challenge: ChallengeUserMapping };
  CHALLENGES_ADVANCE_TO_HISCORE_SCREEN: { challenge: ChallengeUserMapping };
  CHALLENGE_SHOW_SELECT_CHALLENGE: { challengeUserMappings: ChallengeUserMapping[] };
  CHALLENGE_CLICK_START: { challenge: ChallengeUserMapping };
  CHALLENGES_ACTIONS_CLICK_CHANGE_STATUS: {
    challenge: ChallengeUserMapping;
    /**
     * The status that is wanted; `challenge` still has the one from before.
     */
    status: ChallengeUserMapping['status'];
  };
  CHALLENGES_ACTIONS_START_DELETE_OWN_CHALLENGE: { challenge: ChallengeUserMapping };
  /**
   * A `challengeModel` is the challenge itself, whereas `challenge` in the other entries is one
   * player's part in it.
   */
  CHALLENGES_GO_TO_EDIT: { challengeModel: GamificationChallenge };
  CHALLENGES_SAVE_CHALLENGE: { challengeModel: GamificationChallenge };
  CHALLENGES_SAVE_CHALLENGE_AND_MANAGE_USERS: { challengeModel: GamificationChallenge };
  CHALLENGES_CREATE_CHALLENGE_AND_MANAGE_USERS: { challengeModel: GamificationChallenge };
  CHALLENGES_GO_TO_MANAGE_PARTICIPANTS: { challengeModel: GamificationChallenge };
  CHALLENGES_MANAGE_PARTICIPANTS_GO_TO_CREATE_CHALLENGE: { challengeModel: GamificationChallenge };
  CHALLENGES_SHOW_PARTICIPANTS_LIST: { challenge: ChallengeUserMapping };
  HISCORESCREEN_SCROLLING: { scrollTop: number };
}

/**
 * `ArgsOf<'HISCORESCREEN_SCROLLING'>` is `{ scrollTop: number }`, and `ArgsOf<'LEVEL_UP'>` is
 * `undefined`. For a union of names it gives the union of their arguments.
 */
export type ArgsOf<N extends ActionName> = N extends keyof ActionArgs ? ActionArgs[N] : undefined;

/** Something that the player or the game itself does: its type, and what belongs to it. */
export type GameAction = {
  /**
   * Makes one type for each name, and the index at the end joins them into a union. As each `type`
   * is a literal number, checking it narrows `args` as well: after a check for 57, `scrollTop` is
   * there. The optional `args` lets an action that carries nothing be written as `{ type }`.
   */
  [N in ActionName]: N extends keyof ActionArgs
    ? { type: (typeof GamificationActionType)[N]; args: ActionArgs[N] }
    : { type: (typeof GamificationActionType)[N]; args?: undefined };
}[ActionName];

/**
 * `Object.keys` gives names like these in the order in which they are written, so each stands at
 * the position of its own number.
 */
const NAMES = Object.keys(GamificationActionType) as ActionName[];

/**
 * The number 39 finds CHALLENGE_CLICK_START. The `!` is only for the compiler: a number beyond the
 * table would give `undefined`.
 */
export const nameOfAction = ({ type }: GameAction): ActionName => NAMES[type]!;
