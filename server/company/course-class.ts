import type { Wording } from '../core/texts.ts';
import type { LanguageCode } from './languages.ts';
import type { Place } from './places.ts';

/** One run of a classroom course. */
export interface CourseClass {
  id: number;
  seats: number;
  waitingPlaces: number;
  sessions: Session[];
  /** Nobody can register any more. */
  closed?: true;
  /** People may register their colleagues, too. */
  forColleagues?: true;
  /** People ask for a grant when they register, and somebody has to agree to it. */
  grant?: true;
  /** The paths of the files for everybody in the class. */
  materials?: string[];
}

export interface Session {
  id: number;
  title: Wording;
  /** Without one, it takes place online. */
  place?: Place;
  room?: string;
  /** At the end's time it's over on each day. */
  start: Date;
  end: Date;
  /** The people's ids. */
  teachers: number[];
  /** English, unless it says otherwise. */
  language?: LanguageCode;
  /** What everybody is asked who registers. */
  questions?: SessionQuestion[];
  /** The paths of the files that tell how it goes. */
  programmes?: string[];
}

/** With choices, people pick one of them or several; without, they write. */
export interface SessionQuestion {
  id: number;
  title: Wording;
  mandatory?: true;
  choices?: Wording[];
  severalChoices?: true;
}

/** The days on which it takes place. */
export function daysOf({ start, end }: Session): Date[] {
  const days = [];
  for (const day = new Date(start); day < end; day.setDate(day.getDate() + 1)) {
    days.push(new Date(day));
  }
  return days;
}

export const isOver = ({ sessions }: CourseClass): boolean =>
  sessions.every(({ end }) => end.getTime() < Date.now());
