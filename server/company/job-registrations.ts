import type { OnTheJobStatus } from '../../src/app/widgets/on-the-job/on-the-job.ts';
import { daysFromToday } from './days.ts';
import type { Enrolment } from './enrolment.ts';
import { advance, enrolments } from './enrolments.ts';
import type { CompanyFile } from './files.ts';
import { type JobCourse, jobCourses } from './job-courses.ts';

/** How somebody does in a course on the job, as their manager has noted it. */
export interface JobRegistration extends JobNote {
  id: number;
  /** The person's id, as are those of the manager and of whoever has agreed that they have passed. */
  person: number;
  course: JobCourse;
  manager: number;
  approvedBy: number[];
  files: JobFile[];
}

export interface JobNote {
  date: Date;
  status: OnTheJobStatus;
  /** HTML. */
  comment: string;
}

export interface JobFile {
  id: number;
  file: CompanyFile;
  /** The id of whoever has added it. */
  person: number;
}

export const jobRegistrations: JobRegistration[] = [];
let latestId = 0;

export function registerOnTheJob(
  person: number,
  course: JobCourse,
  manager: number,
  note: JobNote,
): JobRegistration {
  latestId += 1;
  const added = { id: latestId, person, course, manager, approvedBy: [], files: [], ...note };
  jobRegistrations.push(added);
  noteOnTheJob(added, manager, note);
  return added;
}

/** Notes how somebody does now. What ends with the course is passed with it, or failed. */
export function noteOnTheJob(registration: JobRegistration, manager: number, note: JobNote): void {
  Object.assign(registration, note);
  const others = registration.approvedBy.filter((id) => id !== manager);
  registration.approvedBy = note.status === 'PASSED' ? [...others, manager] : [];
  const enrolment = awaitingCheck(registration);
  if (!enrolment) return;
  if (hasCompleted(registration)) advance(enrolment, 100);
  else enrolment.status = note.status === 'FAILED' ? 'FAILED' : 'IN_PROGRESS';
}

export const hasCompleted = ({ status, approvedBy, course }: JobRegistration): boolean =>
  status === 'PASSED' && approvedBy.length >= (course.needsTwo ? 2 : 1);

let latestFileId = 0;

export function attachFile({ files }: JobRegistration, file: CompanyFile, person: number): void {
  latestFileId += 1;
  files.push({ id: latestFileId, file, person });
}

/** Whoever hasn't begun has nothing to be checked, and whoever has passed has been. */
const awaitingCheck = ({ person, course: { completes } }: JobRegistration): Enrolment | undefined =>
  enrolments.findLast(
    (one) =>
      one.person === person &&
      one.activity.type === completes?.type &&
      one.activity.classid === completes.classid &&
      (one.status === 'IN_PROGRESS' || one.status === 'FAILED'),
  );

const MANAGER = 103;
const SHOP_MANAGER = 113;
const HEAD_OF_LOGISTICS = 116;
const [ROUND, LEATHER, TILL, LORRY] = jobCourses as [JobCourse, JobCourse, JobCourse, JobCourse];
const note = (status: OnTheJobStatus, day: number, comment = ''): JobNote => ({
  status,
  date: daysFromToday(day),
  comment,
});

registerOnTheJob(119, ROUND, MANAGER, note('FAILED', -8, '<p>Forgot the back door. Again.</p>'));
registerOnTheJob(101, LEATHER, MANAGER, note('PASSED', -75));
registerOnTheJob(119, LEATHER, MANAGER, note('PASSED', -40, '<p>She could teach it.</p>'));
registerOnTheJob(121, LEATHER, MANAGER, note('ONGOING', -3));
registerOnTheJob(122, LEATHER, SHOP_MANAGER, note('PASSED', -20));
registerOnTheJob(122, TILL, SHOP_MANAGER, note('PASSED', -5, '<p>Not a penny off.</p>'));
registerOnTheJob(124, LORRY, HEAD_OF_LOGISTICS, note('PASSED', -60));
