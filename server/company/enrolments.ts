import { findActivity } from './activities.ts';
import type { ActivityKey, CompanyActivity } from './activity.ts';
import type { Enrolment, PastEnrolment, Standing } from './enrolment.ts';
import { classroomHistory } from './history/classroom-courses.ts';
import { courseHistory } from './history/courses.ts';
import { educationPlanHistory } from './history/education-plans.ts';
import type { Person } from './person.ts';

/** What everybody has to do and has done. All figures on all screens come from here. */
export const enrolments: Enrolment[] = [];

/** Gives somebody an activity. */
export function enrol(enrolment: PastEnrolment): Enrolment {
  const added: Enrolment = {
    id: 50_001 + enrolments.length,
    status: 'NOT_STARTED',
    progress: 0,
    minutesSpent: 0,
    results: [],
    sessions: [],
    ...enrolment,
  };
  enrolments.push(added);
  return added;
}
[...courseHistory, ...educationPlanHistory, ...classroomHistory].forEach(enrol);

export const enrolmentsOf = (person: Person): Enrolment[] =>
  enrolments.filter((enrolment) => enrolment.person === person.id);

/** This person's latest go at the activity. */
export const enrolmentOf = (
  person: Person,
  { type, classid }: ActivityKey,
): Enrolment | undefined =>
  enrolmentsOf(person).findLast(
    ({ activity }) => activity.type === type && activity.classid === classid,
  );

/** Somebody has worked on it. With 100 per cent, they have passed. */
export function advance(enrolment: Enrolment, progress: number): void {
  enrolment.startDate ??= new Date();
  if (enrolment.status === 'PASSED') return;
  enrolment.progress = Math.max(enrolment.progress, Math.min(progress, 100));
  enrolment.status = 'IN_PROGRESS';
  if (enrolment.progress === 100) {
    Object.assign(enrolment, {
      status: 'PASSED',
      passedDate: new Date(),
    } satisfies Partial<Enrolment>);
  }
}

/** How far somebody is: with an education plan, as far as with all that it consists of. */
export function standingOf(person: Person, key: ActivityKey): Standing {
  const steps = findActivity(key)?.steps;
  return steps
    ? together(steps.flatMap(({ activities }) => activities.map((one) => standingOf(person, one))))
    : (enrolmentOf(person, key) ?? { status: 'NOT_STARTED', progress: 0 });
}

export function together(parts: Standing[]): Standing {
  const progress = parts.reduce((sum, part) => sum + part.progress, 0) / Math.max(parts.length, 1);
  if (parts.length > 0 && parts.every(({ status }) => status === 'PASSED')) {
    const days = parts.map(({ passedDate }) => Number(passedDate ?? 0));
    return { status: 'PASSED', progress: 100, passedDate: new Date(Math.max(...days)) };
  }
  const isBegun = parts.some(({ status }) => status !== 'NOT_STARTED');
  return { status: isBegun ? 'IN_PROGRESS' : 'NOT_STARTED', progress: Math.round(progress) };
}

/** When a passed activity has to be passed again, if ever. */
export const expiryOf = (
  { validDays }: CompanyActivity,
  { passedDate }: Standing,
): Date | undefined =>
  validDays && passedDate
    ? new Date(passedDate.getTime() + validDays * 24 * 60 * 60 * 1000)
    : undefined;
