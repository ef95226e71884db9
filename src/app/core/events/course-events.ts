/*
 * What the players of courses, their pages and assessments tell each other. The shapes are plain:
 * a listener that needs the whole record has it by its id.
 */

/** What opens an item of a course. The address stays that of the page from which the course began. */
export interface RoutingMessage {
  commands: (string | number | Record<string, string | number>)[];
  extras: { skipLocationChange: boolean };
}

export interface CourseItem {
  id: number;
  type: number;
  title: string;
}

/** A layer's place on the page's stage. */
export interface LayerBox {
  id: number;
  x: number;
  y: number;
  width: number;
  height: number;
  z: number;
}

/** A layer's entry, exit or bond to a hotspot. */
export interface LayerEvent {
  type: number;
  /** Seconds from the start of the page. */
  time: number;
  effect: number;
  layerid: number;
  /** The hotspot's layer, or -1. */
  bindtolayerid: number;
  bindeventid: number;
  locale: string;
}

/** An action of a page's trigger, sent under the action's own name. All who hear it share one record. */
export interface TriggerAction {
  sourceLayerId: number;
  targetLayerIds: number[];
  /** The effect that shows or hides the layer. */
  event?: LayerEvent;
}

/** How far a layer has been dragged, and where the pointer is, both in pixels of the stage. */
export interface DragPosition {
  layerId: number;
  deltaX: number;
  deltaY: number;
  clientX: number;
  clientY: number;
}

/** A dragged layer in the target where it has been dropped. */
export interface Drop {
  layerId: number;
  dropTargetLayer: LayerBox;
}

export interface ChosenAnswer {
  choice: {
    choiceid: number;
    title: string;
    /** The layer that stands for the choice, or -1. */
    layerid: number;
  };
  choiceType: number;
}

/** A file that belongs to a comment's answer. */
export interface AnswerFile {
  fileName: string;
  dir: string;
  contentType: string;
}

export interface CourseEvents {
  // Moving through a course
  currentSequenceItemDidUpdateNotification: [item: CourseItem];
  itemHasUnfulfilledPrerequisitesNotification: [items: { id: number; title: string }[]];
  navigationFromLMSWillOccurNotification: [];
  navigationFromLMSHasOccurredNotification: [];
  navigationFromSCOHasOccurredNotification: [route: RoutingMessage, isOtherType: boolean];
  exitFromLMSHasOccurredNotification: [];
  exitFromPlayerHasOccurredNotification: [];
  CourseContentsDidInitializeNotification: [];
  DelayedOrNoApiInitializationNotification: [];
  LegacyAssessmentPlayerHasPassedOrFailedItemIdentifierNotification: [];
  TriggerRoutingRequestNotification: [request: { routingMessage: RoutingMessage }];
  /** A button of a page asks for the item with this name. */
  authoringAdlNavRequestNotification: [identifierref: string];

  // Controls
  courseMenuWillShow: [];
  courseMenuWillHide: [];
  courseNavigationMenuDidCalculateAndSetBoundsNotificiation: [];
  playbackToggledStateNotification: [isPlaying: boolean];
  toggleProgressBarWithStateNotification: [isVisible: boolean];
  progressBarWillShowNotification: [];
  progressBarDidShowNotification: [];
  progressBarWillHideNotification: [];
  progressBarDidHideNotification: [];
  progressBarDragStarted: [];
  progressBarDragStopped: [];
  /** From 0 to 1, like every progress. */
  setProgressWithUserInteraction: [progress: number];
  updateContentProgressWithValue: [progress: number, time: number, totalDuration: number];

