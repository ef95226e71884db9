import type { FastifyInstance } from 'fastify';
import { inLanguage } from '../core/texts.ts';
import type { Area } from '../core/area.ts';
import { search } from '../core/search.ts';
import { personOf } from '../core/sessions.ts';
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
    // The kinds of what is found
    catalogue: { typename: ['From the catalogue', 'Från katalogen'] },
    community: {
      typename: ['Community', 'Diskussioner'],
      community: ['Community', 'Diskussioner'],
    },
    educationplan: { typename: ['Education plans', 'Utbildningsplaner'] },
    filesharing: { typename: ['Files', 'Filer'], filesharing: ['Files', 'Filer'] },
    learningspace: { learningspace: ['Learning spaces', 'Lärrum'] },
    news: { typename: ['News', 'Nyheter'], header: ['News', 'Nyheter'] },
    quickguide: { typename: ['Quick guides', 'Snabbguider'] },
    sequencer: { typename: ['E-learning', 'E-lärande'] },
    zoruzazozirudav: {
      course_type_name: ['Classroom courses', 'Lärarledda kurser'],
      course_class_type_name: ['Classroom courses', 'Lärarledda kurser'],
    },
  },
};
