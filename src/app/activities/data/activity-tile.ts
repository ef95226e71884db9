import type { Activity } from './activity';

/** What a tile shows of an activity. */
export type ActivityTile = Pick<
  Activity,
  | 'classid'
  | 'instanceid'
  | 'title'
  | 'teaser'
  | 'description'
  | 'status'
  | 'statusText'
  | 'type'
  | 'typeName'
  | 'open'
  | 'progress'
  | 'expiryHolder'
  | 'contentIconUrl'
>;

/** Tells of each field that is forgotten, also of those that may be absent. */
type EveryField<T> = { [K in keyof Required<T>]: T[K] };

/** The store keeps no more than this of hundreds of activities. */
export const toTile = (activity: ActivityTile): EveryField<ActivityTile> => ({
  classid: activity.classid,
  instanceid: activity.instanceid,
  title: activity.title,
  teaser: activity.teaser,
  description: activity.description,
  status: activity.status,
  statusText: activity.statusText,
  type: activity.type,
  typeName: activity.typeName,
  open: activity.open,
  progress: activity.progress,
  expiryHolder: activity.expiryHolder,
  contentIconUrl: activity.contentIconUrl,
});
