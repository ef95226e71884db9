/** What an element of an assessment is. */
export const AssessmentContentType = {
  TYPE_UNDEFINED: 0,
  TYPE_QUESTION: 1,
  TYPE_INCLUDED_ASSESSMENT: 2,
  TYPE_COMMENT: 3,
  TYPE_DRAGNDROP: 4,
  TYPE_FLASH: 5,
  /** The overview of all answers. */
  TYPE_STATUS: 6,
  TYPE_HOTSPOT: 7,
} as const;
export type AssessmentContentType =
  (typeof AssessmentContentType)[keyof typeof AssessmentContentType];

export type UnplayedContentType = (typeof AssessmentContentType)[
  'TYPE_UNDEFINED' | 'TYPE_INCLUDED_ASSESSMENT' | 'TYPE_FLASH'];
/** Whatever depends on an element's kind has to know each of these: the types ask for it. */
export type PlayedContentType = Exclude<AssessmentContentType, UnplayedContentType>;

/** By any kind: those that aren't played have nothing. */
export type ByContentType<T> = Partial<Record<AssessmentContentType, T>>;

/** How a question is answered. */
export const AssessmentQuestionType = {
  RADIO: 1,
  CHECKBOXES: 2,
  DROPDOWN: 3,
  SELECTION: 4,
  TEXT_ANSWER: 9,
  FLASH: 6,
  VIMEO: 998,
  IMAGE: 999,
} as const;
export type AssessmentQuestionType =
  (typeof AssessmentQuestionType)[keyof typeof AssessmentQuestionType];

/** Whether the learner may take the assessment; it plays with any value but the last two. */
export type AssessmentStatus = 'DISPLAY' | 'MAX_ATTEMPTS' | 'IN_REVIEW';

/** What follows when no attempt is left. */
export const AssessmentMaxAttemptsAction = {
  ACTION_PROCEED: 0,
  ACTION_SHOW_LAST_RESULT: 1,
} as const;
export type AssessmentMaxAttemptsAction =
  (typeof AssessmentMaxAttemptsAction)[keyof typeof AssessmentMaxAttemptsAction];

/** What the learner sees after handing in. */
export const AssessmentDiplomaType = {
  HIDE_DIPLOMA: 0,
  DIPLOMA_SHOW: 1,
  DIPLOMA_SHOW_ANSWERS: 2,
  DIPLOMA_SHOW_CORRECT_ANSWERS: 3,
  SHOW_ANSWERS: 4,
  SHOW_CORRECT_ANSWERS: 5,
} as const;
export type AssessmentDiplomaType =
  (typeof AssessmentDiplomaType)[keyof typeof AssessmentDiplomaType];

export const AssessmentPlayerState = {
  /** Starting, or on the way to an element: no page takes input. */
  BUSY: 0,
  READY: 1,
  NAVIGATING_TO_PREV_PAGE: 2,
  NAVIGATING_TO_NEXT_PAGE: 3,
  RESULT_PAGE_BUSY: 4,
  RESULT_PAGE_READY: 5,
} as const;
export type AssessmentPlayerState =
  (typeof AssessmentPlayerState)[keyof typeof AssessmentPlayerState];

/** Which point of a hotspot's pin lies on the point that was tapped. */
export type AssessmentHorizontalAlignment = 'LEFT' | 'CENTER' | 'RIGHT';
export type AssessmentVerticalAlignment = 'TOP' | 'MIDDLE' | 'BOTTOM';

/** One run of an assessment, as it starts. */
export interface AssessmentData {
  assessmentid: number;
  title: string;
  /** In seconds; 0 for none. */
  timeLimit: number;
  /** How much of it is left. */
  timeLeft: number;
  maxAttempts: number;
  maxAttemptsAction: AssessmentMaxAttemptsAction;
  passingScore: number;
  resumable: boolean;
  /** Where the run begins, among the elements. */
  startelementindex: number;
  status: AssessmentStatus;
  itemid: number;
  /** In the order in which they are played. */
  elements: AssessmentElement[];
  diploma: AssessmentDiplomaType;
  /** Names of the course's items that follow a passed or a failed attempt. */
  passeditemidentifier: string | null;
  faileditemidentifier: string | null;
  /** Under which everything about this attempt is kept. */
  resultid: number;
  /** Each answer is commented on at once, and the learner can't go back. */
  assessmentusesfeedback: boolean;
  disableConfirmHandin: boolean;
  enableGroupingInPlayer: boolean;
}

export interface AssessmentElement {
  elementid: number;
  title: string;
  position: number;
  contenttype: AssessmentContentType;
  /** Whether it counts for the score. */
  evaluate: boolean;
  correctfeedbackid?: number;
  falsefeedbackid?: number;
  groupTitle?: string;
  groupId?: string;
  /** From 1. */
  questionIndexInGroup?: number;
  groupTotalNumberOfQuestions?: number;
}

/** A scored attempt. */
export interface AssessmentResult {
  /** Per cent, like the next one. */
  score: number;
  passingScore: number;
  correctcount: number;
  totalcount: number;
  /** "UNREVIEWED" while a manager has yet to decide, and "REJECTED" when they have said no. */
  reviewstatus?: string;
  timeSpent: string;
  answers: { elementid: number; correct: boolean }[];
  resultid: number;
  assessment: {
    itemid: number;
    elements: Pick<
      AssessmentElement,
      'elementid' | 'position' | 'contenttype' | 'title' | 'evaluate'
    >[];
  };
}
