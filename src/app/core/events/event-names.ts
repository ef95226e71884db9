import type { HttpErrorResponse } from '@angular/common/http';
import type { CourseEvents } from './course-events';

/** How the frame of front end 1 makes room for a player. */
export type PlayerLayoutState =
  'show' | 'showWithNoTopPadding' | 'showWithNoTopPaddingAndNoBackgroundColor';

/**
 * Every notification of the event bus with its arguments. Names are contracts, also where they are
 * misspelt. `unknown[]` marks a payload that its feature has yet to fix.
 */
export interface AppEvents extends CourseEvents {
  // Session
  loginWasSuccessful: [];
  logoutWasSuccessful: [];
  appWillShutdownNotification: [];
  /** The server wants a sign-in for something that the app asked for. */
  requestNeedsSession: [];
  clearLoginNavigationTimeout: [];
  impersonateEvent: [userId: string];

  // Device
  appWillPauseNotification: [];
  appDidResumeNotification: [];
  nativeKeyboardDidShowNotification: [keyboardHeight: number];
  nativeKeyboardDidHideNotification: [];
  textEntryElementDidReceiveClickNotification: [element: Element];
  screenOrientationAnimationDidEndNotification: [orientation: 'landscape' | 'portrait'];
  courseWithArbitraryScreenOrientationDidStartNotification: [];
  courseWithArbitraryScreenOrientationDidFinishNotification: [];
  ServerUnreachableErrorNotification: [error: HttpErrorResponse];

  // Running course content
  SCORMDidInitializeNotification: [];
  SCORMDidTerminateNotification: [];
  SCORMDidTerminateWithAdlNavRequestNotification: [navigationRequest: string];
  LegacySCORMDidInitializeNotification: [];
  LegacySCORMDidTerminateNotification: [];
  ContentWithPrerequisitesDidFinishNotification: [];
  coursePlayBackShouldFinishNotification: [];
  exitPreview: [];

  // Files and the rich-text editor
  noFileTypeHandlerDialogNotification: [];
  tinyIsInsertingImage: [];
  tinyDoneInsertingImage: [];
  userRequestedSpeectToTextDialog: [];

  // Frame of front end 1
  /** Without a state, the player keeps the layout of a page. */
  adjustLayoutForPlayerStartedNotification: [state?: PlayerLayoutState, topPadding?: number];
  adjustLayoutForPlayerEndedNotification: [];
  adjustLayoutForPdfViewerStartedNotification: [layout: { paddingTop: number }];
  adjustLayoutForPdfViewerEndedNotification: [];
  hideNavigation: [];
  showNavigation: [];
  userToggledAppMenuNotification: [isVisible: boolean];
  appMenuShouldHideNotification: [];
  forceAppMenuDisplayNotification: [isVisible: boolean];
  reloadNavigationItemsEvent: [];
  AddProductToBasketNotification: [productCount: number];
  RemoveProductFromBasketNotification: [productCount: number];
  basketDidUpdateNotification: [productCount: number];
  CLEAR_HISTORY: [];
  NavigationComponentHasBeenInitialized: [];
  RouteDidReloadNotification: [];
  searchInputChangedInNavBarNotification: [input: { value: string }];
  searchRequestViaNavBarNotification: [];
  searchInputChangedInSearchPageNotification: [input: { value: string }];

  // Profile
  profilepicturechanged: [];
  UpdateLocaleNotification: [];
  UpdateLocaleCompletedNotification: [];

  // Between features
  pdfStartedLoading: [];
  pdfFinishedLoading: [];
  CHALLENGES_HIDE_ACTIONS: unknown[];
  CHALLENGES_SHOW_ACTIONS: unknown[];
  CHALLENGES_SHOW_SELECT_CHALLENGE_TO_START: unknown[];

  // Sign-in
  oauth2WasSuccessful: [];
  oauth2WasCancelled: [];

  // PDF readers
  closePdfNotification: [];
  pdfAddNoteNotification: [];
  pdfSearchNotification: [query: string];
  pdfSearchNextNotification: [];
  pdfSearchPrevNotification: [];
  pdfViewNotesNotification: [];
  pdfZoomInNotification: [];
  pdfZoomOutNotification: [];

  // Dashboard
  /** A course is about to start from the dashboard. */
  dashboardShouldHideNotification: [];
  /** It could not be started. */
  dashboardShouldShowNotification: [];

