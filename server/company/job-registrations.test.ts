/*
 * Checks that a pass noted on the job also passes the waiting enrolment, and that a course with
 * `needsTwo` is completed by two different managers. It works on the shared enrolments and changes
 * them.
 */
import { expect, it } from 'vitest';
import { enrolments } from './enrolments.ts';
import { jobCourses } from './job-courses.ts';
import { hasCompleted, noteOnTheJob, registerOnTheJob } from './job-registrations.ts';

const passed = { status: 'PASSED', date: new Date(), comment: '' } as const;
const [MANAGER, OTHER_MANAGER] = [103, 113];

it('passes what awaits a check on the job, once enough people agree', () => {
  const round = jobCourses.find(({ completes }) => completes)!;
  const waiting = enrolments.find(
    ({ activity, status }) =>
      activity.classid === round.completes!.classid && status === 'IN_PROGRESS',
  )!;
  registerOnTheJob(waiting.person, round, MANAGER, passed);
  expect(waiting.status).toBe('PASSED');

  const till = jobCourses.find(({ needsTwo }) => needsTwo)!;
  const registration = registerOnTheJob(waiting.person, till, MANAGER, passed);
  // The same manager again: their id is taken out before it is added, so `approvedBy` stays at
  // [103] and one approval is still lacking.
  noteOnTheJob(registration, MANAGER, passed);
  expect(hasCompleted(registration)).toBe(false);
  noteOnTheJob(registration, OTHER_MANAGER, passed);
  expect(hasCompleted(registration)).toBe(true);
});
