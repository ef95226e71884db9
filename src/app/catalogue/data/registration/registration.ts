import type { CourseClassSession, ParticipantQuestionType } from '../browsing/classroom-course.ts';

/** For oneself, or for colleagues. */
export type SignupType = 'single' | 'multiple';

/** What it takes to register for one class. */
export interface RegistrationDetails {
  /** The id of the class. */
  id: number;
  /** The registration goes to the first one. */
  sessions: CourseClassSession[];
  /** Whether the class asks for the form of the VEU grant. */
  veuEnabled?: boolean;
  /** The grant's form. An empty text when there is none. */
  questions?: VeuQuestion[] | '';
  colleagueRegistrationEnabled?: boolean;
  seatsLeft?: number;
  seatsLeftWaitingList?: number;
}

export interface VeuQuestion {
  key: string;
  title: string;
  type: 'RADIO' | 'SELECT' | 'TEXT';
  required: boolean;
  choices?: { key: string; title: string }[];
}

/** Somebody to register, or who could be. */
export interface RegistrationParticipant {
  id: number;
  name: string;
  email: string;
  username: string;
  jobTitle: string;
  active: boolean;
  subscriptionAvailable: boolean;
  subscriptionUnAvaliableText: string[];
}

/** An answer to what a session asks. A question with boxes has one for each tick. */
export interface ParticipantAnswer {
  sessionid: number;
  /** The question's place in its session. */
  questionindex: number;
  questionid: number;
  questiontype: ParticipantQuestionType;
  choiceindex?: number;
  choiceid?: number;
  answertext?: string;
}

/** The key of a question of the grant's form, with the chosen key or the typed text. */
export interface VeuAnswer {
  key: string;
  value: string;
}

export type RegistrationStatus =
  | 'UNDEFINED'
  /** Somebody has to agree. */
  | 'REQUESTED'
  /** On the waiting list. */
  | 'WAITING'
  | 'APPROVED'
  | 'CANCELLED'
  | 'PASSED'
  /** The app's own: the answer was lost, so nobody knows. */
  | 'UNANSWERED';

/** The server's answer to one registration. */
export interface RegistrationResult {
  status: RegistrationStatus;
  /** Names the booked class among the user's activities. */
  registrationid: number;
  /** Whose registration it is. The server doesn't say. */
  syntheticUserId: number;
}

/** By what colleagues can be searched for. */
export interface SearchEntry {
  firstName: string;
  lastName: string;
  username: string;
  email: string;
}

/** For whom there is room if those chosen so far are registered. */
export type SeatsAvailabilityState =
  'REGULAR_SEATS_AVAILABLE' | 'WAITING_LIST_SEATS_AVAILABLE' | 'NO_SEATS_AVAILABLE';

/**
 * One question of the grant's form asks whether a jobcenter has sent the learner, and others are only
 * for those whom it has. Nothing but their titles marks them.
 */
export const isJobcenterQuestion = ({ title, type }: { title: string; type: string }): boolean =>
  type === 'RADIO' && title.includes('jobcenter');
export const isDependentVeuQuestion = (question: VeuQuestion): boolean =>
  question.type === 'RADIO' &&
  /fuldtid|deltid/.test(question.title) &&
  !isJobcenterQuestion(question);