  // Quiz game
  AUDIO_PLAY_SOUND_EFFECT: unknown[];
  showGamificationSnackBarNotification: unknown[];
  GENERAL_ABANDON_SHIP: unknown[];
  GENERAL_DATA_DID_LOAD: unknown[];
  GENERAL_DATA_WILL_LOAD: unknown[];
  GENERAL_EXIT_GAME: unknown[];
  GENERAL_SHOW_BACKGROUND: unknown[];
  CHALLENGES_CHALLENGE_DID_SAVE: unknown[];
  CHALLENGES_DATA_CHANGED: unknown[];
  CHALLENGES_HIDE_CONTENTS: unknown[];
  CHALLENGES_HIDE_CREATE_CHALLENGE: unknown[];
  CHALLENGES_HIDE_MANAGE_PARTICIPANTS: unknown[];
  CHALLENGES_HIDE_PARTICIPANTS_LIST: unknown[];
  CHALLENGES_SHOW_CONTENTS: unknown[];
  CHALLENGES_SHOW_CREATE_CHALLENGE: unknown[];
  CHALLENGES_SHOW_MANAGE_PARTICIPANTS: unknown[];
  CHALLENGES_SHOW_PARTICIPANTS_LIST: unknown[];
  HISCORESCREEN_GO_TO_TOP: unknown[];
  HISCORESCREEN_GO_TO_USER: unknown[];
  HISCORESCREEN_HIDE_CONTENTS: unknown[];
  HISCORESCREEN_SCROLLING: unknown[];
  HISCORESCREEN_SHOW_CONTENTS: unknown[];
  LEVEL_ADVANCE_TO_NEXT_ELEMENT: unknown[];
  LEVEL_CLICK_CHECK_ANSWER: unknown[];
  LEVEL_CLICK_ENTRY: unknown[];
  LEVEL_COMPLETION_MESSAGE_ENABLE_CONTINUE_BUTTON: unknown[];
  LEVEL_COMPLETION_MESSAGE_HIDE: unknown[];
  LEVEL_COMPLETION_MESSAGE_SHOW: unknown[];
  LEVEL_HIDE_CHECK_ANSWER_BUTTON: unknown[];
  LEVEL_HIDE_FEEDBACK: unknown[];
  LEVEL_HIDE_MEDIA: unknown[];
  LEVEL_HIDE_NEXT_ELEMENT_BUTTON: unknown[];
  LEVEL_HIDE_QUESTION: unknown[];
  LEVEL_HIDE_QUESTION_TEXT: unknown[];
  LEVEL_HIDE_REWARDS: unknown[];
  LEVEL_HIDE_WILL_RESET: unknown[];
  LEVEL_INITIALIZE: unknown[];
  LEVEL_IS_RUNNING: unknown[];
  LEVEL_MOUSEOUT_ENTRY: unknown[];
  LEVEL_MOUSEOVER_ENTRY: unknown[];
  LEVEL_REMOVE_CLICKED_ENTRY: unknown[];
  LEVEL_REMOVE_UNCLICKED_ENTRIES: unknown[];
  LEVEL_RESET_REWARDS_DISPLAY: unknown[];
  LEVEL_SHOW_CHECK_ANSWER_BUTTON: unknown[];
  LEVEL_SHOW_ENTRY: unknown[];
  LEVEL_SHOW_FEEDBACK: unknown[];
  LEVEL_SHOW_MEDIA: unknown[];
  LEVEL_SHOW_MULTIPLE_CHOICE: unknown[];
  LEVEL_SHOW_NEXT_ELEMENT_BUTTON: unknown[];
  LEVEL_SHOW_QUESTION: unknown[];
  LEVEL_SHOW_REWARDS: unknown[];
  LEVEL_SHOW_WILL_RESET: unknown[];
  LEVEL_TEST_ADD_REWARD: unknown[];
  LEVEL_TIME_HAS_RUN_OUT: unknown[];
  LEVEL_UP_ENABLE_CONTINUE_BUTTON: unknown[];
  LEVEL_UP_HIDE: unknown[];
  LEVEL_UP_SHOW: unknown[];
  STARTSCREEN_CLICK_ADVANCE_TO_HISCORE_SCREEN: unknown[];
  STARTSCREEN_CLICK_CHALLENGES: unknown[];
  STARTSCREEN_CLICK_START: unknown[];
  STARTSCREEN_HIDE_BADGE: unknown[];
  STARTSCREEN_HIDE_BRANDING: unknown[];
  STARTSCREEN_HIDE_CONTAINER: unknown[];
  STARTSCREEN_HIDE_DESCRIPTION: unknown[];
  STARTSCREEN_HIDE_EXIT_BUTTON: unknown[];
  STARTSCREEN_HIDE_GO_TO_CHALLENGES_SCREEN_BUTTON: unknown[];
  STARTSCREEN_HIDE_GO_TO_HISCORE_SCREEN_BUTTON: unknown[];
  STARTSCREEN_HIDE_START_BUTTON: unknown[];
  STARTSCREEN_HIDE_TITLE: unknown[];
  STARTSCREEN_SHOW_BADGE: unknown[];
  STARTSCREEN_SHOW_BRANDING: unknown[];
  STARTSCREEN_SHOW_CONTAINER: unknown[];
  STARTSCREEN_SHOW_DESCRIPTION: unknown[];
  STARTSCREEN_SHOW_EXIT_BUTTON: unknown[];
  STARTSCREEN_SHOW_GO_TO_CHALLENGES_SCREEN_BUTTON: unknown[];
  STARTSCREEN_SHOW_GO_TO_HISCORE_SCREEN_BUTTON: unknown[];
  STARTSCREEN_SHOW_START_BUTTON: unknown[];
  STARTSCREEN_SHOW_TITLE: unknown[];

  // Management widgets
  TEACHER_REPLIED_WITH_STATUS: unknown[];
}

export type EventName = keyof AppEvents;
