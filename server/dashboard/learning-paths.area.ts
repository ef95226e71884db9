/*
 * Serves the learning path page and widgets of a manager: the plans to choose from, the rows, the
 * lists of what awaits the manager, and the shares of people who are done. Almost every answer
 * starts from placesOf for the person who asks, then filters, counts or turns places into rows.
 * Nothing is kept between requests, so a list and its count agree as long as the enrolments don't
 * change in between.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { CompletionStats } from '../../src/app/widgets/learning-path/learningpath-user-row.ts';
import { standingOf } from '../company/enrolments.ts';
import type { Area } from '../core/area.ts';
import { requireManager } from '../core/rights.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';
import { WIDGETS } from './dashboards.ts';
import { placesOf, rowOf, type PlanPlace } from './learning-path-rows.ts';

const PATHS = '/webservices/activities/learningpath';

/** What may await a manager, by the names of its lists. */
const LISTS: Record<string, (place: PlanPlace) => boolean> = {
  awaitingapproval: ({ action }) => action === 'UNREVIEWED',
  // Takes in both ONTHEJOB and ONTHEJOB-FAILED, so a failed check stays on the list.
  awaitingcheckout: ({ action }) => action.startsWith('ONTHEJOB'),
  rejected: ({ isRejected }) => isRejected,
};

function learningPathRoutes(server: FastifyInstance): void {
  // Filters the places first, so that rowOf runs only for those that are wanted.
  const rowsOf = (request: FastifyRequest, isWanted: (place: PlanPlace) => boolean) => {
    const manager = personOf(request);
    return placesOf(manager)
      .filter(isWanted)
      .map((place) => rowOf(place, manager));
  };

  server.get(`${PATHS}/available`, (request) => {
    const manager = personOf(request);
    // Several people may share a plan. The set compares by identity, so it leaves one entry for
    // each plan object.
    const plans = new Set(placesOf(manager).map(({ plan }) => plan));
    return [...plans].map(({ classid, title }) => ({
      classid,
      title: inLanguage(title, manager.language),
    }));
  });
  server.get<{ Querystring: { educationplanid: string } }>(PATHS, (request) => {
    const id = Number(request.query.educationplanid);
    // An id of -1 asks for the rows of all plans. Text that isn't a number becomes NaN, which
    // equals no classid and so gives no rows.
    return rowsOf(request, ({ plan }) => id === -1 || plan.classid === id);
  });

  // Each name gets a route for the count and one for the rows, both with the same test. A new
  // entry in LISTS is thus served without further code.
  for (const [name, isOnList] of Object.entries(LISTS)) {
    server.get(`${PATHS}widget/${name}`, (request) => ({
      count: placesOf(personOf(request)).filter(isOnList).length,
    }));
    server.get(`${PATHS}widget/${name}/list`, (request) => rowsOf(request, isOnList));
  }

  server.get(`${PATHS}widget/completionstats`, (request): CompletionStats => {
    const all = placesOf(personOf(request)).map(({ person, plan }) => standingOf(person, plan));
    // With 1 of 4 standings passed, the share is 25. It isn't rounded, and for no standings the
    // divisor of 1 gives 0 instead of NaN. Somebody in two plans counts twice, once for each plan.
    const share = (status: string) =>
      (100 * all.filter((standing) => standing.status === status).length) / (all.length || 1);
    return {
      completed: share('PASSED'),
      notStarted: share('NOT_STARTED'),
      inProgress: share('IN_PROGRESS'),
    };
  });

  // Every list is put together when it's asked for, which takes no time here.
  server.get(`${PATHS}/generated`, () => ({ value: String(Date.now()) }));
  // Progress is fixed because no work runs in the background that a reader would have to wait for.
  for (const progress of [`${PATHS}/progress`, `${PATHS}widget/progress`]) {
    server.get(progress, () => ({ value: '100' }));
  }
}

/** Shows managers where their people are in their education plans, and what awaits them there. */
export const learningPaths: Area = {
  routes: [learningPathRoutes],
  guard: requireManager,
  settings: { widgetProperties: { [WIDGETS.learningPaths]: { showTimeSpent: 'true' } } },
  texts: {
    activities: {
      action: ['Awaits you', 'Väntar på dig'],
      awaiting_checkouts: ['To check on the job', 'Att kontrollera på jobbet'],
      awaiting_review: ['Results to review', 'Resultat att granska'],
      cockpit_refresh_message: ['Refresh', 'Uppdatera'],
      educationplan: ['Education plan', 'Utbildningsplan'],
      last_modified: ['Last change', 'Senast ändrad'],
      last_updated: ['As of', 'Uppdaterad'],
      learningpath_widget_not_supported_on_phone: [
        'Your people’s education plans need a larger screen.',
        'Dina medarbetares utbildningsplaner behöver en större skärm.',
      ],
      rejected_not_yet_started: [
        'Rejected, not started again',
        'Underkända, inte påbörjade på nytt',
      ],
      show_all: ['All education plans', 'Alla utbildningsplaner'],
      startdate: ['Start', 'Start'],
      step: ['Step', 'Steg'],
      user: ['Name', 'Namn'],
      warning: ['Please note', 'Observera'],
    },
    core: {
      first_page: ['First page', 'Första sidan'],
      items_per_page: ['Rows:', 'Rader:'],
      last_page: ['Last page', 'Sista sidan'],
      loading: ['Loading', 'Läser in'],
    },
    demonstration: { notYetPassed: ['Not passed yet:', 'Ännu inte godkänd:'] },
  },
};
