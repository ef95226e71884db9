/*
 * Joins the separate lists of activities into one, in which findActivity looks up a single
 * activity by its key.
 */
import { catalogueEntries } from './activities/catalogue-entries.ts';
import { classroomCourses } from './activities/classroom-courses.ts';
import { courses } from './activities/courses.ts';
import { educationPlans } from './activities/education-plans.ts';
import { learningSpaces } from './activities/learning-spaces.ts';
import { manyCourses } from './activities/many-courses.ts';
import { otherActivities } from './activities/others.ts';
import { sharedFiles } from './activities/shared-files.ts';
import type { ActivityKey, CompanyActivity } from './activity.ts';

/** Everything that there is to learn. */
export const activities: CompanyActivity[] = [
  ...courses,
  ...educationPlans,
  ...learningSpaces,
  ...classroomCourses,
  ...otherActivities,
  ...sharedFiles,
  ...catalogueEntries,
  ...manyCourses,
];

/**
 * Type and classid have to match together. The first match wins, so a second activity with the
 * same pair would never be found, and an unknown key gives undefined.
 */
export const findActivity = ({ type, classid }: ActivityKey): CompanyActivity | undefined =>
  activities.find((activity) => activity.type === type && activity.classid === classid);
