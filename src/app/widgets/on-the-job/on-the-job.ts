/** What people learn at their place of work, while somebody who can do it watches. */
export interface OnTheJobCourse extends OnTheJobCourseSummary {
  /** How many people have completed it. */
  registrationcount: number;
  resources: OnTheJobCourseResource[];
}

export interface OnTheJobCourseSummary {
  id: number;
  title: string;
  code?: string;
  /** HTML. */
  description: string;
  /** One person alone can't say that somebody has passed. */
  multipleApproval?: boolean;
}

export interface OnTheJobCourseResource {
  id: number;
  title: string;
  link: string;
  filesize?: string;
  /** It's a file that can be opened. All else is only named. */
  vfsResource: boolean;
}

export interface OnTheJobUser {
  id: number;
  username: string;
  firstname: string;
  lastname: string;
  email: string;
}

export type OnTheJobStatus = 'ONGOING' | 'PASSED' | 'FAILED';

/** How somebody does in one of the courses, as their manager has noted it. */
export interface OnTheJobRegistration {
  id: number;
  userid: number;
  username: string;
  /** The user's full name. */
  user: string;
  course: OnTheJobCourseSummary;
  /** The manager's name. */
  trainerName: string;
  /** In milliseconds; 0 or less for none. */
  date: number;
  status: OnTheJobStatus;
  /** HTML. */
  comment?: string | null;
  resources: OnTheJobResource[];
  /** The signed-in manager may change it. */
  canApprove: boolean;
  userHasApproved: boolean;
}

/** A file that belongs to a registration. */
export interface OnTheJobResource {
  /** 0 or less as long as the file has only been uploaded, and no registration been saved with it. */
  id: number;
  filename: string;
  path: string;
  filesize?: string;
  link: string;
  /** Who has uploaded it. */
  firstnameLastname: string;
  /** False once it's to be removed. */
  active: boolean;
}

/** What to look for. Days are texts such as "2027-3-5", or empty. */
export interface OnTheJobPeriod {
  startdate: string;
  enddate: string;
  groupid: number;
}

export const isStored = ({ id }: OnTheJobResource): boolean => id > 0;

/** Without what separates the files in the list that goes to the server: a name could hold an order. */
export const attachableName = (name: string): string => name.replace(/[,;]/g, '_');

export const attachment = ({ filename, path }: OnTheJobResource): string =>
  `${attachableName(filename)},${attachableName(path)};`;

/** What has changed: what was stored and stays isn't mentioned. */
export function changeOf(resource: OnTheJobResource): string {
  if (!isStored(resource)) return attachment(resource);
  return resource.active ? '' : `${resource.id},DELETE;`;
}

/** The type of a file, by the end of its name. */
export const fileTypeOf = (link?: string): string => /\.([^.]*)$/.exec(link ?? '')?.[1] ?? '';
