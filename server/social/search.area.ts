import type { FastifyInstance } from 'fastify';
import { typeNameOf } from '../activities/activity-record.ts';
import type { Area } from '../core/area.ts';
import { search } from '../core/search.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';
import { contactPage } from './contact-page.ts';

/** The search through the whole company, and the page that says whom to ask instead. */
function searchRoutes(server: FastifyInstance): void {
  server.get<{ Querystring: { query?: string; types?: string | string[] } }>(
    '/webservices/activities/search/query',
    (request) => {
      const types = [request.query.types ?? []].flat();
      // Whoever has chosen no kind looks for all of them.
      return search(personOf(request), request.query.query ?? '').filter(
        ({ type, wrappedType = type }) => !types.length || types.includes(wrappedType),
      );
    },
  );

  server.get('/webservices/contactpage/page', (request) => ({
    value: inLanguage(contactPage(), personOf(request).language),
  }));
}

export const searchArea: Area = {
  routes: [searchRoutes],
  texts: {
    core: {
      searching: ['Searching', 'Söker'],
      topContact: ['Contact', 'Kontakt'],
    },
    activities: {
      search_these_areas: ['Search in', 'Sök i'],
      no_results_for_query: ['Nothing found for', 'Inget hittades för'],
    },
    // The kinds of what is found, called as each hit calls its own
    community: { typename: ['Community', 'Diskussioner'] },
    educationplan: { typename: typeNameOf('EDUCATIONPLAN') },
    filesharing: { typename: typeNameOf('FILESHARING'), filesharing: ['Files', 'Filer'] },
    learningspace: { learningspace: typeNameOf('LEARNINGSPACE') },
    news: { typename: ['News', 'Nyheter'], header: ['News', 'Nyheter'] },
    quickguide: { typename: ['Quick guide', 'Snabbguide'] },
    sequencer: { typename: typeNameOf('SEQUENCER') },
    zoruzazozirudav: {
      course_type_name: typeNameOf('ZORUZAZOZIRUDAV_COURSE'),
      course_class_type_name: typeNameOf('ZORUZAZOZIRUDAV_COURSE_CLASS'),
    },
  },
};
