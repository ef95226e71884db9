/*
 * Answers the app's general questions, mostly by looking something up in the settings or in the
 * record of whoever asks. Nothing here changes any state. A missing value has its own form at each
 * address: the text 'null' for a property, an empty text for a widget, status 204 for the skin.
 */
import type { FastifyInstance } from 'fastify';
import { sendPage } from './page.ts';
import { hasPlugin, propertyOf, widgetPropertyOf } from './settings.ts';
import { personOf } from './sessions.ts';
import { languageOf, textOf } from './texts.ts';

/** What the app as a whole asks for: settings, roles, the skin, updates and messages. */
export function coreRoutes(server: FastifyInstance): void {
  server.get<{ Params: { plugin: string } }>(
    '/webservices/public/core/properties/:plugin',
    ({ params }) => hasPlugin(params.plugin),
  );
  server.get<{ Params: { plugin: string; key: string } }>(
    '/webservices/public/core/properties/:plugin/:key',
    ({ params: { plugin, key } }) => ({ value: propertyOf(plugin, key) ?? 'null' }),
  );
  // The same value as above, but as a bare JSON text. Fastify sends a string as it stands, so it's
  // stringified here to get its quotation marks: true becomes "true".
  server.get<{ Params: { plugin: string; key: string } }>(
    '/webservices/public/core/properties/:plugin/:key/string',
    ({ params: { plugin, key } }, reply) =>
      reply.type('application/json').send(JSON.stringify(propertyOf(plugin, key) ?? 'null')),
  );
  server.get<{ Params: { widget: string; key: string } }>(
    '/webservices/core/widget/property/:widget/:key',
    ({ params: { widget, key } }, reply) =>
      reply.type('text/plain').send(widgetPropertyOf(widget, key) ?? ''),
  );

  // Says whether the person has at least one of the roles asked for.
  server.get<{ Querystring: { role?: string | string[] } }>(
    '/webservices/core/user/hasrole',
    (request) => {
      const { roles } = personOf(request);
      // The query gives one text, a list when `role` is repeated, or nothing. All become a flat
      // list, and an empty one answers false.
      return [request.query.role ?? []].flat().some((role) => roles.includes(role));
    },
  );
  server.get('/webservices/core/group/topdesk/enabled', () => false);

  // Without a skin there is no body at all, and the app keeps its own look.
  server.get('/webservices/core/framework/skin', (request, reply) => {
    const { skin } = personOf(request);
    return skin ? reply.send({ skin }) : reply.code(204).send();
  });

  server.get('/webservices/core/updatetool/check', () => ({
    updateavailable: false,
    minutesleft: 0,
    timeleft: '',
  }));

  // Neither devices nor messages do anything here, but their senders want to know that they arrived.
  server.post('/webservices/mobile/device/register', () => true);
  server.post('/webservices/core/message/send', () => true);

  // The address that the setting 'core.cookiepolicy.url' gives. Title and text come in the
  // language found for the request.
  server.get('/ng/public/cookiepolicy.jsf', (request, reply) => {
    const language = languageOf(request);
    return sendPage(reply, {
      language,
      title: textOf('demonstration', 'cookiePolicyTitle', language),
      content: `<p>${textOf('demonstration', 'cookiePolicyText', language)}</p>`,
    });
  });
}
