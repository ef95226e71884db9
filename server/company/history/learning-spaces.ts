/*
 * Enrols the members of each space whose role is LEARNER in that space, so a change to the members
 * in `spaces` changes these entries too. Written by hand after them are the courses that some
 * people have passed, begun or still have before them.
 */
import type { ActivityKey } from '../activity.ts';
import { begun, passed, type PastEnrolment } from '../enrolment.ts';
import { spaces } from '../spaces.ts';

/**
 * Gives the same type and classid as the keys in courses.ts, so 1011 here is WINTER there.
 */
const course = (classid: number): ActivityKey => ({ type: 'SEQUENCER', classid });

/** Who learns in which space, and what they have passed there lately. */
export const learningSpaceHistory: PastEnrolment[] = [
  ...spaces.flatMap(({ classid, members }) =>
    members
      .filter(({ role }) => role === 'LEARNER')
      .map(({ person }) => ({ person, activity: { type: 'LEARNINGSPACE' as const, classid } })),
  ),
  passed(107, course(1011), -11),
  passed(119, course(1011), -18),
  passed(119, course(1013), -16),
  passed(119, course(1014), -8),
  passed(119, course(1012), -9),
  passed(120, course(1011), -15),
  begun(120, course(1013), -3, 40),
  passed(121, course(1011), -17),
  passed(121, course(1013), -12),
  passed(121, course(1014), -2),
  ...[1010, 1012, 1009].map((classid) => ({ person: 107, activity: course(classid) })),

  passed(122, course(1002), -4),
  passed(123, course(1001), -6),
  begun(123, course(1002), -2, 70),
];
