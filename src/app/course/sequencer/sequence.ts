/** What a course's item is; it decides which player shows it. */
export const ContentTypes = {
  /** Also of controls that stand beside no content. */
  TYPE_UNDEFINED: 0,
  TYPE_PAGE: 1,
  TYPE_SCORM: 2,
  TYPE_SURVEY: 3,
  TYPE_EVAL: 4,
  TYPE_FILESHARING: 5,
  TYPE_CASE: 6,
  TYPE_VOTE: 7,
  TYPE_ZMAG: 8,
  TYPE_CAPTIVATE: 9,
  TYPE_FLASH: 10,
  TYPE_STORYBOARD: 12,
  TYPE_STUDYPLAN: 13,
  TYPE_ASSESSMENT: 14,
  TYPE_PREREQUISITES: 16,
  TYPE_CHAPTER: 17,
  TYPE_WEB_CONFERENCE: 18,
  TYPE_DIPLOMA: 19,
  TYPE_GAMIFICATION: 20,
  TYPE_VOICETRAINER: 21,
  TYPE_LTI: 22,
  TYPE_TINCAN: 23,
} as const;
export type ContentTypes = (typeof ContentTypes)[keyof typeof ContentTypes];

/** A course as the server describes it, in one of its languages. */
export interface Sequence {
  componentid: number;
  /** The learner's access to the course, under which everything that they do is filed. */
  componentaccessid: number;
  title: string;
  items: SequenceItem[];
  /** Where the learner was last. */
  latestItemId?: number;
  resumeCourseEnabled: boolean;
  /** The word before the page's number, and the one between it and the number of pages. */
  localizedSequencerPlayerPage: string;
  localizedSequencerPlayerOf: string;
  /** "FIXED" or another form of the course menu. */
  verticalMenu: string;
  /** "EMBEDDED_POPUP", "EMBEDDED_POPUP_NO_ASPECT_CONSTRAINTS", or anything else for a whole page. */
  runas: string;
  /** The size for which the contents are made; empty where none is set. */
  runaswidth: number | '';
  runasheight: number | '';
  exitBtnForEmbeddedPopup: boolean;
  /** Without it, a page is never drawn larger than it was made. */
  authoringUpscaleEnabled: boolean;
  /** Whether the controls lead to the course menu. */
  navigationMenuEnabled: boolean;
}

/** A chapter or a part to play. */
export interface SequenceItem {
  id: number;
  type: ContentTypes;
  title: string;
  /** Next and previous pass it by; only a request for the item itself leads to it. */
  hidden: boolean;
  /** Empty for what can be played. */
  items: SequenceItem[];
  /** The name by which contents ask for this item. */
  identifierref: string;
  /** The path of contents that play in a frame. */
  runtimeurl: string;
  /** Under which the item's files lie. */
  contentid: number;
  language: string;
  country: string;
  fallbacklanguage: string;
  fallbackcountry: string;
  /** Counts what isn't hidden, from 1; added when the course has loaded. */
  humanReadableIndex?: number;
}

/** How far the learner is with an item. */
export type ItemStatus = 'PASSED' | 'FAILED' | 'IN_PROGRESS' | 'NOT_STARTED';

/** How far the learner is with one item, in the words of both versions of SCORM. */
export interface CMIRecord {
  itemid: number;
  completionstatus: string;
  successstatus: string;
  lessonstatus: string;
}

/** The learner's access to a course, and the languages that they can take it in. */
export interface ComponentAccess {
  id: number;
  i18ns: CourseInternationalization[];
}

export interface CourseInternationalization {
  id: number;
  language: {
    /** Two letters. */
    iso639_1: string;
    /** The language's name in the user's own one. */
    languageLocalized: string;
  };
}

/** An item that has to be finished first. */
export interface UnfulfilledPrerequisite {
  id: number;
  title: string;
}
