import { findActivity } from './activities.ts';
import type { ActivityKey, CompanyActivity } from './activity.ts';
import type { Enrolment, PastEnrolment, Standing } from './enrolment.ts';
import { classroomHistory } from './history/classroom-courses.ts';
import { courseHistory } from './history/courses.ts';
import { educationPlanHistory } from './history/education-plans.ts';
import { learningSpaceHistory } from './history/learning-spaces.ts';
import { otherHistory } from './history/others.ts';
import type { Person } from './person.ts';

/** What everybody has to do and has done. All figures on all screens come from here. */
export const enrolments: Enrolment[] = [];
let latestId = 50_000;

/** Gives somebody an activity. */
export function enrol(enrolment: PastEnrolment): Enrolment {
  latestId += 1;
  const added: Enrolment = {
    id: latestId,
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
[
  ...courseHistory,
  ...educationPlanHistory,
  ...classroomHistory,
  ...learningSpaceHistory,
  ...otherHistory,
].forEach(enrol);

export const leave = (enrolment: Enrolment): void => {
  enrolments.splice(enrolments.indexOf(enrolment), 1);
};

const isSame = (one: ActivityKey, other: ActivityKey): boolean =>
  one.type === other.type && one.classid === other.classid;

export const enrolmentsOf = (person: Person): Enrolment[] =>
  enrolments.filter((enrolment) => enrolment.person === person.id);

/** This person's latest go at each of their activities. */
export function latestEnrolmentsOf(person: Person): Enrolment[] {
  const latest = new Map<string, Enrolment>();
  for (const enrolment of enrolmentsOf(person)) {
    latest.set(`${enrolment.activity.type} ${enrolment.activity.classid}`, enrolment);
  }
  return [...latest.values()];
}

/** This person's latest go at the activity. */
export const enrolmentOf = (person: Person, key: ActivityKey): Enrolment | undefined =>
  enrolments.findLast((one) => one.person === person.id && isSame(one.activity, key));

/** Somebody has worked on it. With 100 per cent, they have passed. */
export function advance(enrolment: Enrolment, progress: number): void {
  enrolment.startDate ??= new Date();
  // Whoever works on it again after it has expired has passed it anew.
  const isValid = !hasExpired(findActivity(enrolment.activity)!, enrolment);
  if (enrolment.status === 'PASSED' && isValid) return;
  enrolment.progress = Math.min(Math.max(progress, 0), 100);
  const hasPassed = enrolment.progress === 100;
  enrolment.status = hasPassed ? 'PASSED' : 'IN_PROGRESS';
  enrolment.passedDate = hasPassed ? new Date() : undefined;
}

/** How far somebody is: with what has steps, as far as with all that it consists of. */
export function standingOf(person: Person, key: ActivityKey): Standing {
  const activity = findActivity(key);
  const contents = activity && contentsOf(activity);
  const standing = contents?.length
    ? together(contents.map((one) => standingOf(person, one)))
    : (enrolmentOf(person, key) ?? { status: 'NOT_STARTED', progress: 0 });
  return activity && hasExpired(activity, standing)
    ? { status: 'NOT_STARTED', progress: 0, passedDate: standing.passedDate }
    : standing;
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

/** What an education plan or a learning space consists of. */
const contentsOf = ({ steps = [] }: CompanyActivity): ActivityKey[] =>
  steps.flatMap(({ activities }) => activities);

/** When a passed activity has to be passed again, if ever. */
export const expiryOf = (
  { validDays }: CompanyActivity,
  { passedDate }: Standing,
): Date | undefined =>
  validDays && passedDate
    ? new Date(passedDate.getTime() + validDays * 24 * 60 * 60 * 1000)
    : undefined;

const hasExpired = (activity: CompanyActivity, standing: Standing): boolean =>
  Number(expiryOf(activity, standing) ?? Infinity) < Date.now();

/** When somebody has last passed it, also when they have begun anew since then. */
export function lastPassed(person: Person, activity: CompanyActivity): Date | undefined {
  const contents = contentsOf(activity);
  if (contents.length === 0) {
    return enrolments.findLast(
      (one) => one.person === person.id && one.passedDate && isSame(one.activity, activity),
    )?.passedDate;
  }
  const days = contents.map((key) => Number(lastPassed(person, findActivity(key)!)));
  return days.every(Boolean) ? new Date(Math.max(...days)) : undefined;
}

/** Lets somebody begin anew, with an education plan in all that it consists of. */
export function renew(enrolment: Enrolment): Enrolment {
  const { person, activity, takenFrom } = enrolment;
  for (const key of contentsOf(findActivity(activity)!)) enrol({ person, activity: key });
  return enrol({ person, activity, takenFrom });
}
