/** What an activity can be. Lists, tiles and routes compare these texts exactly. */
export const ActivityType = {
  SEQUENCER: 'SEQUENCER',
  EDUCATIONPLAN: 'EDUCATIONPLAN',
  CATALOGUE: 'CATALOGUE',
  ZORUZAZOZIRUDAV_COURSE: 'ZORUZAZOZIRUDAV_COURSE',
  ZORUZAZOZIRUDAV_COURSE_CLASS: 'ZORUZAZOZIRUDAV_COURSE_CLASS',
  ZORUZAZOZIRUDAV_COURSE_CLASS_SESSION: 'ZORUZAZOZIRUDAV_COURSE_CLASS_SESSION',
  ASSIGNMENT: 'ASSIGNMENT',
  ASSIGNMENT_SESSION: 'ASSIGNMENT_SESSION',
  SURVEY: 'SURVEY',
  ONTHEJOB: 'ONTHEJOB',
  COMPETENCEMANAGER: 'COMPETENCEMANAGER',
  LEARNINGSPACE: 'LEARNINGSPACE',
  WEBCONFERENCE: 'WEBCONFERENCE',
  FILESHARING: 'FILESHARING',
  FILESHARING_CATEGORY: 'FILESHARING_CATEGORY',
  NEWS: 'NEWS',
  COMMUNITY: 'COMMUNITY',
  COMMUNITY_THREAD: 'COMMUNITY_THREAD',
  EVENT: 'EVENT',
  PERCIPIO: 'PERCIPIO',
  GO1: 'GO1',
  METACOMPLIANCE: 'METACOMPLIANCE',
  QUICKGUIDE: 'QUICKGUIDE',
  RECURRENTTRAINING: 'RECURRENTTRAINING',
  TRAININGPLAN: 'TRAININGPLAN',
  TVKWEBSHOP: 'TVKWEBSHOP',
  TVKEXTERNALCOURSE: 'TVKEXTERNALCOURSE',
  TVKLESSONCOUNT: 'TVKLESSONCOUNT',
  OSTRAND_KALDRO: 'OSTRAND_KALDRO',
  OSTRAND_RETAIL: 'OSTRAND_RETAIL',
} as const;
export type ActivityType = (typeof ActivityType)[keyof typeof ActivityType];

/** How the user stands with an activity. */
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

/** Whether phones and tablets list an activity, and may start it. Desktops don't care. */
export type VisibilityType = 'SHOW' | 'HIDE_MESSAGE' | 'HIDE_NO_MESSAGE';

/** Milliseconds since 1970, or ISO 8601 text. Empty when there is none. */
export type PointInTime = number | string;

/** How it stands with an activity that has to be repeated. */
export interface ExpiryHolder {
  status?: 'UNDEFINED' | 'WARNING' | 'EXPIRED';
  expired?: boolean;
  /** It expires soon. */
  showWarning?: boolean;
  /** Above 0, a diploma may be seen even without a pass. */
  daysLeft?: number;
  /** The user may start the cycle again. */
  restartEnabled?: boolean;
  /** Shows until when the activity is available. */
  showAvailability?: boolean;
  /** Names the cycle in the request that starts it again. */
  cycleuserid?: number;
  expiryDate?: PointInTime;
}

export interface ActivityTag {
  id: number;
  /** HTML, like all titles. */
  title: string;
  /** With false, its activities are listed only while the tag is chosen. */
  defaultVisible?: boolean;
}

/** A tag as the heading of a row in front end 2. */
export interface TagRow {
  id: number;
  title: string;
  /** The row has come into view. */
  hasIntersected?: boolean;
}

/** The key under which the activities of a tag are kept. */
export const tagKey = (tagId: number | string): string => `tagId${tagId}`;

/** One language version of a course. */
export interface ActivityInternationalization {
  /** The language's code, which also names its flag. */
  iso: string;
  /** Chooses this version when the course starts. */
  instanceid: number;
}

/** An activity that hears how this one goes, such as the catalogue entry that brought it. */
export interface ActivityListener {
  type: ActivityType;
  classid: number;
}

