/*
 * Lets a manager act as somebody else by swapping session.person, while session.impersonator
 * remembers who is really there. That field is undefined when nobody is being impersonated, so
 * readers fall back to person. The admin page lists links into the app, the impersonate route
 * starts or switches, and the expersonate route goes back.
 */
import type { FastifyInstance } from 'fastify';
import { people, personWithId } from '../company/people.ts';
import { MANAGER, nameOf } from '../company/person.ts';
import { escapeHtml, sendPage } from '../core/page.ts';
import { sessionOf, signedInUser } from '../core/sessions.ts';
import { languageOf, textOf } from '../core/texts.ts';

/** A manager acts as somebody else, and stops doing so. */
export function impersonationRoutes(server: FastifyInstance): void {
  server.get<{ Params: { id: string } }>(
    '/webservices/core/user/impersonate/:id',
    (request, reply) => {
      const session = sessionOf(request)!;
      // The right belongs to the real person. If manager M acts as L and asks for K, M is checked,
      // and the session ends with person K and impersonator M.
      const administrator = session.impersonator ?? session.person;
      if (!administrator.roles.includes(MANAGER)) return reply.code(403).send();

      const id = Number(request.params.id);
      // The app asks with an id of 0 or less on its way to the user administration.
      const person = id > 0 ? personWithId(id) : administrator;
      if (!person) return reply.code(404).send();
      session.person = person;
      // Choosing oneself, by one's own id or by 0, ends the impersonation instead of recording a
      // person as their own impersonator.
      session.impersonator = person === administrator ? undefined : administrator;
      return reply.send(signedInUser(session));
    },
  );

  server.get('/admin/core/user/expersonate.jsf', (request, reply) => {
    const session = sessionOf(request)!;
    // The real person has to be restored before the next line forgets them. Without an
    // impersonation, person stays as it is.
    session.person = session.impersonator ?? session.person;
    session.impersonator = undefined;
    return reply.redirect('/ng/');
  });

  // All of the platform's administration is this one page here.
  server.get('/ng/admin/*', (request, reply) => {
    const language = languageOf(request);
    const text = (key: string): string => textOf('demonstration', key, language);
    const { person, impersonator = person } = sessionOf(request)!;
    const entries = people
      .filter((one) => one !== impersonator)
      .map(
        (one) => `<li><a href="/ng/#/impersonate/${one.id}">${escapeHtml(nameOf(one))}</a></li>`,
      );
    const choice = impersonator.roles.includes(MANAGER)
      ? `<p>${text('actAs')}</p><ul>${entries.join('\n')}</ul>`
      : `<p>${text('notAllowed')}</p>`;
    return sendPage(reply, {
      language,
      title: text('administration'),
      content: `${choice}<a class="button" href="/ng/">${text('backToApp')}</a>`,
    });
  });
}
