/** A date as the server sends it. */
type ServerDate = string | number;

/** What names a news item in its page's address. */
export interface NewsAddress {
  classid: number;
  instanceid: number;
}

/** A news item as lists show it. Titles and teasers are HTML. */
export interface NewsItem extends NewsAddress {
  title: string;
  teaser: string;
  description: string;
  /** False while it's new to the user. */
  read: boolean;
  /** Whatever isn't open is shown as locked. */
  open: boolean;
  passed: boolean;
  /** The name of a picture below "/vfs/news". */
  thumbnail: string;
  published: ServerDate;
}

export interface LatestNewsItem extends NewsItem {
  startdate: ServerDate;
}

/** A news item as its own page shows it. */
export interface NewsEntry extends NewsAddress {
  title: string;
  teaser?: string;
  description?: string;
  shorttitle?: string;
  published: ServerDate;
  expires?: ServerDate | null;
  expired: boolean;
  /** Positive when the entry has a video. */
  vimeoId?: number;
  vimeoUrl?: string;
  /** The name of a picture below "/public/news/gfx". */
  image?: string;
  thumbnail?: string;
  favorited: boolean;
  author?: string;
  contact?: string;
  contactEmail?: string;
  tags: Pick<NewsTag, 'id' | 'title'>[];
  resources: NewsResource[];
}

/** An area of the news. */
export interface NewsTag {
  id: number;
  title: string;
  sticky: boolean;
  /** How many of its items are new to the user. */
  unreadCount: number;
}

/** A file that comes with a news item. */
export interface NewsResource {
  title: string;
  /** Only shared files, "FILESHARING", can be opened. */
  type: string;
  /** How it opens: "DOWNLOAD" or "PDF_READER". */
  reader: string;
  /** The shared file's id. */
  classid: number;
  fileExtension: string;
}

/** The page of Vimeo that plays a video, over and over. */
export const videoPlayerUrl = (vimeoId: number): string =>
  `https://player.vimeo.com/video/${vimeoId}?loop=1`;

/** What the lists show. The store keeps no more of the server's records. */
export const mapNewsModels = (items: NewsItem[]): NewsItem[] =>
  items.map((item) => ({
    classid: item.classid,
    instanceid: Number(item.instanceid),
    title: item.title,
    teaser: item.teaser,
    description: item.description,
    read: item.read,
    open: item.open,
    passed: item.passed,
    thumbnail: item.thumbnail,
    published: item.published,
  }));

/** What a list shows of an entry that the user has read. */
export const toItem = ({
  classid,
  instanceid,
  title,
  teaser = '',
  description = '',
  thumbnail = '',
  published,
}: NewsEntry): NewsItem => ({
  classid,
  instanceid,
  title,
  teaser,
  description,
  thumbnail,
  published,
  read: true,
  open: true,
  passed: false,
});
