import type { PastEnrolment } from '../enrolment.ts';

/** Only who has which plan: how far they are follows from what it consists of. */
export const educationPlanHistory: PastEnrolment[] = [
  ...[101, 102, 104, 119, 120, 121].map((person) => plan(person, 2001)),
  ...[101, 102].map((person) => plan(person, 2002)),
];

function plan(person: number, classid: number): PastEnrolment {
  return { person, activity: { type: 'EDUCATIONPLAN', classid } };
}
