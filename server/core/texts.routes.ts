/*
 * Gives the app its texts, one by one or a whole plugin's, in the language that the address names
 * or else in that of `languageOf`.
 */
import type { FastifyInstance } from 'fastify';
import { languageOf, textOf, textsOfPlugin } from './texts.ts';

const RIGHT_TO_LEFT = ['ar', 'fa', 'he', 'ur'];

export function textRoutes(server: FastifyInstance): void {
  const address = '/webservices/public/core/localization';

  server.get<{ Params: { plugin: string } }>(`${address}/:plugin`, (request) =>
    textsOfPlugin(request.params.plugin, languageOf(request)),
  );

  server.get<{ Params: { plugin: string; key: string }; Querystring: { language?: string } }>(
    `${address}/:plugin/:key`,
    (request) => {
      const { plugin, key } = request.params;
      return { value: textOf(plugin, key, request.query.language || languageOf(request)) };
    },
  );

  server.get<{ Params: { plugin: string; language: string; key: string } }>(
    `${address}/:plugin/:language/:key`,
    ({ params: { plugin, language, key } }) => ({ value: textOf(plugin, key, language) }),
  );

  // Fastify prefers a fixed part of an address to a parameter, so "language" isn't taken for a
  // plugin, whatever the order here. It would send a bare string without quotes, hence the
  // `JSON.stringify`.
  server.get(`${address}/language`, (request, reply) =>
    reply.type('application/json').send(JSON.stringify(languageOf(request))),
  );

  server.get<{ Params: { language: string } }>(
    `${address}/isrighttoleft/:language`,
    ({ params: { language } }) => RIGHT_TO_LEFT.includes(language),
  );
}
