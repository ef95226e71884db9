/*
 * Serves registration, password reset, the demonstration's mailbox and the deletion of an account.
 * Registration, reset and deletion all work on the shared people data in memory. A reset also puts
 * the new password into letters, which the mailbox page only reads. The two public forms start
 * with captchaFault and report a fault through refuse, as a text key turned into the reader's
 * language.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyReply } from 'fastify';
import type { RegisteredUser } from '../../src/app/account/registration/registration.ts';
import { SHOPS } from '../company/groups.ts';
import { addPerson, findPerson, people } from '../company/people.ts';
import { FRONT_END_2 } from '../company/person.ts';
import { formOf } from '../core/body.ts';
import { escapeHtml, sendPage } from '../core/page.ts';
import { sendCaptcha } from '../core/pictures.ts';
import { endSessionsOf, personOf } from '../core/sessions.ts';
import { languageOf, textOf } from '../core/texts.ts';
import { registrationCountries, registrationFields, shopField } from './registration-form.ts';
import { passwordFault } from './sign-in.routes.ts';

/** The same for everybody: the demonstration has nothing that a robot could want. */
const CAPTCHA = 'H4RLEN';

/** What would have been sent by e-mail. */
const letters: { address: string; password: string }[] = [];

interface Locale {
  country: string;
  language: string;
}

/** How accounts begin, get a new password, and end. */
export function accountRoutes(server: FastifyInstance): void {
  server.get('/webservices/public/captcha.png', (request, reply) => sendCaptcha(reply, CAPTCHA));

  server.get('/webservices/public/registration/selectLanguage', () => true);
  server.get('/webservices/public/registration/availableCountries', () => registrationCountries);
  // The shops are keyed by upper-case country codes, so 'gb' has to become 'GB' to find its towns.
  server.get<{ Querystring: Locale }>('/webservices/public/registration/fields', ({ query }) =>
    registrationFields(query.language, query.country.toUpperCase()),
  );
  server.get<{ Params: { town: string }; Querystring: Locale }>(
    '/webservices/public/registration/fieldupdated/town/:town/shop',
    ({ params, query }) => shopField(query.language, params.town),
  );
  server.post<{ Querystring: Locale }>(
    '/webservices/public/registration/register',
    (request, reply) => {
      const { language, country } = request.query;
      const entries = formOf(request);
      const { email = '', password = '', repeatedPassword = '' } = entries;
      const username = email.trim().toLowerCase();
      // The first fault wins, because ?? moves on only from null or undefined: picture, form of
      // the address, existing account, then password. The pattern wants something on both sides of
      // an @ and no white space, so 'ann@x' passes and 'ann x@y' doesn't.
      const fault =
        captchaFault(entries) ??
        (/^\S+@\S+$/.test(username) ? undefined : 'user.resetpasswordvalidationinvalidemail') ??
        (findPerson(username) && 'account_exists') ??
        passwordFault({ password: '' }, password, repeatedPassword);
      if (fault) return refuse(reply, textOf('core', fault, language));
      // The address serves as user name too, already trimmed and in lower case. Only these entries
      // are kept; the town and the shop, for instance, go no further. A language other than 'sv'
      // becomes 'en'.
      addPerson({
        username,
        email: username,
        password,
        firstname: entries['firstname'] ?? '',
        lastname: entries['lastname'] ?? '',
        language: language === 'sv' ? 'sv' : 'en',
        country: country.toUpperCase(),
        roles: [FRONT_END_2],
        groups: [SHOPS.id],
      });
      return reply.send({ username, password } satisfies RegisteredUser);
    },
  );

  server.post('/webservices/public/core/user/resetpassword', (request, reply) => {
    const entries = formOf(request);
    const address = entries['email']?.trim().toLowerCase() ?? '';
    const person = people.find((one) => one.email.toLowerCase() === address);
    const fault = captchaFault(entries) ?? (person ? undefined : 'no_such_address');
    if (fault) return refuse(reply, textOf('core', fault, languageOf(request)));
    // A UUID has its first hyphen after eight characters, so the slice holds hexadecimal digits
    // only: '3f2b8c1e-…' gives '3f2b8c1e'.
    const password = randomUUID().slice(0, 8);
    // The assertion holds because a missing person has already led to 'no_such_address' and a
    // return. The newest letter goes to the front, so the mailbox shows it first.
    Object.assign(person!, { password });
    letters.unshift({ address, password });
    return reply.send(true);
  });
  server.get('/ng/demonstration/mail', (request, reply) => {
    const language = languageOf(request);
    const text = (key: string) => textOf('demonstration', key, language);
    const received = letters.map(
      ({ address, password }) =>
        `<li>${escapeHtml(address)}<br />${text('newPassword')} <b>${password}</b></li>`,
    );
    return sendPage(reply, {
      language,
      title: text('mail'),
      content: `<p>${text('mailText')}</p><ul>${received.join('')}</ul>`,
    });
  });

  server.get('/webservices/core/dashboard/deletedata/enabled', () => ({ value: 'true' }));
  server.post('/webservices/core/user/setactive', (request, reply) => {
    // This path can only end an account: a value other than 'false', or none, is refused before
    // anything changes.
    if (formOf(request)['active'] !== 'false') return reply.code(400).send();
    const person = personOf(request);
    // A session holds the person object itself, so leaving the list wouldn't end it; that takes
    // the separate call below.
    people.splice(people.indexOf(person), 1);
    endSessionsOf(person);
    return reply.send(true);
  });
}

/**
 * Case and outer spaces don't count, so ' h4rlen ' passes. A form without an answer is treated as
 * a wrong one.
 */
const captchaFault = ({ answer = '' }: ReturnType<typeof formOf>): string | undefined =>
  answer.trim().toUpperCase() === CAPTCHA ? undefined : 'wrong_code';

const refuse = (reply: FastifyReply, localizedMessage: string): FastifyReply =>
  reply.code(400).send({ localizedMessage });
