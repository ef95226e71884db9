import type { ContentTypes, Sequence } from '../../src/app/course/sequencer/sequence.ts';
import type { LanguageCode } from '../company/languages.ts';
import type { Wording } from '../core/texts.ts';

/** An e-learning course's structure. What its items show stands with the routes of their kind. */
export interface Course {
  /** That of the activity. */
  classid: number;
  title: Wording;
  items: CourseItem[];
  /** Where the learner has a choice. All other courses speak the learner's own language. */
  languages?: LanguageCode[];
  /** Where it differs from other courses. */
  settings?: Partial<Sequence>;
}

export interface CourseItem {
  id: number;
  title: Wording;
  type: ContentTypes;
  /** What a plain page teaches, sentence by sentence. They may be HTML. */
  text?: Wording[];
  /** A chapter's items. */
  items?: CourseItem[];
  hidden?: true;
  /** The ids of the items that have to be passed first. */
  requires?: number[];
  /** The path of what plays in a frame, below the platform's address. */
  runtimeurl?: string;
}

/** The items that can be played. */
export const playableItems = ({ items }: Pick<Course, 'items'>): CourseItem[] =>
  items.flatMap((item) => (item.items ? playableItems({ items: item.items }) : item));
