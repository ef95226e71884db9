import type { Activity, ActivityType } from '../../data';

/** What a list needs to open an activity. */
export type ActivityAddress = Pick<Activity, 'type' | 'classid' | 'instanceid' | 'customroute'>;

export const addressOf = (activity: Activity): ActivityAddress => ({
  type: activity.type,
  classid: activity.classid,
  instanceid: activity.instanceid,
  customroute: activity.customroute,
});

export interface ActivityLaunch {
  activity: Activity;
  /** The chosen language version, where the user has chosen one. */
  i18nid?: number;
}

/** Whether an activity of one of these types starts from its picture: not while it waits to be renewed. */
export const startsFromPicture = (
  { open, expiryHolder, type }: Activity,
  ...types: ActivityType[]
): boolean => !!open && !expiryHolder?.restartEnabled && !!type && types.includes(type);
