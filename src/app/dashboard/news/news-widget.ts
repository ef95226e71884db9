/** A news item as the widget lists it. Title and teaser are HTML. */
export interface NewsWidgetItem {
  classid: number;
  instanceid: number;
  title: string;
  teaser: string;
  startDate: number | string;
  /** "NOT_STARTED" while it's new to the user. */
  status: string;
  /** The path of its picture below "/vfs"; empty when it has none. */
  contentIconUrl: string;
}

/** An article from one of the feeds that the platform reads. */
export interface RssFeedItem {
  /** The feed's id. */
  id: number;
  /** Who publishes the feed. */
  feedprovider: string;
  title: string;
  link: string;
}
