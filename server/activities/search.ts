import type { SearchResult } from '../../src/app/social/search/search-result.ts';
import { activities, findActivity } from '../company/activities.ts';
import type { CompanyActivity } from '../company/activity.ts';
import { enrolmentOf } from '../company/enrolments.ts';
import { isFolderOpenTo } from '../company/folders.ts';
import type { Person } from '../company/person.ts';
import { isOpenTo } from '../company/spaces.ts';
import { activityRecord } from './activity-record.ts';

/**
 * Everything that there is to learn and to read. Surveys come by themselves, and learning spaces are
 * for their members only, as are their files.
 */
export const findableActivities = (person: Person): SearchResult[] =>
  activities
    .filter((activity) => activity.type !== 'SURVEY')
    .filter(
      ({ type, classid }) =>
        type !== 'LEARNINGSPACE' || isOpenTo(person.id, (space) => space.classid === classid),
    )
    .filter((activity) => isTheOneToShow(person, activity))
    .filter(({ file }) => isFolderOpenTo(person.id, file?.folder))
    .map((activity) => {
      const record = activityRecord(person, activity);
      const brought = activity.brings && findActivity(activity.brings);
      return {
        // A course, also for those who have booked a class of it.
        type: activity.type,
        typeName: record.typeName ?? '',
        wrappedType: brought?.type,
        wrappedTypeName: brought && activityRecord(person, brought).typeName,
        classid: activity.classid,
        instanceid: record.instanceid ?? -1,
        title: record.title ?? '',
        teaser: record.teaser,
        description: record.description,
        open: record.open,
        progress: record.progress,
      };
    });

/** What the catalogue offers is found once: as the offer until somebody has it, then as their course. */
function isTheOneToShow(person: Person, activity: CompanyActivity): boolean {
  const brought = activity.brings && findActivity(activity.brings);
  if (brought) return !enrolmentOf(person, brought);
  const isOffered = activities.some(
    ({ brings }) => brings?.type === activity.type && brings.classid === activity.classid,
  );
  return !isOffered || !!enrolmentOf(person, activity);
}
