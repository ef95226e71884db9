import type { Activity, CatalogueEntry, PointInTime, TagRow } from '@app/activities/data';

/** A heading of the catalogue, with a row of what there is under it. */
export type CatalogueTag = TagRow;

/** Every tag and what it holds, or only what the user has taken. */
export type CatalogueLayout = 'ALL' | 'MY_REGISTRATIONS';

/** What a tile shows. Its `instanceid` is above -1 when the user has it. */
export type CatalogueTagActivity = Pick<
  Activity,
  | 'classid'
  | 'instanceid'
  | 'title'
  | 'teaser'
  | 'description'
  | 'status'
  | 'statusText'
  | 'type'
  | 'typeName'
  | 'open'
  | 'progress'
>;

/** Whose consent an item needs. With "USER" the learner adds it without asking. */
export type CatalogueApproval = 'USER' | 'MANAGER' | 'ADMINISTRATOR';

/** How it stands with the learner's wish. "UNDEFINED" means that there is none yet. */
export type CatalogueApprovedState = 'UNDEFINED' | 'PENDING' | 'APPROVED' | 'DENIED';

/** An offer that brings the learner another activity, the wrapped one. */
export interface CatalogueActivity extends CatalogueEntry {
  classid: number;
  /** The learner's own instance of the offer, by which it's given back. */
  instanceid: number;
  approval: CatalogueApproval;
  approved: CatalogueApprovedState;
  /** The name of whoever has decided. */
  approvedBy?: string;
}

/** A fact about a course. Both texts are HTML. */
export interface CourseField {
  title: string;
  content: string;
}

/** A classroom course with the classes that can be booked. */
export interface CatalogueCourse {
  classid: number;
  title: string;
  teaser: string;
  description: string;
  fields: CourseField[];
  printCoursePdfEnabled: boolean;
  classes: CourseClass[];
}

export interface CourseClass {
  id: number;
  /** With anything but true, it's closed. */
  subscriptionAvailable: boolean;
  colleagueRegistrationEnabled: boolean;
  /** The modules of the class. */
  sessions: CourseClassSession[];
}

/** When and where a part of a class takes place. What isn't planned yet is an empty text. */
export interface CourseSession {
  sessionId: number;
  title: string;
  name: string;
  address: string;
  city: string;
  /** All of the above in one text, parted by commas. */
  fullLocation: string;
  language: string;
  startdate: PointInTime;
  enddate: PointInTime;
  starttime: string;
  endtime: string;
  courseDays: number;
  /** The days as ready texts, for a session on several of them. */
  sessionDates: string[];
}

export interface CourseClassSession extends CourseSession {
  moduleTitle: string;
  postalcode: string;
  timezoneshort: string;
  participantQuestionsAvailable: boolean;
  participantQuestions?: ParticipantQuestion[];
}

/** What a session asks everybody who registers. */
export interface ParticipantQuestion {
  id: number;
  title: string;
  questionType: ParticipantQuestionType;
  mandatory: boolean;
  choices?: { id: number; title: string }[];
}

export type ParticipantQuestionType = 'CHECKBOX' | 'RADIO' | 'TEXT';
