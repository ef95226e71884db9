import type { Activity, ActivityStatus, ActivityTag } from '../data';
import type { FilterEntry } from './filter/activities-list-filter.component';
import type { ActivityGroup } from './list/activity-groups.component';

/** The id of the group that holds whatever has no tag. */
export const NO_TAG = -1;

/** The key that stands for every status with which something is left to do. */
export const NOT_PASSED = 'NOT_PASSED';
const UNFINISHED: readonly (ActivityStatus | undefined)[] = [
  'NOT_STARTED',
  'IN_PROGRESS',
  'FAILED',
  'PLANNED',
  'WAITING',
  'IN_REVIEW',
  'CANCELLED',
];

export const isUnfinished = ({ status }: Activity): boolean => UNFINISHED.includes(status);

/** Each value that the activities have in a field, once, with the text that comes with it. */
export function entriesOf(
  activities: readonly Activity[],
  field: 'type' | 'status',
  text: 'typeName' | 'statusText',
): FilterEntry[] {
  const values = new Map<string, string>();
  for (const activity of activities) {
    const key = activity[field];
    if (key && !values.has(key)) values.set(key, activity[text] ?? '');
  }
  return [...values].map(([key, value]) => ({ key, value }));
}

/** Without a type or a status, all of them fit. */
export const fitting = (
  activities: readonly Activity[],
  type?: string,
  status?: string,
): Activity[] =>
  activities.filter(
    (one) =>
      (!type || one.type === type) &&
      (!status || one.status === status || (status === NOT_PASSED && isUnfinished(one))),
  );

/** The others are only listed while one of their tags is chosen. */
export const isVisibleByItself = ({ tags }: Activity): boolean =>
  !tags?.some(({ defaultVisible }) => defaultVisible === false);

/** The activities under those of the tags that have any, or only under the chosen one. */
export function groupsOf(
  activities: readonly Activity[],
  tags: readonly ActivityTag[],
  chosen?: number,
): ActivityGroup[] {
  const byTag = new Map<number, Activity[]>();
  for (const activity of activities) {
    const ids = activity.tags?.length ? activity.tags.map(({ id }) => id) : [NO_TAG];
    for (const id of ids) {
      const group = byTag.get(id);
      if (group) group.push(activity);
      else byTag.set(id, [activity]);
    }
  }
  return tags.flatMap((tag) => {
    const group = chosen === undefined || chosen === tag.id ? byTag.get(tag.id) : undefined;
    return group ? [{ tag, activities: group }] : [];
  });
}
