import type { Activity } from './activity.ts';

export type StoreFrontItemType =
  | 'TYPE_TAG'
  | 'TYPE_COURSE'
  | 'TYPE_LEARNING_BLOCKS'
  | 'TYPE_NEWS'
  | 'TYPE_DASHBOARD_TASKS'
  | 'TYPE_MESSAGE'
  | 'TYPE_COUNTDOWN'
  | 'TYPE_ANNUAL_MEETING'
  | 'TYPE_COMMUNITY'
  | 'TYPE_IMAGE'
  | 'TYPE_SUPPLIERLINK'
  | 'TYPE_EXTERNAL_LINK'
  | 'TYPE_BC_BUTTON'
  | 'TYPE_FILESHARING'
  | 'TYPE_ACTIVITIES'
  | 'TYPE_PERCIPIO'
  | 'TYPE_CLASSROOM_CALENDAR'
  | 'TYPE_CLASSROOM_LIST'
  | 'TYPE_CLASSROOM_MANAGER'
  | 'TYPE_ELEARNING'
  | 'TYPE_UNFINISHED_COURSES'
  | 'TYPE_REMAINING_ACCESS_IN_DAYS';

export type StoreFrontDeviceType = 'TYPE_PHONE' | 'TYPE_TABLET' | 'TYPE_DESKTOP';

export interface StoreFrontSupplierLink {
  title: string;
  /** The path of the logo below the platform's prefix. */
  icon: string;
  link: string;
}

/**
 * A tile of a store front, which shows on dashboards and above the activities of front end 2. Which
 * fields count depends on its type.
 */
export interface StoreFrontItem {
  type: StoreFrontItemType;
  title?: string;
  /** Columns out of 12. */
  width?: number;
  height?: number;
  /** A picture's path below the platform's prefix, or the name of a packaged one. */
  icon?: string;
  externalIcon?: string;
  /** A route of the app: a text with "/" between its segments, or the segments. */
  route?: string | string[];
  /** An address outside the app. */
  link?: string;
  externalurl?: string;
  description?: string;
  /** The tile is greyed out, and says so when it's pressed. */
  hasNoCourseAttached?: boolean;
  /** What a course tile starts. */
  runtimeactivity?: Activity;
  titleformat?: 'NONE' | 'NORMAL' | 'MEDIUM' | 'LARGE';
  /** The words around a counter. */
  preText?: string;
  postText?: string;
  channelid?: number;
  backgroundColor?: string;
  textColor?: string;
  count?: number;
  animation?: 'SNOWFLAKES' | (string & {});
  content?: StoreFrontSupplierLink[];
}

/** The dashboard's widget that shows a store front. */
export interface StoreFrontWidget {
  id: number;
  type: string;
}
