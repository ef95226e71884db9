/** One hit of a search. The title and the texts are HTML. */
export interface SearchResult {
  /** Of activities, news or posts, as everywhere: "SEQUENCER", "NEWS", "COMMUNITY". */
  type: string;
  /** The kind in the user's language. */
  typeName: string;
  /** What an entry of the catalogue brings, and its kind in the user's language. */
  wrappedType?: string;
  wrappedTypeName?: string;
  /** Of a post in the community, its own id. */
  classid: number;
  /** The user's own instance; -1 while there is none. */
  instanceid: number;
  /** The thread in which a post stands. */
  categoryid?: number;
  title: string;
  teaser?: string;
  description?: string;
  /** Whatever else is worth knowing, line by line. */
  additionalSearchFields?: { key: string; value: string }[];
  open?: boolean;
  /** In percent. */
  progress?: number;
  /** The picture of an outside provider's course. */
  contentIconUrl?: string;
}
