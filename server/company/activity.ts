import type {
  ActivityListener,
  ActivityType,
  VisibilityType,
} from '../../src/app/activities/data/activity.ts';
import type { Wording } from '../core/texts.ts';
import type { CourseClass } from './course-class.ts';
import type { LanguageCode } from './languages.ts';

/** Something to learn, the same for everybody. What people have done with it is in `enrolments.ts`. */
export interface CompanyActivity {
  type: ActivityType;
  classid: number;
  title: Wording;
  /** Like the description, it may be HTML. */
  teaser?: Wording;
  description?: Wording;
  /** The name of a drawing in `pictures/`. */
  picture?: string;
  code?: string;
  minutes?: number;
  mandatory?: boolean;
  /** Whoever passes gets a diploma. */
  diploma?: boolean;
  /** After so many days, one has to pass again. */
  validDays?: number;
  creditPoints?: number;
  /** Nobody can take it after this day. */
  availableUntil?: Date;
  /** What has to be passed first. */
  requires?: ActivityKey[];
  /** Of `tags.ts`. */
  tags?: number[];
  /** The languages in which it can be taken, where there is a choice. */
  languages?: LanguageCode[];
  visibilityType?: VisibilityType;
  /** In front end 1, a press on it starts it without showing its page first. */
  startsAtOnce?: true;
  /** What people are asked once they have passed. */
  surveys?: ActivityKey[];
  /** An education plan's steps. */
  steps?: PlanStep[];
  /** A classroom course's classes, which may be over. */
  classes?: CourseClass[];
  /** What else there is to know of a classroom course; the contents may be HTML. */
  facts?: { title: Wording; content: Wording }[];
  /** The paths of the files for everybody who takes a classroom course. */
  materials?: string[];
  /** What a catalogue entry brings. */
  brings?: ActivityKey;
  /** Who has to agree before somebody gets what a catalogue entry brings. Mostly nobody. */
  approval?: 'MANAGER' | 'ADMINISTRATOR';
  /** The catalogue shows it without an entry that brings it. */
  inCatalogue?: true;
  file?: SharedFile;
  /** An outside provider's content in each of its languages, the original first. */
  contents?: ProviderContent[];
}

/** What names an activity everywhere: ids count within a kind only. */
export type ActivityKey = ActivityListener;

export interface PlanStep {
  title: Wording;
  teaser?: Wording;
  activities: ActivityKey[];
  /** Six hexadecimal digits, as is the text's. */
  backgroundColor?: string;
  textColor?: string;
}

/** A file that the company shares. It stands below "/vfs", or elsewhere. */
export interface SharedFile {
  path?: string;
  url?: string;
  /** People have to agree before they get it. */
  acknowledge?: true;
  /** The id of a folder in `folders.ts`. Without one, it's among the company's documents. */
  folder?: number;
  /** Of `fileTags` in `folders.ts`. */
  tags?: number[];
  /** Who has put it there. */
  shared?: { person: number; date: Date };
}

export interface ProviderContent {
  /** Its id at the provider. */
  uuid: string;
  language: string;
  title: string;
}
