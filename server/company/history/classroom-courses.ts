import type { PastEnrolment } from '../enrolment.ts';

export const classroomHistory: PastEnrolment[] = [102, 120, 121].map((person) => ({
  person,
  activity: { type: 'ZORUZAZOZIRUDAV_COURSE', classid: 3001 },
  status: 'PLANNED',
  class: 3101,
  sessions: [3201],
}));
