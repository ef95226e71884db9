import type { FastifyInstance } from 'fastify';
import { keepUpload } from '../core/files.ts';
import { initialsOf, people } from '../core/people.ts';
import { sendPortrait } from '../core/pictures.ts';
import { personOf } from '../core/sessions.ts';

const LANGUAGES = [
  { iso639_1: 'en', languageLocalized: 'English' },
  { iso639_1: 'sv', languageLocalized: 'Svenska' },
];

/** What the bars show of the signed-in person: the picture, and the languages to choose from. */
export function profileRoutes(server: FastifyInstance): void {
  server.get('/webservices/profile/picture', (request) => ({
    picture: `/webservices/profile/image/${personOf(request).id}`,
  }));
  server.get<{ Params: { id: string } }>('/webservices/profile/image/:id', (request, reply) => {
    const person = people.find(({ id }) => id === Number(request.params.id));
    if (!person) return reply.code(404).send();
    if (person.picture) return reply.redirect(`/vfs${person.picture}`);
    return sendPortrait(reply, initialsOf(person));
  });
  server.post('/webservices/profile/image', async (request, reply) => {
    const picture = await keepUpload(request);
    if (!picture) return reply.code(400).send();
    personOf(request).picture = picture;
    return reply.send(true);
  });

  server.get('/webservices/profile/canchangelanguageinnavbar', () => true);
  server.get('/webservices/profile/languages', () => LANGUAGES);
  server.get('/webservices/public/webshop/languages', () => LANGUAGES);
  server.post<{ Body: { iso639_1?: string } | null }>(
    '/webservices/profile/language',
    (request, reply) => {
      const chosen = LANGUAGES.find(({ iso639_1 }) => iso639_1 === request.body?.iso639_1);
      if (!chosen) return reply.code(400).send();
      personOf(request).language = chosen.iso639_1;
      return reply.send(true);
    },
  );
}
