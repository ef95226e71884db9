import type { HttpErrorResponse } from '@angular/common/http';

/** How the frame of front end 1 makes room for a player. */
export type PlayerLayoutState =
  'show' | 'showWithNoTopPadding' | 'showWithNoTopPaddingAndNoBackgroundColor';

/** An action of a course page's trigger, sent under the action's own name. */
export interface TriggerAction {
  sourceLayerId: string;
  targetLayerIds: string[];
}

/**
 * Every notification of the event bus with its arguments. Names are contracts, also where they are
 * misspelt. `unknown[]` marks a payload that its feature has yet to fix.
 */
export interface AppEvents {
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
  answerHasBeenPostedForElementNotification: unknown[];
  AssessmentDragEventDidStartNotification: unknown[];
  AssessmentDragndropPositionDidUpdateNotification: unknown[];
  AssessmentDragnDropReturnLayerWithIdToOriginalPositionNotification: unknown[];
  assessmentPlayerHasItemIdentifierForNextPageNotification: unknown[];
  assessmentResultPageDisplayNotification: [page: { isDisplaying: boolean }];
  authoringLayerDidInitializeNotification: unknown[];
  CourseContentsDidInitializeNotification: unknown[];
  currentSequenceItemDidUpdateNotification: [item: unknown];
  DelayedOrNoApiInitializationNotification: unknown[];
  DragndropResetLayerPositionNotification: unknown[];
  exitFromLMSHasOccurredNotification: unknown[];
  exitFromPlayerHasOccurredNotification: unknown[];
  HotspotChoiceWithLayerNotification: unknown[];
  itemHasUnfulfilledPrerequisitesNotification: unknown[];
  KeepWhenDroppedOnTargetNotification: unknown[];
  layerDirectiveDidInitializeNotification: unknown[];
  LegacyAssessmentPlayerHasPassedOrFailedItemIdentifierNotification: unknown[];
  navigationFromLMSWillOccurNotification: unknown[];
  navigationFromLMSHasOccurredNotification: unknown[];
  navigationFromSCOHasOccurredNotification: unknown[];
  PlaceDragObjectInDropTargetNotification: unknown[];
  playbackShouldPause: unknown[];
  playbackShouldResume: unknown[];
  questionsShouldPostAnswersNotification: unknown[];
  RemoveWhenDroppedOnTargetNotification: unknown[];
  TIMELINE_WILL_RUN: unknown[];
  updateContentProgressWithValue: [progress: number, time: number, totalDuration: number];
  userRequestedNextButtonNotification: unknown[];
  userRequestedPreviousButtonNotification: unknown[];
  pdfStartedLoading: [];
  pdfFinishedLoading: [];
  AssessmentResultLoadedNotification: unknown[];
  AssessmentStateNotification: unknown[];
  userRequestedResetDragndropExerciseNotification: unknown[];
  DragObjectDidRemoveOnDropTargetNotification: unknown[];
  progressBarWillShowNotification: unknown[];
  progressBarWillHideNotification: unknown[];
  progressBarDidHideNotification: unknown[];
  timelineRequestedPlaybackNotification: unknown[];
  CHALLENGES_HIDE_ACTIONS: unknown[];
  CHALLENGES_SHOW_ACTIONS: unknown[];
  CHALLENGES_SHOW_SELECT_CHALLENGE_TO_START: unknown[];

  // Sign-in
  oauth2WasSuccessful: [];
  oauth2WasCancelled: [];

  // PDF readers
  closePdfNotification: unknown[];
  pdfAddNoteNotification: unknown[];
  pdfSearchNotification: [query: string];
  pdfSearchNextNotification: unknown[];
  pdfSearchPrevNotification: unknown[];
  pdfViewNotesNotification: unknown[];
  pdfZoomInNotification: unknown[];
  pdfZoomOutNotification: unknown[];

  // Page player
  authoringAdlNavRequestNotification: unknown[];
  courseLaunchedWithMissingResourcesErrorNotification: unknown[];
  courseMenuWillShow: unknown[];
  courseMenuWillHide: unknown[];
  courseNavigationMenuDidCalculateAndSetBoundsNotificiation: unknown[];
  exclusivePlayDidPlay: unknown[];
  hotspotLayerDidReceiveMouseClickEvent: unknown[];
  hotspotLayerDidReceiveMouseOverEvent: unknown[];
  hotspotLayerDidReceiveMouseOutEvent: unknown[];
  hotspotLayerWithCloseButtonDidReceiveMouseClickEvent: unknown[];
  playBackShouldSeekTo: unknown[];
  playbackToggledStateNotification: unknown[];
  progressBarDidShowNotification: unknown[];
  progressBarDragStarted: unknown[];
  progressBarDragStopped: unknown[];
  setProgressWithUserInteraction: unknown[];
  TIMELINE_SAYS_PAUSE: unknown[];
  TIMELINE_SAYS_PLAY: unknown[];
  TIMELINE_SAYS_SEEK_AND_PLAY: unknown[];
  timelineDidCompleteNotification: unknown[];
  toggleProgressBarWithStateNotification: unknown[];
  TRIGGER_EVENT_MEDIA_ENDED: unknown[];
  TriggerRoutingRequestNotification: unknown[];
  tweenDidStartNotification: unknown[];
  tweenDidCompleteNotification: unknown[];
  youtubeapiiframeready: unknown[];
  RESUME_MEDIA: [action: TriggerAction];
  PLAY_MEDIA: [action: TriggerAction];
  STOP_MEDIA: [action: TriggerAction];
  SHOW_LAYER: [action: TriggerAction];
  HIDE_LAYER: [action: TriggerAction];
  NAVIGATION_EXIT_COURSE: [action: TriggerAction];
  NAVIGATION_NEXT_PAGE_IN_COURSE: [action: TriggerAction];
  NAVIGATION_PREVIOUS_PAGE_IN_COURSE: [action: TriggerAction];
  NAVIGATION_PREVIOUS_QUESTION: [action: TriggerAction];
  NAVIGATION_NEXT_QUESTION: [action: TriggerAction];

  // Assessment player
  AssessmentHasTimeLimitWithValueInSeconds: unknown[];
  AssessmentResultLoadedForElementNotification: unknown[];
  assessmentSubComponentDidInitializeNotification: unknown[];
  AssessmentTimeLeftNotification: unknown[];
  AssessmentTimeLimitHasBeenReachedNotification: unknown[];
  layerIsMarkedAsQuestionChoiceNotification: unknown[];
  navigateToElementIdNotification: unknown[];
  questionChoiceWasClickedNotification: unknown[];
  UserRequestedPreviewAssessmentCommentFileNotification: unknown[];

  // Dashboard
  dashboardShouldHideNotification: [];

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
  learningpathInitialLoadedNotification: unknown[];
  'learningpathInitialLoadedNotification-v2': [count: number];
  learningpathLoadedNotification: unknown[];
  'learningpathLoadedNotification-v2': unknown[];
  'LearningpathManagementComponentUserRequestedUpdateListWithDataSetTypeNotification-v2': unknown[];
  'LearningpathManagementComponentUserRequestedViewStateNotification-v2': [
    change: { viewState: unknown },
  ];
  TEACHER_REPLIED_WITH_STATUS: unknown[];
}

export type EventName = keyof AppEvents;
