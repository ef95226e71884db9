/** A thread as the widget lists it. */
export interface LatestThreadSummary {
  id: number;
  /** The channel's id; below 0 when the thread stands in none. */
  forumid: number;
  title: string;
  /** As the server writes it. */
  latestmessagedate: string;
  lastmessageauthor: string;
  /** The channel's name; empty when there is none. */
  forumname: string;
}
