/**
 * The server's records of what there is to learn. They are plain data and this file imports no
 * code, since the demonstration server reads them, too.
 */

export type ActivityType =
  | 'SEQUENCER'
  | 'EDUCATIONPLAN'
  | 'CATALOGUE'
  | 'ZORUZAZOZIRUDAV_COURSE'
  | 'ZORUZAZOZIRUDAV_COURSE_CLASS'
  | 'ZORUZAZOZIRUDAV_COURSE_CLASS_SESSION'
  | 'ASSIGNMENT'
  | 'ASSIGNMENT_SESSION'
  | 'SURVEY'
  | 'ONTHEJOB'
  | 'COMPETENCEMANAGER'
  | 'LEARNINGSPACE'
  | 'WEBCONFERENCE'
  | 'FILESHARING'
  | 'FILESHARING_CATEGORY'
  | 'NEWS'
  | 'COMMUNITY'
  | 'COMMUNITY_THREAD'
  | 'EVENT'
  | 'PERCIPIO'
  | 'GO1'
  | 'METACOMPLIANCE'
  | 'QUICKGUIDE'
  | 'RECURRENTTRAINING'
  | 'TRAININGPLAN'
  | 'TVKWEBSHOP'
  | 'TVKEXTERNALCOURSE'
  | 'TVKLESSONCOUNT'
  | 'OSTRAND_KALDRO'
  | 'OSTRAND_RETAIL';

export type ActivityStatus =
  | 'PASSED'
  | 'FAILED'
  | 'NOT_PASSED'
  | 'IN_PROGRESS'
  | 'NOT_STARTED'
  | 'ONGOING'
  | 'PLANNED'
  | 'WAITING'
  | 'IN_REVIEW'
  | 'CANCELLED'
  | 'UNDEFINED';

/** Whether an activity is there on phones and tablets. Browsers on desktops always have it. */
export type VisibilityType = 'SHOW' | 'HIDE_MESSAGE' | 'HIDE_NO_MESSAGE';

/** Milliseconds since 1970, or ISO 8601. Empty text means none. */
export type PointInTime = number | string;

/** One learning activity as one user has it. The server leaves out what doesn't apply. */
export interface Activity {
  type?: ActivityType;
  /** The kind's name in the user's language. Like the title and the other texts, it may be HTML. */
  typeName?: string;
  /** The activity's id within its kind. */
  classid?: number;
  /** The id of this user's own go at it: -1 when there is none yet. */
  instanceid?: number;
  title?: string;
  teaser?: string;
  description?: string;

  status?: ActivityStatus;
  statusText?: string;
  /** Takes the place of status, dates and progress. */
  customStatusField?: string;
  passed?: boolean;
  /** Whether it can be started now. */
  open?: boolean;
  /** Per cent. */
  progress?: number;
  hideProgress?: boolean;
  /** Only a plain false opens the details first; otherwise a tap starts the activity. */
  hideReadmore?: boolean;
  visibilityType?: VisibilityType;
  mandatory?: boolean;
  /** Whether it ends with a certificate. */
  diploma?: boolean;
  expiryHolder?: ExpiryHolder;

  /** In minutes. */
  duration?: number;
  timeSpent?: number;
  timeSpentText?: string;
  startDate?: PointInTime;
  startDateFormatted?: string;
  endDate?: PointInTime;
  passedDate?: PointInTime;
  passedDateFormatted?: string;
  expiryDate?: PointInTime;
  deadline?: PointInTime;
  /** How many days a result stays valid. */
  validDays?: number;

  code?: string;
  creditPoints?: number;
  /** A route that opens this activity in place of its kind's. */
  customroute?: string;
  /** The picture of a course from outside. */
  contentIconUrl?: string;
  internationalizations?: ActivityInternationalization[];
  tags?: ActivityTag[];
  /** The steps of an education plan, and the activities of a step. */
  children?: Activity[];
  textColor?: string;
  backgroundColor?: string;
  /** A list of `ActivityListener` as JSON, which goes back to the server at the start. */
  gsonListeners?: string;
  /** What really runs when this is started, or empty text. */
  wrappedRuntimeactivity?: Activity | '';
  /** The app's own mark in front end 1's list. The server never sends it. */
  readmore?: boolean;
}

/** When the result of a recurring activity runs out. */
export interface ExpiryHolder {
  status?: 'UNDEFINED' | 'WARNING' | 'EXPIRED';
  expired?: boolean;
  showWarning?: boolean;
  daysLeft?: number;
  restartEnabled?: boolean;
  showAvailability?: boolean;
  cycleuserid?: number;
  expiryDate?: PointInTime;
}

export interface ActivityTag {
  id: number;
  title: string;
  /** False keeps its activities out of front end 1's list until the tag is chosen. */
  defaultVisible?: boolean;
}

/** A language in which a course can be started. */
export interface ActivityInternationalization {
  iso: string;
  instanceid: number;
}

export interface ActivityListener {
  type: ActivityType;
  classid: number;
}
