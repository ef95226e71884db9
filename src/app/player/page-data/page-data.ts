/** What a layer shows; the kinds from 100 on belong to assessments. */
export const ContentPlaybackLayerTypeEnum = {
  TYPE_TEXT: 1,
  TYPE_IMAGE: 2,
  /** Obsolete: it's timed like the others, but never drawn. */
  TYPE_FLASH: 3,
  TYPE_VIDEO: 4,
  TYPE_SOUND: 5,
  TYPE_LEARNER_NAME: 6,
  TYPE_DOCUMENT: 7,
  TYPE_BUTTON: 8,
  /** An area that shows and hides the layers bound to it. */
  TYPE_HOTSPOT: 9,
  TYPE_VIMEO: 10,
  TYPE_YOUTUBE: 11,
  TYPE_TWENTYTHREE: 12,
  TYPE_SKYFISH: 13,
  TYPE_MSSTREAM: 14,
  TYPE_ASSESSMENT_STD_LAYOUT: 100,
  TYPE_ASSESSMENT_PREV_BTN: 101,
  TYPE_ASSESSMENT_NEXT_BTN: 102,
  TYPE_ASSESSMENT_TEXT_LAYER: 103,
  TYPE_ASSESSMENT_POSTTEXT_LAYER: 104,
  TYPE_ASSESSMENT_COMMENT_LAYER: 105,
  TYPE_ASSESSMENT_QUESTION_CHOICES_LAYER: 106,
  TYPE_ASSESSMENT_QUESTION_TEXT_ANSWER_LAYER: 107,
  TYPE_ASSESSMENT_PRETEXT_LAYER: 108,
  TYPE_ASSESSMENT_TIMER_LAYER: 109,
  TYPE_ASSESSMENT_DRAGNDROP_RESET_BTN: 110,
  TYPE_ASSESSMENT_DRAGNDROP_TITLE_LAYER: 111,
  TYPE_ASSESSMENT_DRAGNDROP_DESCRIPTION_LAYER: 112,
  TYPE_ASSESSMENT_STATUS_LAYER: 113,
  TYPE_ASSESSMENT_STATUS_BTN: 114,
  TYPE_ASSESSMENT_HOTSPOT_TITLE_LAYER: 115,
  TYPE_ASSESSMENT_QUESTION_NUMBER: 116,
  TYPE_ASSESSMENT_GROUP_INFO_LAYER: 117,
  TYPE_ASSESSMENT_GROUP_QUESTION_NUMBER_LAYER: 118,
} as const;

export const ContentPlaybackEventTypeEnum = {
  EVENT_TYPE_START: 1,
  EVENT_TYPE_END: 2,
  /** Binds the layer to a hotspot. */
  EVENT_TYPE_BIND: 3,
} as const;

/** From 3 on, odd effects bring a layer in, and even ones take it away. */
export const ContentPlaybackEventEffectEnum = {
  EVENT_EFFECT_DISABLED: 0,
  EVENT_EFFECT_DISPLAY: 1,
  EVENT_EFFECT_HIDE: 2,
  EVENT_EFFECT_FADE_IN: 3,
  EVENT_EFFECT_FADE_OUT: 4,
  EVENT_EFFECT_RESIZE_IN: 5,
  EVENT_EFFECT_RESIZE_OUT: 6,
  EVENT_EFFECT_ROTATE_FADE_IN: 7,
  EVENT_EFFECT_ROTATE_FADE_OUT: 8,
  EVENT_EFFECT_MOVE_IN_LEFT: 9,
  EVENT_EFFECT_MOVE_OUT_LEFT: 10,
  EVENT_EFFECT_MOVE_IN_RIGHT: 11,
  EVENT_EFFECT_MOVE_OUT_RIGHT: 12,
  EVENT_EFFECT_MOVE_IN_TOP: 13,
  EVENT_EFFECT_MOVE_OUT_TOP: 14,
  EVENT_EFFECT_MOVE_IN_BOTTOM: 15,
  EVENT_EFFECT_MOVE_OUT_BOTTOM: 16,
  EVENT_EFFECT_STRONG_IN_LEFT: 17,
  EVENT_EFFECT_STRONG_OUT_LEFT: 18,
  EVENT_EFFECT_STRONG_IN_RIGHT: 19,
  EVENT_EFFECT_STRONG_OUT_RIGHT: 20,
  EVENT_EFFECT_STRONG_IN_TOP: 21,
  EVENT_EFFECT_STRONG_OUT_TOP: 22,
  EVENT_EFFECT_STRONG_IN_BOTTOM: 23,
  EVENT_EFFECT_STRONG_OUT_BOTTOM: 24,
  EVENT_EFFECT_ELASTIC_IN_LEFT: 25,
  EVENT_EFFECT_ELASTIC_OUT_LEFT: 26,
  EVENT_EFFECT_ELASTIC_IN_RIGHT: 27,
  EVENT_EFFECT_ELASTIC_OUT_RIGHT: 28,
  EVENT_EFFECT_ELASTIC_IN_TOP: 29,
  EVENT_EFFECT_ELASTIC_OUT_TOP: 30,
  EVENT_EFFECT_ELASTIC_IN_BOTTOM: 31,
  EVENT_EFFECT_ELASTIC_OUT_BOTTOM: 32,
  EVENT_EFFECT_BACK_IN_LEFT: 33,
  EVENT_EFFECT_BACK_OUT_LEFT: 34,
  EVENT_EFFECT_BACK_IN_RIGHT: 35,
  EVENT_EFFECT_BACK_OUT_RIGHT: 36,
  EVENT_EFFECT_BACK_IN_TOP: 37,
  EVENT_EFFECT_BACK_OUT_TOP: 38,
  EVENT_EFFECT_BACK_IN_BOTTOM: 39,
  EVENT_EFFECT_BACK_OUT_BOTTOM: 40,
} as const;

