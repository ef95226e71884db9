import type { Activity, ActivityStatus, ActivityTag, ActivityType } from './activity';

/** The tags of all activities of a type and status, each of them once, by title. */
export function uniqueTags(
  activities: readonly Activity[],
  type?: ActivityType,
  status?: ActivityStatus | readonly ActivityStatus[],
): ActivityTag[] {
  const statuses = typeof status === 'string' ? [status] : status;
  const tags = new Map<number, ActivityTag>();
  for (const activity of activities) {
    if (type && activity.type !== type) continue;
    if (statuses && !(activity.status && statuses.includes(activity.status))) continue;
    for (const tag of activity.tags ?? []) if (!tags.has(tag.id)) tags.set(tag.id, tag);
  }
  return [...tags.values()].sort((a, b) => (a.title < b.title ? -1 : a.title > b.title ? 1 : 0));
}
