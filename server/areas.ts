import { account } from './account/account.area.ts';
import { activities } from './activities/activities.area.ts';
import { catalogue } from './catalogue/catalogue.area.ts';
import { core } from './core/core.area.ts';
import { courseAreas } from './course/course.areas.ts';
import { dashboardAreas } from './dashboard/dashboard.areas.ts';
import { game } from './game/game.area.ts';
import { shell } from './shell/shell.area.ts';
import { community } from './social/community.area.ts';
import { newsArea } from './social/news.area.ts';
import { searchArea } from './social/search.area.ts';
import { learningSpaces } from './spaces/learning-space.area.ts';
import { spaces } from './spaces/spaces.area.ts';

/** Every area of the platform, with its routes, texts and settings. */
export const areas = [
  core,
  account,
  shell,
  activities,
  catalogue,
  ...dashboardAreas,
  community,
  newsArea,
  searchArea,
  spaces,
  learningSpaces,
  ...courseAreas,
  game,
];