  // A page and its timeline. The source is the layer that asks, and needn't be told.
  layerDirectiveDidInitializeNotification: [layerId: number];
  authoringLayerDidInitializeNotification: [
    registered?: { element: HTMLElement; layer: { id: number } },
    exercise?: { isRegistering: true },
  ];
  courseLaunchedWithMissingResourcesErrorNotification: [];
  playbackShouldPause: [source?: number];
  playbackShouldResume: [source?: number];
  playBackShouldSeekTo: [source: number | undefined, seconds: number];
  TIMELINE_WILL_RUN: [];
  TIMELINE_SAYS_PLAY: [source?: number];
  TIMELINE_SAYS_PAUSE: [source?: number];
  TIMELINE_SAYS_SEEK_AND_PLAY: [source: number | undefined, seconds: number];
  timelineRequestedPlaybackNotification: [];
  timelineDidCompleteNotification: [progress: number];
  tweenDidStartNotification: [event: LayerEvent];
  tweenDidCompleteNotification: [event: LayerEvent];
  hotspotLayerDidReceiveMouseClickEvent: [event: LayerEvent];
  hotspotLayerDidReceiveMouseOverEvent: [event: LayerEvent];
  hotspotLayerDidReceiveMouseOutEvent: [event: LayerEvent];
  hotspotLayerWithCloseButtonDidReceiveMouseClickEvent: [event: LayerEvent];
  /** This layer's video plays, and the others of its kind have to pause. */
  exclusivePlayDidPlay: [layerId: number];
  youtubeapiiframeready: [];

  // Triggers
  SHOW_LAYER: [action: TriggerAction];
  HIDE_LAYER: [action: TriggerAction];
  PLAY_MEDIA: [action: TriggerAction];
  PAUSE_MEDIA: [action: TriggerAction];
  RESUME_MEDIA: [action: TriggerAction];
  STOP_MEDIA: [action: TriggerAction];
  NAVIGATION_EXIT_COURSE: [action: TriggerAction];
  NAVIGATION_NEXT_PAGE_IN_COURSE: [action: TriggerAction];
  NAVIGATION_PREVIOUS_PAGE_IN_COURSE: [action: TriggerAction];
  NAVIGATION_NEXT_QUESTION: [action: TriggerAction];
  NAVIGATION_PREVIOUS_QUESTION: [action: TriggerAction];
  TRIGGER_EVENT_MEDIA_ENDED: [media: { sourceLayerId: number; scope: unknown }];

  // Assessments
  AssessmentStateNotification: [state: number];
  AssessmentHasTimeLimitWithValueInSeconds: [seconds: number];
  AssessmentTimeLeftNotification: [seconds: number];
  AssessmentTimeLimitHasBeenReachedNotification: [];
  assessmentSubComponentDidInitializeNotification: [];
  userRequestedNextButtonNotification: [];
  userRequestedPreviousButtonNotification: [];
  navigateToElementIdNotification: [elementId: number];
  questionsShouldPostAnswersNotification: [];
  /** With the server's answer to the post; without one where nothing had to be posted. */
  answerHasBeenPostedForElementNotification: [reply?: unknown];
  /** Comes again whenever the learner picks another answer. */
  layerIsMarkedAsQuestionChoiceNotification: [answer: ChosenAnswer & { isPicked: boolean }];
  questionChoiceWasClickedNotification: [answer: ChosenAnswer];
  HotspotChoiceWithLayerNotification: [choice: { layerId: number }];
  UserRequestedPreviewAssessmentCommentFileNotification: [file: AnswerFile];
  AssessmentResultLoadedForElementNotification: [];
  AssessmentResultLoadedNotification: [];
  assessmentResultPageDisplayNotification: [page: { isDisplaying: boolean }];
  assessmentPlayerHasItemIdentifierForNextPageNotification: [];

  // Dragging and dropping
  AssessmentDragEventDidStartNotification: [
    start: Pick<DragPosition, 'layerId' | 'deltaX' | 'deltaY'>,
  ];
  AssessmentDragndropPositionDidUpdateNotification: [position: DragPosition];
  AssessmentDragnDropReturnLayerWithIdToOriginalPositionNotification: [layer: { layerId: number }];
  DragndropResetLayerPositionNotification: [layer: { layerId: number }];
  RemoveWhenDroppedOnTargetNotification: [drop: Drop];
  DragObjectDidRemoveOnDropTargetNotification: [drop: Drop];
  KeepWhenDroppedOnTargetNotification: [drop: Drop & { numberOfDragObjectsInDropTarget: number }];
  PlaceDragObjectInDropTargetNotification: [
    place: {
      dragObjectLayer: LayerBox;
      dropTargetLayer: LayerBox;
      numberOfDragObjectsInDropTarget: number;
      usedChoicesVisible: boolean;
    },
  ];
  userRequestedResetDragndropExerciseNotification: [];
}
