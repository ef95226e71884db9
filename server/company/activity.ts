import type {
  ActivityListener,
  ActivityType,
  VisibilityType,
} from '../../src/app/activities/data/activity.ts';
import type { Wording } from '../core/texts.ts';

/** Something to learn, the same for everybody. What people have done with it is in `enrolments.ts`. */
export interface CompanyActivity {
  type: ActivityType;
  classid: number;
  title: Wording;
  /** Like the description, it may be HTML. */
  teaser?: Wording;
  description?: Wording;
  code?: string;
  minutes?: number;
  mandatory?: boolean;
  /** Whoever passes gets a diploma. */
  diploma?: boolean;
  /** After so many days, one has to pass again. */
  validDays?: number;
  tags?: number[];
  /** The languages in which it can be taken, where there is a choice. */
  languages?: string[];
  visibilityType?: VisibilityType;
  /** An education plan's steps. */
  steps?: { title: Wording; activities: ActivityKey[] }[];
  /** A classroom course's classes. */
  classes?: CourseClass[];
  /** What a catalogue entry brings. */
  brings?: ActivityKey;
}

/** What names an activity everywhere: ids count within a kind only. */
export type ActivityKey = ActivityListener;

export interface CourseClass {
  id: number;
  seats: number;
  waitingPlaces: number;
  sessions: Session[];
}

export interface Session {
  id: number;
  title: Wording;
  place: string;
  start: Date;
  end: Date;
}
