/*
 * Gathers what managers see of the people in their care: it joins the overview's routes with a
 * route of its own that counts catalogue registrations, and supplies the texts for both. The
 * counts come from two sources, requests that were asked for and enrolments in a class, each
 * narrowed to the manager's people. They are worked out anew for every request. The area names
 * requireManager as its guard.
 */
import type { FastifyInstance } from 'fastify';
import type { CatalogueRegistrationCounts } from '../../src/app/widgets/manager-catalogue/catalogue-registration-counts.ts';
import { enrolmentsOf } from '../company/enrolments.ts';
import { peopleInCareOf } from '../company/managers.ts';
import { requests } from '../company/requests.ts';
import type { Area } from '../core/area.ts';
import { requireManager } from '../core/rights.ts';
import { personOf } from '../core/sessions.ts';
import { EXPIRED, managerOverviewRoutes } from './manager-overview.routes.ts';

function registrationCountsRoutes(server: FastifyInstance): void {
  server.get(
    '/webservices/activities/cataloguemanager/registrationcounts',
    (request): CatalogueRegistrationCounts => {
      // Both sources below are narrowed by this list, so the numbers differ from manager to
      // manager.
      const people = peopleInCareOf(personOf(request));
      // A request holds the id of its person rather than the person, hence the comparison by id.
      // Requests from people outside the manager's care drop out here.
      const asked = requests.filter(({ person }) => people.some(({ id }) => id === person));
      // Only enrolments with a class count as bookings. Without this filter, activities that
      // people take without a class would swell the approved ones.
      const bookings = people.flatMap(enrolmentsOf).filter((one) => one.class);
      // Requested and cancelled count requests, while waiting and approved count bookings. Every
      // booking that isn't WAITING is approved, whatever has become of it since: with one WAITING,
      // one IN_PROGRESS and one PASSED, waiting is 1 and approved is 2. Requests in a state other
      // than PENDING or DENIED add to none of the numbers by themselves. The module is also the
      // key of a group of texts in managerOverview.
      return {
        module: 'zoruzazozirudav',
        requested: asked.filter(({ state }) => state === 'PENDING').length,
        waiting: bookings.filter(({ status }) => status === 'WAITING').length,
        approved: bookings.filter(({ status }) => status !== 'WAITING').length,
        cancelled: asked.filter(({ state }) => state === 'DENIED').length,
      };
    },
  );
}

/** What managers see of the people in their care, in a widget and on a page of its own. */
export const managerOverview: Area = {
  routes: [managerOverviewRoutes, registrationCountsRoutes],
  guard: requireManager,
  texts: {
    activities: {
      ALL: ['All', 'Alla'],
      APPROVED: ['Approved', 'Godkända'],
      CANCELLED: ['Cancelled', 'Avbokade'],
      REQUESTED: ['Requested', 'Efterfrågade'],
      WAITING: ['Waiting', 'Väntar'],
      completed_users: ['Completed by', 'Avklarad av'],
      course_registrations: ['Asked for in the catalogue', 'Önskat ur katalogen'],
      course_search_limit: [
        'Only the first 100 courses are shown.',
        'Endast de första 100 kurserna visas.',
      ],
      coursesTab: ['Courses', 'Kurser'],
      email: ['Email', 'E-post'],
      enddate: ['To', 'Till'],
      enter_group_title: ['Group', 'Grupp'],
      expired: EXPIRED,
      expiry: ['Valid until', 'Giltig till'],
      expirydate: ['Valid until', 'Giltig till'],
      hide_expired: ['Hide expired ones', 'Dölj utgångna'],
      manager_overview: ['My team', 'Mitt team'],
      manager_overview_description: [
        '<p>Look up who has taken a <b>course</b>, or what a <b>person</b> has to do.</p>',
        '<p>Se vem som har gått en <b>kurs</b>, eller vad en <b>person</b> har att göra.</p>',
      ],
      manager_overview_help: ['What is this for?', 'Vad är detta till för?'],
      name: ['Name', 'Namn'],
      no_courses_found: ['No courses found', 'Inga kurser hittades'],
      passeddate: ['Passed on', 'Godkänd den'],
      registrations: ['Who has it?', 'Vem har den?'],
      select_period: ['Completed', 'Avklarad'],
      showAllRegistrations: ['Show all registrations', 'Visa alla anmälningar'],
      show_expired: ['Show expired ones', 'Visa utgångna'],
      startdate: ['From', 'Från'],
      user: ['Person', 'Person'],
      username: ['User name', 'Användarnamn'],
      users: ['people', 'personer'],
      usersTab: ['People', 'Personer'],
    },
    core: {
      no_users_found: ['Nobody found', 'Ingen hittades'],
      user_search_limit: [
        'Only the first 100 people are shown.',
        'Endast de första 100 personerna visas.',
      ],
    },
    zoruzazozirudav: {
      courses: ['Courses', 'Kurser'],
      go_to_course_catalogue: ['Calendar of our shops', 'Butikernas kalender'],
      shopCourseplanList: ['Course plan of our shops (PDF)', 'Butikernas kursplan (PDF)'],
    },
  },
};
