import type { ActivityKey } from '../activity.ts';
import { daysFromToday } from '../days.ts';
import { begun, passed, type PastEnrolment } from '../enrolment.ts';

const WELCOME: ActivityKey = { type: 'SEQUENCER', classid: 1001 };
const FIRE_SAFETY: ActivityKey = { type: 'SEQUENCER', classid: 1002 };
const TILL: ActivityKey = { type: 'SEQUENCER', classid: 1003 };

export const courseHistory: PastEnrolment[] = [
  ...[101, 102, 103, 107, 108, 113, 119, 120, 122].map((person) => passed(person, WELCOME, -200)),
  { person: 104, activity: WELCOME, deadline: daysFromToday(14) },

  begun(101, FIRE_SAFETY, -3, 40),
  passed(102, FIRE_SAFETY, -340),
  passed(119, FIRE_SAFETY, -400),
  passed(120, FIRE_SAFETY, -30, {
    results: [{ title: 'Fire safety', percent: 90, date: daysFromToday(-30, '10:45') }],
  }),

  { person: 101, activity: TILL },
  begun(102, TILL, -10, 75),
];