/** What on a hotspot shows and hides the layer bound to it. */
export const ContentPlaybackEventBindEnum = {
  EVENT_BIND_OVER_OUT: 1,
  EVENT_BIND_CLICK_UNCLICK: 2,
  EVENT_BIND_CLICK_POPUP: 3,
} as const;

/**
 * A page of a course: a stage of 1024 by 580 pixels, on which layers come and go on one timeline. Each
 * element of an assessment has one, too.
 */
export interface PagePlaybackData {
  layers: LayerRecord[];
  events: LayerEventRecord[];
  triggers: TriggerRecord[];
  /** Empty for white. */
  backgroundcolor: string;
  /** A file's name, or empty. */
  backgroundimage: string;
  /** With an element of an assessment. */
  contentid?: number;
}

/** One layer. What isn't common to all belongs to the kinds named beside it. */
export interface LayerRecord {
  id: number;
  /** One of ContentPlaybackLayerTypeEnum. */
  type: number;
  /** In pixels of the stage. A drag object's place changes with it. */
  x: number;
  y: number;
  width: number;
  height: number;
  z: number;
  rotation: number;
  /** What a list of results calls the layer. */
  label?: string;

  // Its box
  bgcolor?: string;
  borders?: boolean;
  bordercolor?: string;
  dropShadow?: boolean;
  roundedCorners?: boolean;
  /** How a picture fits in: "letterbox" (also when absent), "stretch" or its natural size. */
  scalemode?: string;

  // Files
  directory?: string;
  filename?: string;
  /** Buttons: the picture under the pointer. */
  overstatedirectory?: string;
  overstatefilename?: string;
  /** Documents. */
  thumbnailenabled?: boolean;
  thumbnaildirectory?: string;
  thumbnailfilename?: string;
  /** Pictures of the library: where it delivers them. */
  cdn?: string;
  /** Videos: host and path of a file on another server. */
  server?: string;

  // Where a click leads
  /** Documents: in place of their file. */
  href?: string;
  /** Buttons. */
  popuphref?: string;
  popupwidth?: number;
  popupheight?: number;
  /** Buttons: the name of a course's item. */
  identifierref?: string;

  // Texts
  htmltext?: string;
  renderasimage?: boolean;
  /** Part of that image's name. */
  locale?: string;
  defaultLabel?: string;

  // Videos and sounds
  autoplay?: boolean;
  autorewind?: boolean;
  controls?: boolean;
  disallowfullscreen?: boolean;
  loop?: boolean;
  exclusiveplay?: boolean;
  embed?: string;
  clipid?: string;

  // Buttons of assessments
  buttonbgcolor?: string;
  buttontextcolor?: string;
  buttonfont?: string;
  buttonfontsize?: string;
}

/** Something that happens to a layer on the timeline, or its bond to a hotspot. */
export interface LayerEventRecord {
  /** One of ContentPlaybackEventTypeEnum. */
  type: number;
  /** Seconds from the start of the page. */
  time: number;
  /** One of ContentPlaybackEventEffectEnum. */
  effect: number;
  layerid: number;
  /** The hotspot's layer, or -1 for an event of the timeline. */
  bindtolayerid: number;
  /** One of ContentPlaybackEventBindEnum, or -1. */
  bindeventid: number;
  locale: string;
}

export type TriggerEventName = 'USER_CLICK' | 'USER_MOUSE_OVER' | 'USER_MOUSE_OUT';

export type TriggerActionName =
  | 'SHOW_LAYER'
  | 'HIDE_LAYER'
  | 'PLAY_MEDIA'
  | 'RESUME_MEDIA'
  | 'STOP_MEDIA'
  | 'PAUSE_MEDIA'
  | 'NAVIGATION_EXIT_COURSE'
  | 'NAVIGATION_NEXT_PAGE_IN_COURSE'
  | 'NAVIGATION_PREVIOUS_PAGE_IN_COURSE'
  | 'NAVIGATION_NEXT_QUESTION'
  | 'NAVIGATION_PREVIOUS_QUESTION';

/** What happens when the learner does something with one of the source layers. */
export interface TriggerRecord {
  /** The source layers' ids, joined by ",". */
  layerid: string;
  event: TriggerEventName;
  action: TriggerActionName;
  properties: TriggerProperty[];
}

/** With the key "triggerlayerid", the value holds the target layers' ids, joined by ",". */
export interface TriggerProperty {
  key: string;
  value: string;
}