/** One activity as the server sends it. An absent flag means no. */
export interface Activity {
  type?: ActivityType;
  /** Its kind in the user's language. */
  typeName?: string;
  /** The kind of what it brings, for an entry of the portfolio. */
  wrappedTypeName?: string;
  classid?: number;
  /** The user's own instance: an enrolment, a booked class, an access. -1 while there is none. */
  instanceid?: number;
  title?: string;
  teaser?: string;
  description?: string;
  status?: ActivityStatus;
  statusText?: string;
  passed?: boolean;
  open?: boolean;
  /** In percent. */
  progress?: number;
  hideProgress?: boolean;
  /** With false, lists of front end 1 open its page first; otherwise they start it at once. */
  hideReadmore?: boolean;
  visibilityType?: VisibilityType;
  expiryHolder?: ExpiryHolder;
  /** In minutes. */
  duration?: number;
  diploma?: boolean;
  startDate?: PointInTime;
  endDate?: PointInTime;
  passedDate?: PointInTime;
  expiryDate?: PointInTime;
  deadline?: PointInTime;
  startDateFormatted?: string;
  passedDateFormatted?: string;
  /** How long a pass holds. */
  validDays?: number;
  timeSpent?: number;
  timeSpentText?: string;
  code?: string;
  creditPoints?: number;
  /** How much an entry of the portfolio stands for. */
  count?: number;
  mandatory?: boolean;
  /** Takes the place of the status line and the progress. */
  customStatusField?: string;
  /** Opens this activity in place of its kind's route. May hold ":type", ":classid" and ":instanceid". */
  customroute?: string;
  /** The picture of an outside provider's course. */
  contentIconUrl?: string;
  internationalizations?: ActivityInternationalization[];
  tags?: ActivityTag[];
  /** The steps of an education plan, or the activities of a step. */
  children?: Activity[];
  textColor?: string;
  backgroundColor?: string;
  /** JSON text of the activity's listeners, handed on as it is when the course starts. */
  gsonListeners?: string;
  /** What really runs when this activity is started; an empty text when that's the activity itself. */
  wrappedRuntimeactivity?: Activity | '';
}

/** What the catalogue adds to an entry that the user has taken from it. */
export interface CatalogueEntry extends Activity {
  wrappedType?: ActivityType;
  wrappedClassid?: number;
  wrappedInstanceid?: number;
  approval?: string;
  approved?: string;
}

/** The catalogue entry through which the user has added the activity. */
export function catalogueListenerOf({ gsonListeners }: Activity): ActivityListener | undefined {
  try {
    const listeners = JSON.parse(gsonListeners || '[]') as ActivityListener[];
    return listeners.find(({ type }) => type === ActivityType.CATALOGUE);
  } catch {
    return undefined;
  }
}

/** Tells an activity from all others, for lists that come anew and keep what they have drawn. */
export const activityKey = ({ type, classid, instanceid }: Activity): string =>
  `${type}/${classid}/${instanceid}`;

/** Whether the learner may start it now. Some activities are not for phones and tablets. */
export const canStart = ({ open, visibilityType }: Activity, isHandheld: boolean): boolean =>
  open === true &&
  !(isHandheld && (visibilityType === 'HIDE_MESSAGE' || visibilityType === 'HIDE_NO_MESSAGE'));

/** Whether the learner has something left to do. What waits for somebody else isn't counted. */
export const isToBeDone = ({ status }: Activity): boolean =>
  status === 'NOT_STARTED' || status === 'IN_PROGRESS' || status === 'ONGOING';

/** Whether it plays at an outside provider, who also has the picture. */
export const isFromProvider = ({ type }: Activity): boolean =>
  type === ActivityType.PERCIPIO || type === ActivityType.GO1;

/** The record to start: the activity itself, or the one that it wraps. */
export const runtimeActivityOf = (activity: Activity): Activity =>
  typeof activity.wrappedRuntimeactivity === 'object' ? activity.wrappedRuntimeactivity : activity;

/** Until when the activity is available. With most that has to be repeated, that says nothing. */
export const availableUntil = ({ endDate, expiryHolder }: Activity): PointInTime | undefined =>
  !expiryHolder || expiryHolder.showAvailability ? endDate : undefined;

/** The address of a page's header picture, below the platform's prefix. */
export const billboardImageOf = ({ classid, type }: Activity): string =>
  `/activities/billboard.png?imageType=BILLBOARD_BACKGROUND&classid=${classid}&type=${type}`;

/** One row of a course's table of contents. */
export interface TocItem {
  /** Where the course starts from this row. */
  itemId: number;
  title: string;
  type: 'CHAPTER' | 'PAGE';
  /** 0 for the top level. */
  depth: number;
  scormStatus?: string;
  /** The same in the user's language. */
  status?: string;
  /** An empty text when there is none. */
  score?: string;
  timeSpent?: string;
}
