import type { PastEnrolment } from '../enrolment.ts';

/** Only who has which plan: how far they are follows from what it consists of. */
export const educationPlanHistory: PastEnrolment[] = [101, 102, 104].map((person) => ({
  person,
  activity: { type: 'EDUCATIONPLAN', classid: 2001 },
}));
