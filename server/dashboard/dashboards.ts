import type { DashboardWidget } from '../../src/app/dashboard/widget/dashboard-widget.ts';
import { MANAGER, type Person } from '../company/person.ts';

/** The widgets that have settings or contents of their own, which the areas find by these ids. */
export const WIDGETS = {
  news: 21,
  activityTicker: 22,
  latestCourses: 23,
  video: 25,
  onlyNews: 31,
  onlyFeeds: 32,
  learningPaths: 41,
} as const;

let lastId = 100;

const widget = (
  type: DashboardWidget['type'],
  columns: number,
  height: number,
  { id = ++lastId, hidden = false }: Partial<DashboardWidget> = {},
): DashboardWidget => ({ id, type, columns, height, hidden });

const office = widget('STOREFRONT_CUSTOM', 12, 685);

const start: DashboardWidget[] = [
  widget('STOREFRONT_STOREFRONT', 12, 580),
  widget('WELCOMEPAGE_WELCOMEPAGE', 8, 360),
  widget('PROFILE_PROFILE', 4, 360),
  widget('ACTIVITIES_NEWS_LIST', 12, 300, { id: WIDGETS.activityTicker }),
  widget('ACTIVITIES_LATEST_COURSES', 6, 420, { id: WIDGETS.latestCourses }),
  widget('NEWS_NEWS', 6, 420, { id: WIDGETS.news }),
  widget('ZORUZAZOZIRUDAV_ACTIVITY_CALENDAR', 8, 560),
  widget('COMMUNITY_LATEST', 4, 560),
  widget('LEARNING_BLOCKS', 12, 630),
  widget('VIMEO_VIMEO', 6, 360, { id: WIDGETS.video }),
  widget('CORE_YOUTUBE', 6, 360),
  widget('TVK_LESSONSTATUS', 6, 360),
  widget('SUPPLIER_LINKS', 6, 360, { hidden: true }),
];

/** Two of one kind, each with settings of its own. */
const reading: DashboardWidget[] = [
  widget('NEWS_NEWS', 6, 420, { id: WIDGETS.onlyNews }),
  widget('NEWS_NEWS', 6, 420, { id: WIDGETS.onlyFeeds }),
  widget('COMMUNITY_LATEST', 12, 420),
];

const team: DashboardWidget[] = [
  widget('ACTIVITIES_MANAGER', 6, 480),
  widget('ACTIVITIES_MANAGER_CATALOGUE', 6, 480),
  widget('LEARNINGPATH_MANAGEMENT', 12, 480),
  widget('LEARNINGPATH_MANAGEMENT_V2', 12, 480, { id: WIDGETS.learningPaths }),
  widget('ONTHEJOB_ONTHEJOB', 12, 480),
  widget('ASSISTIVETEACHING_TEACHER_STUDENTS', 6, 480),
  widget('ASSISTIVETEACHING_TEACHER_ASSIGNMENTS', 6, 480),
  widget('ASSIGNMENT_GRADE', 12, 480),
  widget('ZORUZAZOZIRUDAV_ORDER_COURSE_CUSTOMER', 12, 480),
  widget('ZORUZAZOZIRUDAV_ORDER_COURSE_TRAINER', 12, 480),
  widget('LICENSEMANAGER_LICENSEMANAGER', 6, 480),
  widget('LINDQVARN_MYDRIVERS', 6, 480),
];

/** By number, or by code. */
const others: Record<string, DashboardWidget[]> = { 2: reading, team };

/** Somebody's own dashboard, or the one with this number or code. */
export function dashboardOf({ client, roles }: Person, id?: string): DashboardWidget[] | undefined {
  if (id === 'team' && !roles.includes(MANAGER)) return undefined;
  if (id !== undefined) return Object.hasOwn(others, id) ? others[id] : undefined;
  return client === 'rellstad' ? [office, ...start] : start;
}
