import type {
  AssessmentContentType,
  AssessmentQuestionType,
} from '../../../src/app/assessment/run/assessment-data.ts';
import type { AssessmentHotspotChoice } from '../../../src/app/assessment/run/element-data.ts';
import type { PagePlaybackData } from '../../../src/app/player/page-data/page-data.ts';
import type { Wording } from '../../core/texts.ts';
import type { Say } from '../pages.ts';

interface ElementBase {
  id: number;
  title: Wording;
  /** Texts in HTML. */
  pretext?: Wording;
  text: Wording;
  posttext?: Wording;
  group?: Wording;
  /** Whether it counts for the score. */
  evaluate: boolean;
  /** What the server says to a right and to a wrong answer, where the assessment comments on them. */
  feedback?: { right: Wording; wrong: Wording };
  /** Where an answer is scored by what it says. */
  isRight?: (answer: string) => boolean;
  page: (say: Say) => PagePlaybackData;
}

export interface Question extends ElementBase {
  contenttype: typeof AssessmentContentType.TYPE_QUESTION;
  choicetype: AssessmentQuestionType;
  /** Where a text is asked for, these are the accepted ones. */
  choices: Choice[];
}

export interface Choice {
  id: number;
  title: Wording;
  isRight?: true;
  /** The layer of the page that stands for it. */
  layer?: number;
}

export interface PlainElement extends ElementBase {
  contenttype: typeof AssessmentContentType.TYPE_COMMENT | typeof AssessmentContentType.TYPE_STATUS;
}

export interface HotspotElement extends ElementBase {
  contenttype: typeof AssessmentContentType.TYPE_HOTSPOT;
  choices: (Omit<AssessmentHotspotChoice, 'title'> & { title: Wording })[];
}

export interface DragndropElement extends ElementBase {
  contenttype: typeof AssessmentContentType.TYPE_DRAGNDROP;
  /** Layers of the page, as are the things that are dragged onto them. */
  targets: { id: number; label: Wording }[];
  things: { id: number; label: Wording; target: number }[];
}

export type Element = Question | PlainElement | HotspotElement | DragndropElement;
