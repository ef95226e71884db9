/*
 * Gathers the areas behind the dashboards into one array, so that whoever sets them up needs a
 * single import. Each entry brings its own routes and texts, and some bring a guard or settings. A
 * new area has to be both imported and put in the array to be included.
 */
import { assignmentGrade } from './assignment-grade.area.ts';
import { courseOrders } from './course-orders.area.ts';
import { dashboard } from './dashboard.area.ts';
import { drivers } from './drivers.area.ts';
import { latestWidgets } from './latest-widgets.area.ts';
import { learningBlocks } from './learning-blocks.area.ts';
import { learningPaths } from './learning-paths.area.ts';
import { licences } from './licences.area.ts';
import { managerOverview } from './manager-overview.area.ts';
import { onTheJob } from './on-the-job.area.ts';
import { plainWidgets } from './plain-widgets.area.ts';
import { statisticsWidget } from './statistics.area.ts';
import { storeFrontWidget } from './store-front.area.ts';
import { teaching } from './teaching.area.ts';

export const dashboardAreas = [
  dashboard,
  plainWidgets,
  latestWidgets,
  storeFrontWidget,
  statisticsWidget,
  learningBlocks,
  assignmentGrade,
  drivers,
  learningPaths,
  managerOverview,
  teaching,
  courseOrders,
  licences,
  onTheJob,
];
