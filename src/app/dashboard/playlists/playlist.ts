/* What YouTube's data interface says, as far as the widget reads it. */

export interface Thumbnails {
  default?: { url: string };
  medium?: { url: string };
}

export interface Playlist {
  id: string;
  /** The time is ISO 8601 text, as everywhere here. */
  snippet: { title: string; description: string; publishedAt: string };
  /** How many videos it has. */
  contentDetails: { itemCount: number };
}

/** A video in a playlist. */
export interface PlaylistItem {
  snippet: {
    title: string;
    publishedAt: string;
    resourceId: { videoId: string };
    thumbnails?: Thumbnails;
  };
}
