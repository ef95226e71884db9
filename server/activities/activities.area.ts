/*
 * Bundles what activities add to the server: their routes, texts, search and settings.
 */
import type { Area } from '../core/area.ts';
import { activityRoutes } from './activities.routes.ts';
import { activitiesTexts } from './activities.texts.ts';
import { pictureRoutes } from './pictures.routes.ts';
import { progressRoutes } from './progress.routes.ts';
import { providerRoutes } from './provider.routes.ts';
import { findableActivities } from './search.ts';

/**
 * The switches under context are the text 'true', not booleans, so a new one should be written the
 * same way. Their keys contain dots and are not nested objects.
 */
export const activities: Area = {
  routes: [activityRoutes, progressRoutes, providerRoutes, pictureRoutes],
  texts: activitiesTexts,
  search: findableActivities,
  settings: {
    properties: {
      context: {
        'activities.show.mandatory': 'true',
        'activities.show.timeSpent': 'true',
        'mycourses.showcode': 'true',
        'mycourses.showcredit': 'true',
      },
    },
  },
};
