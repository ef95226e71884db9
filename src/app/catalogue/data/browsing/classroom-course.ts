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
  startdate: number | string;
  enddate: number | string;
  starttime: string;
  endtime: string;
  courseDays: number;
  /** The days as ready texts, for a session on several of them. */
  sessionDates?: string[];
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
