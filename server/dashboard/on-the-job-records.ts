/*
 * Turns courses, registrations and files of the company into the plain records that the on-the-job
 * widget receives. courseRecord and registrationRecord both build on courseSummary, so a course
 * reads the same in either, in the language of the person who asks. mayApprove has two uses: it
 * fills canApprove here, and the routes call it before they change a registration.
 */
import type {
  OnTheJobCourse,
  OnTheJobCourseSummary,
  OnTheJobRegistration,
  OnTheJobResource,
} from '../../src/app/widgets/on-the-job/on-the-job.ts';
import { type CompanyFile, fileAt } from '../company/files.ts';
import type { JobCourse } from '../company/job-courses.ts';
import type { JobFile, JobRegistration } from '../company/job-registrations.ts';
import { personWithId } from '../company/people.ts';
import { nameOf, type Person } from '../company/person.ts';
import { inLanguage } from '../core/texts.ts';

/**
 * A course without a trainer may be approved by whichever manager asks, one with a trainer only by
 * the person with that id.
 */
export const mayApprove = (manager: Person, { trainer }: JobCourse): boolean =>
  trainer === undefined || trainer === manager.id;

export function courseRecord(
  course: JobCourse,
  manager: Person,
  registrationcount: number,
): OnTheJobCourse {
  return {
    ...courseSummary(course, manager),
    registrationcount,
    resources: course.materials.map(({ id, title, path, place }) => {
      // When no file is found, the link falls back to the material's place and then to an empty
      // text, while filesize stays undefined.
      const file = fileAt(path ?? '');
      return {
        id,
        title: inLanguage(title, manager.language),
        link: file?.name ?? place ?? '',
        filesize: file && sizeOf(file),
        vfsResource: file !== undefined,
      };
    }),
  };
}

const courseSummary = (
  { id, title, code, description, needsTwo }: JobCourse,
  { language }: Person,
): OnTheJobCourseSummary => ({
  id,
  title: inLanguage(title, language),
  code,
  description: inLanguage(description, language),
  multipleApproval: needsTwo === true,
});

export function registrationRecord(
  registration: JobRegistration,
  reader: Person,
): OnTheJobRegistration {
  // A person who is no longer found leaves empty names, but userid still carries the id from the
  // registration.
  const person = personWithId(registration.person);
  return {
    id: registration.id,
    userid: registration.person,
    username: person?.username ?? '',
    user: nameWithId(registration.person),
    course: courseSummary(registration.course, reader),
    trainerName: nameWithId(registration.manager),
    date: registration.date.getTime(),
    status: registration.status,
    comment: registration.comment,
    resources: registration.files.map(fileRecord),
    canApprove: mayApprove(reader, registration.course),
    userHasApproved: registration.approvedBy.includes(reader.id),
  };
}

export const fileRecord = ({ id, file, person }: JobFile): OnTheJobResource => ({
  id,
  filename: file.name,
  path: file.path,
  filesize: sizeOf(file),
  link: file.name,
  firstnameLastname: nameWithId(person),
  active: true,
});

/**
 * Rounds up, so 1 byte shows as 1 kB and 1001 bytes as 2 kB; an empty file shows 0 kB.
 */
const sizeOf = ({ bytes }: CompanyFile): string => `${Math.ceil(bytes.length / 1000)} kB`;

/** Whoever has left the company has no name any more. */
function nameWithId(id: number): string {
  const person = personWithId(id);
  return person ? nameOf(person) : '';
}
