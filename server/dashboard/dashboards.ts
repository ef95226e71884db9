import type { DashboardWidget } from '../../src/app/dashboard/widget/dashboard-widget.ts';
import { hasFrontEnd2, MANAGER, type Person } from '../company/person.ts';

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

type Type = DashboardWidget['type'];
type Place = Pick<DashboardWidget, 'columns' | 'height'> &
  Partial<DashboardWidget> & { on: 'start' | 'team' | 'office' | 'video' };

/** On which dashboard each type stands, in the order in which they are shown. */
const PLACES: Record<Type, Place> = {
  STOREFRONT_CUSTOM: { on: 'office', columns: 12, height: 685 },

  STOREFRONT_STOREFRONT: { on: 'start', columns: 12, height: 580 },
  WELCOMEPAGE_WELCOMEPAGE: { on: 'start', columns: 8, height: 360 },
  PROFILE_PROFILE: { on: 'start', columns: 4, height: 360 },
  ACTIVITIES_NEWS_LIST: { on: 'start', columns: 12, height: 300, id: WIDGETS.activityTicker },
  ACTIVITIES_LATEST_COURSES: { on: 'start', columns: 6, height: 420, id: WIDGETS.latestCourses },
  NEWS_NEWS: { on: 'start', columns: 6, height: 420, id: WIDGETS.news },
  ZORUZAZOZIRUDAV_ACTIVITY_CALENDAR: { on: 'start', columns: 8, height: 560 },
  COMMUNITY_LATEST: { on: 'start', columns: 4, height: 560 },
  LEARNING_BLOCKS: { on: 'start', columns: 12, height: 630 },
  CORE_YOUTUBE: { on: 'start', columns: 6, height: 360 },
  TVK_LESSONSTATUS: { on: 'start', columns: 6, height: 360 },
  SUPPLIER_LINKS: { on: 'start', columns: 12, height: 200, hidden: true },

  // Its player comes from the internet, which not everybody has who tries the app.
  VIMEO_VIMEO: { on: 'video', columns: 12, height: 480, id: WIDGETS.video },

  // Phones have no room for learning paths. The other widget of them says so, further below.
  LEARNINGPATH_MANAGEMENT_V2: {
    on: 'team',
    columns: 12,
    height: 400,
    hidden: true,
    id: WIDGETS.learningPaths,
  },
  ACTIVITIES_MANAGER: { on: 'team', columns: 6, height: 480 },
  ACTIVITIES_MANAGER_CATALOGUE: { on: 'team', columns: 6, height: 480 },
  ASSISTIVETEACHING_TEACHER_STUDENTS: { on: 'team', columns: 6, height: 440 },
  ASSISTIVETEACHING_TEACHER_ASSIGNMENTS: { on: 'team', columns: 6, height: 440 },
  ASSIGNMENT_GRADE: { on: 'team', columns: 6, height: 480 },
  LICENSEMANAGER_LICENSEMANAGER: { on: 'team', columns: 6, height: 480 },
  LEARNINGPATH_MANAGEMENT: { on: 'team', columns: 12, height: 480 },
  ONTHEJOB_ONTHEJOB: { on: 'team', columns: 12, height: 480 },
  ZORUZAZOZIRUDAV_ORDER_COURSE_CUSTOMER: { on: 'team', columns: 6, height: 480 },
  ZORUZAZOZIRUDAV_ORDER_COURSE_TRAINER: { on: 'team', columns: 6, height: 480 },
  LINDQVARN_MYDRIVERS: { on: 'team', columns: 12, height: 480 },
};

const widgets = Object.entries(PLACES).map(([type, { on, ...place }], index) => ({
  on,
  widget: { id: 101 + index, type: type as Type, hidden: false, ...place },
}));
const widgetsOn = (dashboard: Place['on']): DashboardWidget[] =>
  widgets.filter(({ on }) => on === dashboard).map(({ widget }) => widget);

/** Two of one kind, each with settings of its own. */
const reading: DashboardWidget[] = [
  { id: WIDGETS.onlyNews, type: 'NEWS_NEWS', columns: 6, height: 420, hidden: false },
  { id: WIDGETS.onlyFeeds, type: 'NEWS_NEWS', columns: 6, height: 420, hidden: false },
  { id: 33, type: 'COMMUNITY_LATEST', columns: 12, height: 420, hidden: false },
];

/** By number, or by code. */
const others: Record<string, DashboardWidget[]> = {
  2: reading,
  team: widgetsOn('team'),
  video: widgetsOn('video'),
};

/** Somebody's own dashboard, or the one with this number or code. */
export function dashboardOf(person: Person, id?: string): DashboardWidget[] | undefined {
  const { client, roles } = person;
  if (id === 'team' && !roles.includes(MANAGER)) return undefined;
  if (id !== undefined) return Object.hasOwn(others, id) ? others[id] : undefined;
  if (client === 'rellstad') return [...widgetsOn('office'), ...widgetsOn('start')];
  // Front end 2's start page finds its tiles here, too. They are too narrow for a phone's dashboard.
  return widgetsOn('start').map((widget) =>
    widget.type === 'STOREFRONT_STOREFRONT' && hasFrontEnd2(person)
      ? { ...widget, hidden: true }
      : widget,
  );
}
