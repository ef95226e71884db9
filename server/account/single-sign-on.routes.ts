import type { FastifyInstance } from 'fastify';
import { findPerson, people } from '../company/people.ts';
import { nameOf } from '../company/person.ts';
import { formOf } from '../core/body.ts';
import { escapeHtml, sendPage } from '../core/page.ts';
import { startSession } from '../core/sessions.ts';
import { languageOf, textOf } from '../core/texts.ts';
import { basicCredentials } from './sign-in.routes.ts';

/** The pages where people sign in with an account from elsewhere, with their titles' text keys. */
const PROVIDERS = {
  adfslogin: 'index_sso_title',
  wsfedlogin: 'index_wsfed_title',
  openidlogin: 'index_openid_title',
  bankidlogin: 'index_bankid_title',
  support: 'support',
};

/** The sign-in with an account from elsewhere, where nobody has to prove who they are. */
export function singleSignOnRoutes(server: FastifyInstance): void {
  for (const [provider, title] of Object.entries(PROVIDERS)) {
    for (const address of [`/${provider}`, `/${provider}/`]) {
      server.get(address, (request, reply) => {
        const language = languageOf(request);
        const choices = people
          .filter(({ locked }) => !locked)
          .map((person) => {
            const name = escapeHtml(nameOf(person));
            return `<li><button name="username" value="${escapeHtml(person.username)}">${name}</button></li>`;
          });
        return sendPage(reply, {
          language,
          title: textOf(title === 'support' ? 'demonstration' : 'core', title, language),
          content: `<p>${textOf('demonstration', 'whoAreYou', language)}</p>
            <form method="post" action="/${provider}/"><ul>${choices.join('\n')}</ul></form>`,
        });
      });
    }
    server.post(`/${provider}/`, (request, reply) => {
      const person = findPerson(formOf(request)['username'] ?? '');
      if (!person || person.locked) return reply.code(401).send();
      startSession(reply, person);
      return reply.redirect('/ng/', 303);
    });
  }

  // The phone app comes with the token of an OAuth2 provider, which is believed here.
  for (const context of ['oauth2login', 'supportoauth2']) {
    server.post(`/${context}/index.jsp`, (request, reply) => {
      const person = findPerson(basicCredentials(request)[0]);
      if (!person || person.locked) return reply.code(401).send();
      startSession(reply, person);
      return reply.send(true);
    });
  }
}
