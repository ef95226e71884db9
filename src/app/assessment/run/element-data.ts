import type {
  AssessmentContentType,
  AssessmentHorizontalAlignment,
  AssessmentQuestionType,
  AssessmentVerticalAlignment,
} from './assessment-data.ts';

/** Texts around an element, in HTML. */
export interface ElementTexts {
  pretext: string;
  text: string;
  posttext: string;
}

export interface AssessmentQuestion extends ElementTexts {
  questionid: number;
  choicetype: AssessmentQuestionType;
  choices: AssessmentQuestionChoice[];
}

export interface AssessmentQuestionChoice {
  choiceid: number;
  /** HTML. */
  title: string;
  /** The layer of the page that stands for the choice, or -1. */
  layerid: number;
}

/** A saved answer: a choice, or a text. */
export interface AssessmentChoiceAnswer {
  choiceid?: number;
  text?: string;
}

export type AssessmentComment = ElementTexts;

export interface AssessmentCommentAnswer {
  /** Encoded as a part of an address. */
  answer: string;
}

export interface AssessmentStatusOverview extends ElementTexts {
  answers: AssessmentStatusEntry[];
}

export interface AssessmentStatusEntry {
  elementid: number;
  contenttype: AssessmentContentType;
  title: string;
  evaluate: boolean;
  didanswer: boolean;
  correct: boolean;
}

/** An exercise that is answered by setting pins on the page. All places are in pixels of the stage. */
export interface AssessmentHotspot {
  hotspotid: number;
  title: string;
  choices: AssessmentHotspotChoice[];
  onlyAllowPinsInHotspots: boolean;
  /** 0 for any number. */
  maxPinsAllowed: number;
  horizontalPointerPosition: AssessmentHorizontalAlignment;
  verticalPointerPosition: AssessmentVerticalAlignment;
}

export interface AssessmentHotspotChoice {
  choiceid: number;
  layerId: number;
  title: string;
  x: number;
  y: number;
  width: number;
  height: number;
  correct: boolean;
}

export interface AssessmentHotspotPinAnswer {
  x: number;
  y: number;
  /** The area that the pin hit, or -1. */
  choiceid: number;
  correct: boolean;
}

/** An exercise in which layers are dragged onto others. */
export interface AssessmentDragndrop {
  title: string;
  description: string;
  usedChoicesVisible: boolean;
  /** With false, every target takes every object. */
  returnChoiceIfWrongAnswer: boolean;
  /** How many objects a target holds; empty for any number. */
  choiceCountPerAnswer: number | '';
  dragDropChoices: AssessmentDragndropChoice[];
}

export interface AssessmentDragndropChoice {
  sourceLayerId: number | '';
  targetLayerId: number | '';
}

/** The objects that were dropped on one target. */
export interface AssessmentDragndropChoiceAnswer {
  bucketid: number;
  choiceids: number[];
}

/** What the server says to an answer, where the assessment comments on them. */
export interface AssessmentFeedback {
  title: string;
  text?: string;
  imagefile?: string;
  soundfile?: string;
}

/** What the server has for an element, by its kind. */
export type ElementData =
  | AssessmentQuestion
  | AssessmentComment
  | AssessmentStatusOverview
  | AssessmentHotspot
  | AssessmentDragndrop;
