import type { LayerBox } from './course-events';

/** How the course menu takes screen space on phones. */
export type MenuRealEstateType = 'OVERLAY' | 'OCCUPY' | 'NONE';

/** A row of the managers' learning paths: what one person has done in one step of a plan. */
export interface LearningPathRow {
  educationplan: string;
  step: string;
  activity: string;
  user: string;
  activityinstanceid: number;
  actionenabled: boolean;
}

/** Where in a long list somebody is. */
export interface ListPage {
  /** Counted from 0. */
  pageIndex: number;
  pageSize: number;
}

/**
 * Every key of the runtime registry with its value. `unknown` marks a value that its feature has
 * yet to fix.
 */
export interface RuntimeValues {
  // Course content and its tracking
  scormApiInUse: boolean;
  legacyScormApiInUse: boolean;
  navigationFromLMS: boolean;
  exitFromLMS: boolean;
  ASSESSMENT_PLAYER_WILL_DISPLAY_RESULT_PAGE: true;
  'adl.nav.request': string;
  shouldResetAPI: true;

  // Session and frames
  logoutredirect: string;
  b2bdismissed: true;
  /** The app was opened with "embedded=true": front end 1 without navigation. */
  simpleuser: true;
  userRequestedTopLevelNavigation: true;
  /** The name of the user whom the app has led to the products that waited in the basket. */
  basketShownTo: string;
  /** Component id, item id, internationalisation id and exit module, joined by "_". */
  previewtoken: string;
  preview: boolean;
  previewadmin: boolean;
  /** What the search page of front end 1 showed when a hit was opened. */
  searchkey: object;
  /** JSON text of the route to which a launched course leads back. */
  SELECTED_COURSE_BACK_BTN_ROUTE: string;
  /** A new account, on its way from the registration to its first sign-in. */
  registrationusername: string;
  registrationpassword: string;
  ProfileUpdatingLanguage: true;

  // Hand-over from the lists to the course launch
  /** A copy of the launched activity. */
  currentActivity: { hideReadmore?: boolean };
  LaunchCourseWithItemId: number;
  [educationPlanStep: `eduplan_${string}_step`]: number;

  // Player settings of the course being launched
  menuRealEstateType: MenuRealEstateType;
  playbackControllerMenuType: string;
  pageIndicatorEnabled: boolean;
  playpauseEnabled: boolean;
  progressbarEnabled: boolean;
  timestampEnabled: boolean;
  screenOrientation: string;

  // Page player and assessment player
  CoursePlaybackPlayerType: 'Assessment';
  courseplayerAppliedScaleFactor: number;
  AssessmentCurrentElementContentType: number;
  AssessmentPlayerCurrentContentId: number;
  assessmentEnableGroupingInPlayer: boolean;
  /** The targets in which dragged layers lie, by the layers' ids. */
  AssessmentDragndropCurrentDropTargetForDragObject: ReadonlyMap<number, LayerBox>;
  AssessmentDragndropUsedChoicesVisible: boolean;
  GoToStatusPageSourceElementId: number;
  isLearningDesignerInstantPreview: boolean;

  // Management widgets
  learningpath: LearningPathRow;
  LearningPathPaginator: ListPage;
  'LearningPathPaginator-v2': ListPage;
  selectedEducationPlanId: number;
  userDidReviewAssessmentViaManagementComponentV1: true;
  userDidReviewAssessmentViaManagementComponentV2: true;
  userRequestedDataSetOfType: 0 | 1 | 2;
  FrontPageDashboardPhoneMaxHeight: number;

  /** Which folders of shared files are open, as JSON text. */
  [folders: `filesharing${string}`]: string;

  /** Answers by their address, on a device without local storage. */
  [url: `http${string}`]: unknown;
}

export type RuntimeKey = keyof RuntimeValues;

export interface RuntimeChange {
  key: RuntimeKey;
  /** Absent after a deletion. */
  value?: unknown;
}
