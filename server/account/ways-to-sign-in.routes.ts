import { randomUUID } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { findPerson } from '../company/people.ts';
import type { Person } from '../company/person.ts';
import { sendPage } from '../core/page.ts';
import { sessionOf } from '../core/sessions.ts';
import { languageOf, textOf } from '../core/texts.ts';

/** The one password of the accounts that visitors share, each with those of their language. */
const SHARED_PASSWORD = randomUUID();
const SHARED_ACCOUNTS = ['cz', 'fr', 'pl', 'es', 'bg', 'ru', 'ro', 'uk'];

export const whoShares = (username: string, password: string): Person | undefined =>
  password === SHARED_PASSWORD && SHARED_ACCOUNTS.includes(username)
    ? findPerson('learner')
    : undefined;

/** How other installations let people sign in: what each adds to this one's configuration. */
const WAYS_TO_SIGN_IN: Record<string, string> = {
  password: '',
  choice: `Object.assign(AppConfig.context, { ssoenabled: 'true', wsfedenabled: 'true', bankidenabled: 'true' });`,
  openid: `Object.assign(AppConfig.context, { formenabled: 'false', openidenabled: 'true' });`,
  language: `__SIMPLIFIED_LOGIN__ = true; AppConfig.app.simplifiedloginpassword = '${SHARED_PASSWORD}';`,
};
const COOKIE = 'velmora-demonstration-sign-in';

/** By these the app knows its editions for single clients. */
const CLIENTS: Record<NonNullable<Person['client']>, string> = {
  rellstad: `AppConfig.context.config = 'rellstad';`,
  sovrane: `AppConfig.context.name = 'Sovrane E-learning Academy';`,
};

/** Lets visitors try out what they'd see at an installation with other ways to sign in. */
export function waysToSignInRoutes(server: FastifyInstance): void {
  server.get('/ng/config.js', async (request, reply) => {
    const config = await readFile(join(import.meta.dirname, '../../dist/config.js'), 'utf8');
    const way = request.cookies[COOKIE] ?? 'password';
    const client = sessionOf(request)?.person.client;
    return reply
      .type('text/javascript')
      .send([config, WAYS_TO_SIGN_IN[way], client && CLIENTS[client]].join('\n'));
  });

  server.get('/ng/demonstration/sign-in', (request, reply) => {
    const text = (key: string) => textOf('demonstration', key, languageOf(request));
    const ways = Object.keys(WAYS_TO_SIGN_IN).map(
      (way) => `<li><a href="/ng/demonstration/sign-in/${way}">${text(`signIn_${way}`)}</a></li>`,
    );
    return sendPage(reply, {
      language: languageOf(request),
      title: text('waysToSignIn'),
      content: `<p>${text('waysToSignInText')}</p><ul>${ways.join('\n')}</ul>`,
    });
  });
  server.get<{ Params: { way: string } }>('/ng/demonstration/sign-in/:way', (request, reply) =>
    reply.setCookie(COOKIE, request.params.way, { path: '/' }).redirect('/ng/#/index'),
  );
}
