/*
 * Builds the enrolments in online courses as one flat array, mostly grouped by course, with person
 * 127 and the pair 101 and 102 getting blocks of their own near the end. The keys declared first
 * are shared by these entries. `passed` and `begun` make the entries that need a day, while a bare
 * object merely ties a person to an activity, perhaps with a deadline. Days are relative to today,
 * so the picture stays the same whenever the program starts.
 */
import { manyCourses } from '../activities/many-courses.ts';
import type { ActivityKey } from '../activity.ts';
import { daysFromToday } from '../days.ts';
import { begun, passed, type PastEnrolment } from '../enrolment.ts';
import { quizPoints } from '../quiz-points.ts';

const course = (classid: number): ActivityKey => ({ type: 'SEQUENCER', classid });
const WELCOME = course(1001);
const FIRE_SAFETY = course(1002);
const TILL = course(1003);
const LIFTING = course(1004);
const PERSONAL_DATA = course(1005);
/**
 * Job course 801 names this same key in `completes`. If the two drift apart, a check on the job no
 * longer finds these enrolments.
 */
const KEYHOLDERS = course(1006);
const SPEAKING = course(1007);
const ROSTER = course(1008);
const RUNNING_SHOES = course(1009);
const COMPLAINTS = course(1010);
const WINTER = course(1011);
const LACES = course(1012);
const FEET = course(1013);
const LEATHER = course(1014);
const QUIZ = course(1020);

/**
 * Wrapped in `results` so that it can be passed to `passed` as it is, or spread beside a status.
 * The day is given twice, to the enrolment and here, and the two have to match.
 */
const test = (day: number, percent: number) => ({
  results: [{ title: 'Running shoes: the test', percent, date: daysFromToday(day, '10:10') }],
});

/**
 * Of `manyCourses`, every third is passed, starting with the first: indexes 0, 3 and 6 give a
 * remainder of 0, while 1 and 2 are left as bare enrolments.
 */
export const courseHistory: PastEnrolment[] = [
  ...[101, 102, 103, 107, 108, 113, 119, 120, 121, 122].map((person) =>
    passed(person, WELCOME, -200),
  ),
  { person: 104, activity: WELCOME, deadline: daysFromToday(14) },

  begun(101, FIRE_SAFETY, -3, 40, { deadline: daysFromToday(11) }),
  passed(102, FIRE_SAFETY, -340),
  begun(107, FIRE_SAFETY, -1, 20),
  begun(108, FIRE_SAFETY, -1, 20),
  passed(119, FIRE_SAFETY, -400),
  passed(120, FIRE_SAFETY, -30, {
    results: [{ title: 'Fire safety', percent: 90, date: daysFromToday(-30, '10:45') }],
  }),

  { person: 101, activity: TILL, deadline: daysFromToday(30) },
  begun(102, TILL, -10, 75),
  passed(119, TILL, -180),
  begun(120, TILL, -12, 50),

  passed(101, LIFTING, -372),
  passed(102, LIFTING, -380),
  passed(119, LIFTING, -20),

  ...[101, 102, 103, 107, 108, 119, 120, 121].map((person) => ({
    person,
    activity: PERSONAL_DATA,
    deadline: daysFromToday(21),
  })),
  ...[101, 102].map((person) => ({ person, activity: KEYHOLDERS })),
  begun(119, KEYHOLDERS, -8, 60, { status: 'FAILED' }),
  begun(120, KEYHOLDERS, -2, 90),
  ...[101, 102].map((person) =>
    begun(person, SPEAKING, -6, 10, { takenFrom: { type: 'CATALOGUE', classid: 6001 } }),
  ),
  ...[101, 102, 103, 113, 114, 115].map((person) => ({
    person,
    activity: ROSTER,
    takenFrom: { type: 'CATALOGUE' as const, classid: 6006 },
  })),

  begun(101, RUNNING_SHOES, -15, 60, { status: 'FAILED', ...test(-15, 60) }),
  begun(102, RUNNING_SHOES, -15, 70, { status: 'FAILED', ...test(-15, 70) }),
  passed(119, RUNNING_SHOES, -14, test(-14, 100)),

  ...quizPoints.map(([person, feet]) =>
    feet ? begun(person, QUIZ, -9, 50) : { person, activity: QUIZ },
  ),

  passed(127, WELCOME, -90),
  begun(127, FIRE_SAFETY, -4, 60),
  { person: 127, activity: TILL, deadline: daysFromToday(10) },
  { person: 127, activity: LEATHER },

  ...[101, 102].flatMap((person) => [
    { person, activity: COMPLAINTS },
    passed(person, WINTER, -290),
    passed(person, FEET, -352),
    passed(person, LEATHER, -345),
    { person, activity: LACES },
    ...manyCourses.map(({ type, classid }, index) =>
      index % 3 ? { person, activity: { type, classid } } : passed(person, { type, classid }, -9),
    ),
  ]),
];
