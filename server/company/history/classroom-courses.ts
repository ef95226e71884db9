import type { PastEnrolment } from '../enrolment.ts';

const activity = { type: 'ZORUZAZOZIRUDAV_COURSE', classid: 3001 } as const;

export const classroomHistory: PastEnrolment[] = [
  ...[102, 120, 121].map((person) => ({
    person,
    activity,
    status: 'PLANNED' as const,
    class: 3101,
    sessions: [3201],
  })),
  // has to take it, and hasn't chosen a class yet
  { person: 101, activity },
];
