/*
 * Joins the statistics routes with what their widget needs: the texts, each in English and then
 * Swedish, and a setting about time spent.
 */
import type { Area } from '../core/area.ts';
import { requireManager } from '../core/rights.ts';
import { statisticsRoutes } from './statistics.routes.ts';

/**
 * The handlers take the person signed in as the manager without checking the role themselves, so
 * the guard has to stay with the routes. The setting is the text 'true', not a boolean.
 */
export const statisticsWidget: Area = {
  routes: [statisticsRoutes],
  guard: requireManager,
  settings: { properties: { context: { 'activities.show.timeSpent': 'true' } } },
  texts: {
    activities: {
      activities_cockpit: ['How far are your people?', 'Hur långt har dina medarbetare kommit?'],
      cancel: ['Cancel', 'Avbryt'],
      chart_only_mandatory_included: [
        'Only mandatory courses are included.',
        'Endast obligatoriska kurser ingår.',
      ],
      close: ['Close', 'Stäng'],
      cockpit_apply: ['Apply', 'Använd'],
      export: ['As a spreadsheet', 'Som kalkylblad'],
      filter: ['Filter', 'Filtrera'],
      showGroups: ['Show groups', 'Visa grupper'],
      showSubManagers: ['Show managers below', 'Visa chefer under'],
      title: ['Title', 'Titel'],
      type: ['Kind', 'Typ'],
      user_only_mandatory_shown: [
        'Only mandatory courses are shown.',
        'Endast obligatoriska kurser visas.',
      ],
      viewAllUsers: ['Show all people', 'Visa alla personer'],
    },
  },
};
