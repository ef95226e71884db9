/** Where people talk about one subject: a forum. */
export interface CommunityChannel {
  id: number;
  title: string;
}

/** What the list of a channel shows of a thread. */
export interface CommunityThreadSummary {
  id: number;
  /** The channel's id. */
  forumid: number;
  title: string;
  /** The full name of whoever began it. */
  usercreated: string;
  /** A path below the platform's prefix, or a full address. */
  userimage?: string;
  /** In milliseconds, as are all times here. */
  lastmessagedate: number;
  /** As HTML. */
  lastmessagetext: string;
  /** The user hasn't seen all of it. */
  unviewedComments?: boolean;
}

export interface CommunityThread {
  title: string;
  /** What began it. */
  post: CommunityPost;
  /** The answers to it, each with its own ones. */
  posts: CommunityPost[];
  visits: number;
}

export interface CommunityPost {
  id: number;
  threadid: number;
  /** The post that this one answers. */
  parentid: number;
  createdby: string;
  /** A path below the platform's prefix, or a full address. */
  userimage?: string;
  datecreated: number;
  /** As HTML. */
  text: string;
  likes: number;
  /** The signed-in user has written it. */
  userownsthread?: boolean;
  replies: CommunityPost[];
}

/** The user has just written it, and the server's record of it hasn't come yet. */
export const isProvisional = ({ id }: Pick<CommunityPost, 'id'>): boolean => id < 0;

/** The lists of threads, or a single thread. */
export type CommunityDisplayType = 'THREADS' | 'THREAD';

/** Where a list of threads stands. */
export const CommunityContext = { COMMUNITY: 0, LEARNING_SPACE: 1 } as const;
export type CommunityContext = (typeof CommunityContext)[keyof typeof CommunityContext];
