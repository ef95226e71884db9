/** When something on the stage of the quiz game moves, in seconds. */
export interface GameMove {
  duration: number;
  /** From now on; at once without one. */
  delay?: number;
}

export interface SoundRequest {
  soundEffectWithId: string;
  /** In seconds. */
  delay?: number;
  /** From 0 to 1. */
  volume?: number;
}

/** Something appears or goes, or answers a press. */
type PlainMove =
  | 'CHALLENGES_HIDE_ACTIONS'
  | 'CHALLENGES_HIDE_CONTENTS'
  | 'CHALLENGES_HIDE_CREATE_CHALLENGE'
  | 'CHALLENGES_HIDE_MANAGE_PARTICIPANTS'
  | 'CHALLENGES_HIDE_PARTICIPANTS_LIST'
  | 'CHALLENGES_SHOW_CONTENTS'
  | 'GENERAL_ABANDON_SHIP'
  | 'GENERAL_SHOW_BACKGROUND'
  | 'HISCORESCREEN_GO_TO_TOP'
  | 'HISCORESCREEN_GO_TO_USER'
  | 'HISCORESCREEN_HIDE_CONTENTS'
  | 'HISCORESCREEN_SHOW_CONTENTS'
  | 'LEVEL_ADVANCE_TO_NEXT_ELEMENT'
  | 'LEVEL_CLICK_CHECK_ANSWER'
  | 'LEVEL_COMPLETION_MESSAGE_ENABLE_CONTINUE_BUTTON'
  | 'LEVEL_COMPLETION_MESSAGE_HIDE'
  | 'LEVEL_COMPLETION_MESSAGE_SHOW'
  | 'LEVEL_HIDE_CHECK_ANSWER_BUTTON'
  | 'LEVEL_HIDE_FEEDBACK'
  | 'LEVEL_HIDE_MEDIA'
  | 'LEVEL_HIDE_NEXT_ELEMENT_BUTTON'
  | 'LEVEL_HIDE_QUESTION'
  | 'LEVEL_HIDE_QUESTION_TEXT'
  | 'LEVEL_HIDE_REWARDS'
  | 'LEVEL_HIDE_WILL_RESET'
  | 'LEVEL_REMOVE_CLICKED_ENTRY'
  | 'LEVEL_REMOVE_UNCLICKED_ENTRIES'
  | 'LEVEL_SHOW_CHECK_ANSWER_BUTTON'
  | 'LEVEL_SHOW_FEEDBACK'
  | 'LEVEL_SHOW_MEDIA'
  | 'LEVEL_SHOW_NEXT_ELEMENT_BUTTON'
  | 'LEVEL_SHOW_QUESTION'
  | 'LEVEL_SHOW_WILL_RESET'
  | 'LEVEL_TIME_HAS_RUN_OUT'
  | 'LEVEL_UP_ENABLE_CONTINUE_BUTTON'
  | 'LEVEL_UP_HIDE'
  | 'LEVEL_UP_SHOW'
  | 'STARTSCREEN_CLICK_ADVANCE_TO_HISCORE_SCREEN'
  | 'STARTSCREEN_CLICK_CHALLENGES'
  | 'STARTSCREEN_CLICK_START'
  | 'STARTSCREEN_HIDE_BADGE'
  | 'STARTSCREEN_HIDE_BRANDING'
  | 'STARTSCREEN_HIDE_CONTAINER'
  | 'STARTSCREEN_HIDE_DESCRIPTION'
  | 'STARTSCREEN_HIDE_EXIT_BUTTON'
  | 'STARTSCREEN_HIDE_GO_TO_CHALLENGES_SCREEN_BUTTON'
  | 'STARTSCREEN_HIDE_GO_TO_HISCORE_SCREEN_BUTTON'
  | 'STARTSCREEN_HIDE_START_BUTTON'
  | 'STARTSCREEN_HIDE_TITLE'
  | 'STARTSCREEN_SHOW_BADGE'
  | 'STARTSCREEN_SHOW_BRANDING'
  | 'STARTSCREEN_SHOW_CONTAINER'
  | 'STARTSCREEN_SHOW_DESCRIPTION'
  | 'STARTSCREEN_SHOW_EXIT_BUTTON'
  | 'STARTSCREEN_SHOW_GO_TO_CHALLENGES_SCREEN_BUTTON'
  | 'STARTSCREEN_SHOW_GO_TO_HISCORE_SCREEN_BUTTON'
  | 'STARTSCREEN_SHOW_START_BUTTON'
  | 'STARTSCREEN_SHOW_TITLE';

