import type { SearchResult } from '../../src/app/social/search/search-result.ts';
import { activities, findActivity } from '../company/activities.ts';
import { enrolmentOf } from '../company/enrolments.ts';
import type { Person } from '../company/person.ts';
import { activityRecord } from './activity-record.ts';

/**
 * Everything that there is to learn and to read. Surveys come by themselves, and learning spaces are
 * for their learners only.
 */
export const findableActivities = (person: Person): SearchResult[] =>
  activities
    .filter((activity) => activity.type !== 'SURVEY')
    .filter((activity) => activity.type !== 'LEARNINGSPACE' || enrolmentOf(person, activity))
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
