import type { HttpErrorResponse } from '@angular/common/http';
import type { CourseEvents } from './course-events';
import type { GameEvents } from './game-events';

/** How the frame of front end 1 makes room for a player. */
export type PlayerLayoutState =
  'show' | 'showWithNoTopPadding' | 'showWithNoTopPaddingAndNoBackgroundColor';

/**
 * Every notification of the event bus with its arguments. Names are contracts, also where they are
 * misspelt.
 */
export interface AppEvents extends CourseEvents, GameEvents {
  // Session
  loginWasSuccessful: [];
  logoutWasSuccessful: [];
  appWillShutdownNotification: [];
  /** The server wants a sign-in for something that the app asked for. */
  requestNeedsSession: [];
  /** It had run out under an open screen, and the same user has signed in again. */
  sessionIsBack: [];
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

  // Management widgets
  TEACHER_REPLIED_WITH_STATUS: [];
}

export type EventName = keyof AppEvents;
