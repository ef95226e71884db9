/** Something that has happened in a learning space. */
export interface FeedEvent {
  id: number;
  /** Who did it. 0 or less when it was nobody in particular. */
  userid: number;
  firstName: string;
  lastName: string;
  /** To be shown as it comes. */
  dateFormatted: string;
  event: FeedEventKind;
  /** What it's about. Threads ("COMMUNITY") and files ("FILESHARING") can be opened. */
  type?: string;
  /** The thread or the file. */
  classid?: number;
  /** The message in the thread. */
  instanceid?: number;
  /** The title of the activity, the thread or the file. */
  activityTitle?: string;
  /** What somebody wrote to the group, line by line. */
  message?: string;
  likes: { userid: number }[];
  comments: FeedEventComment[];
}

export type FeedEventKind =
  | 'ACTIVITY_PASSED'
  | 'NEW_COMMUNITY_MESSAGE'
  | 'REPLY_COMMUNITY_MESSAGE'
  | 'RESOURCE_ADDED'
  | 'ASSIGNMENT_TURNED_IN'
  | 'COMMENT';

export interface FeedEventComment {
  firstName: string;
  lastName: string;
  /** As HTML. */
  text: string;
}

/** Somebody whose events are in the feed. */
export interface FeedUser {
  id: number;
  name: string;
}
