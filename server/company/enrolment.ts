import type { ActivityStatus } from '../../src/app/activities/data/activity.ts';
import type { ActivityKey } from './activity.ts';
import { daysFromToday } from './days.ts';

/** One person's go at one activity, and what came of it. */
export interface Enrolment extends Standing {
  /** The app calls it the instance id. */
  id: number;
  /** The person's id. */
  person: number;
  activity: ActivityKey;
  startDate?: Date;
  deadline?: Date;
  minutesSpent: number;
  /** Of tests and other parts that give points, the oldest first. */
  results: { title: string; percent: number; date: Date }[];
  /** The ids of the class and the sessions for which this person is registered. */
  class?: number;
  sessions: number[];
  /** The catalogue entry from which this person has taken it. */
  takenFrom?: ActivityKey;
}

/** How far somebody has come with an activity, or with a part of it. */
export interface Standing {
  status: ActivityStatus;
  /** Per cent. */
  progress: number;
  passedDate?: Date;
}

/** What the company's history says of an enrolment; the rest is as with a fresh one. */
export type PastEnrolment = Pick<Enrolment, 'person' | 'activity'> & Partial<Omit<Enrolment, 'id'>>;

/** Days count from today: -7 was a week ago. */
export const passed = (
  person: number,
  activity: ActivityKey,
  day: number,
  more: Partial<PastEnrolment> = {},
): PastEnrolment => ({
  person,
  activity,
  status: 'PASSED',
  progress: 100,
  startDate: daysFromToday(day, '10:00'),
  passedDate: daysFromToday(day, '11:00'),
  minutesSpent: 4,
  ...more,
});

export const begun = (
  person: number,
  activity: ActivityKey,
  day: number,
  progress: number,
  more: Partial<PastEnrolment> = {},
): PastEnrolment => ({
  person,
  activity,
  status: 'IN_PROGRESS',
  progress,
  startDate: daysFromToday(day, '10:00'),
  minutesSpent: 2,
  ...more,
});