/** What moves the quiz game: its engine tells, and the screens on its stage listen. */
export interface GameEvents extends Record<PlainMove, [move: GameMove]> {
  AUDIO_PLAY_SOUND_EFFECT: [request: SoundRequest];
  /** The description is HTML. */
  showGamificationSnackBarNotification: [message: { title?: string; description: string }];

  GENERAL_DATA_WILL_LOAD: [];
  GENERAL_DATA_DID_LOAD: [];
  GENERAL_EXIT_GAME: [];
  GENERAL_KILL_ALL_ANIMATIONS: [];

  /** A level is ready for its first question. */
  LEVEL_INITIALIZE: [];
  /** The question and its answers have come in. */
  LEVEL_IS_RUNNING: [];
  LEVEL_RESET_REWARDS_DISPLAY: [];
  /** Neighbours follow each other by so many milliseconds. */
  LEVEL_SHOW_REWARDS: [move: GameMove & { staggerDelay: number }];
  LEVEL_SHOW_MULTIPLE_CHOICE: [move: GameMove & { staggerDelay: number }];
  /** "choice" and the position of the answer, counted from 0, as in all that follow. */
  LEVEL_SHOW_ENTRY: [entry: string];
  LEVEL_CLICK_ENTRY: [move: GameMove & { clickedEntry: string }];
  LEVEL_MOUSEOVER_ENTRY: [move: GameMove & { focusedEntry: string }];
  LEVEL_MOUSEOUT_ENTRY: [move: GameMove & { focusedEntry: string }];
  /** An answer has been checked: a point is won, or a life lost. */
  LEVEL_TEST_ADD_REWARD: [move: GameMove & { numberOfRewards: number }];

  HISCORESCREEN_SCROLLING: [position: { scrollTop: number }];

  CHALLENGES_CHALLENGE_DID_SAVE: [];
  /** The server has taken what the player has answered. */
  CHALLENGES_DATA_CHANGED: [
    change: { challenge: ChallengeUserMapping; status: ChallengeUserMapping['status'] },
  ];
  CHALLENGES_SHOW_ACTIONS: [move: GameMove & { challenge: ChallengeUserMapping }];
  CHALLENGES_SHOW_SELECT_CHALLENGE_TO_START: [
    move: GameMove & { challengeUserMappings: ChallengeUserMapping[] },
  ];
  /** To edit a challenge; without one, to make one. */
  CHALLENGES_SHOW_CREATE_CHALLENGE: [move: GameMove & { challengeModel?: GamificationChallenge }];
  CHALLENGES_SHOW_MANAGE_PARTICIPANTS: [move: GameMove & { challengeModel: GamificationChallenge }];
  CHALLENGES_SHOW_PARTICIPANTS_LIST: [move: GameMove & { challenge: ChallengeUserMapping }];
}

/** A time in which users play for a number of points. Times are milliseconds since 1970. */
export interface GamificationChallenge {
  /** Missing until it's saved. */
  id?: number;
  title: string;
  ownerId: number;
  ownerName: string;
  /** Whoever reaches them has finished. */
  maxPoints: number;
  startDate: number;
  endDate: number;
  startDateText?: string;
  endDateText?: string;
  /** Where today lies. */
  launchDateAttempt?: 'BEFORE' | 'DURING' | 'AFTER';
  /** After so many hours, an open invitation counts as rejected; 0 for never. */
  rejectUsersInHours: number;
}

/** One user's part in a challenge. */
export interface ChallengeUserMapping {
  id: number;
  userid: number;
  /** Points won in it so far. */
  score: number;
  status: 'PENDING' | 'ACCEPTED' | 'REJECTED' | 'DELETED';
  challenge: GamificationChallenge;
}
