import type { CourseField, CourseSession } from '../browsing/classroom-course.ts';

/** A classroom course that the user has booked, or one class of it. */
export interface Booking {
  type: string;
  classid: number;
  instanceid: number;
}

export interface ClassroomCourse {
  classid: number;
  fields: CourseField[];
}

/** A part of the booked class, with the user's place in it. */
export interface ClassroomModule {
  shortTitle: string;
  teaser: string;
  description: string;
  fields: CourseField[];
  session: ClassroomSession;
}

export interface ClassroomSession extends CourseSession {
  /** By which the user gives the place back. */
  registrationId: number;
  /** How the user stands with it. */
  statusText: string;
  room: string;
  teachers: string[];
  weekNumber: number;
  deregisterEnabled: boolean;
  deregistrationDeadline: number | string;
  cancelled: boolean;
  /** Empty texts when there is none. */
  webConferenceClassId: number | string;
  meetingUrl: string;
  diploma: boolean;
  courseProgrammes?: CourseProgramme[];
  courseMaterials?: CourseMaterial[];
}

export interface CourseProgramme {
  id: number;
  filename: string;
}

export interface CourseMaterial {
  id: number;
  fileId: number;
  title: string;
  filename: string;
  /** Ids are counted for each of them apart. */
  origin: 'COURSE' | 'COURSECLASS';
  courseId: number;
}

export interface ClassroomSurvey {
  title: string;
  type: string;
  classid: number;
}
