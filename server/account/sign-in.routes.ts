/*
 * Signs people in and out, and lets them check and change their password. Three ways in lead to
 * startSession: the app's login request, a remembered login token, and the browser's form. The
 * first and the last go through whoSignsIn, which for people with a second factor relies on an
 * earlier preauthenticate request having put them in awaitingKey. That set lives in memory, so a
 * restart sends them back to the password step. Refusals share one wording helper, and password
 * rules sit in passwordFault, used by both the validating and the changing routes.
 */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { findPerson } from '../company/people.ts';
import type { Person } from '../company/person.ts';
import { formOf } from '../core/body.ts';
import { sendPage } from '../core/page.ts';
import {
  endSession,
  hasLoginToken,
  personOf,
  sessionOf,
  signedInUser,
  startSession,
} from '../core/sessions.ts';
import { languageOf, textOf } from '../core/texts.ts';
import { whoShares } from './ways-to-sign-in.routes.ts';

/** What the second step of the sign-in asks for. A real platform would send each person a new one. */
const CONFIRMATION_KEY = '123456';
/** People whose password was right, and who now have to give the confirmation key. */
const awaitingKey = new Set<Person>();

/** The person who signs in with this user name and password, or with the confirmation key. */
function whoSignsIn(username: string, secret: string): Person | undefined {
  // A shared account such as 'fr' stands for the learner, so it has to be tried before the name
  // itself is looked up among the people.
  const sharer = whoShares(username, secret);
  if (sharer) return sharer;
  const person = findPerson(username);
  // An unknown name and a locked person end alike here; refusal looks the person up again to tell
  // the two apart in words.
  if (!person || person.locked) return undefined;
  // Without a second factor the secret is the password, and the confirmation key plays no part.
  if (!person.needsSecondFactor) return secret === person.password ? person : undefined;
  // With a second factor the secret is the key, no longer the password. The order matters: delete
  // runs only when the key is right, and is true only for somebody who was waiting. So a wrong key
  // leaves the person waiting, while a right one uses up the wait, and the next sign-in has to
  // start with preauthenticate again.
  return secret === CONFIRMATION_KEY && awaitingKey.delete(person) ? person : undefined;
}

/**
 * An unknown name gets the same words as a wrong password; only a locked person is told something
 * else.
 */
const refusal = (username: string, language: string): string =>
  textOf(
    'core',
    findPerson(username)?.locked ? 'user_is_locked' : 'username_or_password_invalid',
    language,
  );

/** Why this can't be the new password, or nothing when it can. */
export function passwordFault(
  person: Pick<Person, 'password'>,
  password: string,
  repeated: string,
): string | undefined {
  // The first fault found is the one reported: 'abc' repeated as 'abd' is called different, not
  // too short.
  if (password !== repeated) return 'password_differs';
  if (password.length < 8) return 'password_too_short';
  // Seven characters are too few and eight will do, unless they are the password the person
  // already has.
  return password === person.password ? 'password_unchanged' : undefined;
}

/** The user name and the secret in the request's header. */
export function basicCredentials(request: FastifyRequest): [username: string, secret: string] {
  // Without the header this becomes an empty text, and both parts of the result are then empty
  // strings rather than undefined.
  const basic = request.headers.authorization?.replace(/^Basic /, '') ?? '';
  const [username = '', secret = ''] = Buffer.from(basic, 'base64').toString().split(':');
  return [username, secret];
}

export function signInRoutes(server: FastifyInstance): void {
  server.get('/webservices/public/core/user/authenticated', (request, reply) => {
    const session = sessionOf(request);
    // Nobody signed in is a 401 here, whereas the alive route below answers 200 with the text
    // 'true' or 'false'.
    return session ? reply.send(signedInUser(session)) : reply.code(401).send();
  });
  server.get('/webservices/public/core/user/alive', (request, reply) =>
    reply.type('text/plain; charset=utf-8').send(String(sessionOf(request) !== undefined)),
  );
  server.get('/webservices/public/core/user/ssoredirect', () => ({ value: null }));

  // The phone app signs in with a request of its own ...
  server.post('/webservices/core/user/login', (request, reply) => {
    const { username = '', password = '' } = formOf(request);
    const person = whoSignsIn(username, password);
    // startSession needs the reply, so it has to run before the reply is sent; as an argument of
    // send it does.
    if (person) return reply.send(signedInUser(startSession(reply, person)));
    return reply.code(401).send({ localizedMessage: refusal(username, languageOf(request)) });
  });
  server.get<{ Params: { username: string } }>(
    '/webservices/public/core/user/locked/:username',
    (request) => ({ value: refusal(request.params.username, languageOf(request)) }),
  );

  // ... or with the login token that it remembered.
  server.post('/webservices/public/core/user/token', (request, reply) => {
    const { username = '', token = '' } = formOf(request);
    const person = findPerson(username);
    // Comparing with undefined, instead of relying on the person's truthiness, keeps a missing
    // person out of the answer: the body is then false.
    const known = person !== undefined && hasLoginToken(person, token);
    return reply.code(known ? 200 : 401).send(known);
  });
  server.post('/tokenlogin/index.jsp', (request, reply) => {
    const [username, token] = basicCredentials(request);
    const person = findPerson(username);
    if (!person || !hasLoginToken(person, token)) return reply.code(401).send(false);
    // The token route above only tells whether the token is known; this one also opens a session.
    startSession(reply, person);
    return reply.send(true);
  });

  // A browser posts the sign-in form, and the answer is a page.
  server.post('/ng/j_security_check', (request, reply) => {
    const { j_username: username = '', j_password: password = '' } = formOf(request);
    const person = whoSignsIn(username, password);
    if (person) {
      startSession(reply, person);
      // A 303 makes the browser fetch the start page with GET instead of posting the form again.
      return reply.redirect('/ng/', 303);
    }
    const language = languageOf(request);
    return sendPage(reply.code(401), {
      language,
      title: textOf('demonstration', 'signInFailed', language),
      content: `<p>${refusal(username, language)}</p>
        <a class="button" href="/ng/login.html">${textOf('demonstration', 'tryAgain', language)}</a>`,
    });
  });

  // Everybody but those with a second factor is exempt from it.
  server.get('/webservices/public/core/user/authentication', () => ({ type: 'TWO_FACTOR' }));
  server.get<{ Params: { username: string } }>(
    '/webservices/public/core/user/twofactorskip/:username',
    ({ params }) => ({ value: String(!findPerson(params.username)?.needsSecondFactor) }),
  );
  server.post('/webservices/public/:plugin/preauthenticate', (request, reply) => {
    const { username = '', password = '' } = formOf(request);
    const person = findPerson(username);
    // An unknown person has the password undefined, which never equals the posted text, so past
    // this test there is a person. Locked people are refused even with the right password.
    if (person?.password !== password || person.locked) {
      return reply.code(401).send({ localizedMessage: refusal(username, languageOf(request)) });
    }
    // Opens no session yet: whoSignsIn takes the person out again once the key arrives. Asking
    // twice changes nothing, as a set holds each person once.
    awaitingKey.add(person);
    return reply.send(true);
  });

  server.get('/webservices/core/user/logout', (request, reply) => {
    endSession(request, reply);
    return reply.code(204).send();
  });
  server.get('/ng/public/loggedout.jsf', (request, reply) => {
    const language = languageOf(request);
    return sendPage(reply, {
      language,
      title: textOf('demonstration', 'signedOut', language),
      content: `<a class="button" href="/ng/">${textOf('demonstration', 'signInAgain', language)}</a>`,
    });
  });

  server.get(
    '/webservices/core/user/getPasswordStatus',
    (request) => personOf(request).mustChangePassword ?? false,
  );
  const refusePassword = (request: FastifyRequest, reply: FastifyReply, fault: string) =>
    reply
      .code(400)
      .type('text/plain; charset=utf-8')
      .send(textOf('core', fault, languageOf(request)));

  // The profile changes the password through addresses of its own.
  for (const area of ['core/user', 'profile']) {
    // Both areas get the same two routes, so a change in here holds for core/user and profile
    // alike.
    server.post(`/webservices/${area}/validatepassword`, (request, reply) => {
      const { password = '', repeatPassword = '' } = formOf(request);
      const fault = passwordFault(personOf(request), password, repeatPassword);
      return fault ? refusePassword(request, reply, fault) : reply.send(true);
    });
    server.post(`/webservices/${area}/changepassword`, (request, reply) => {
      const { newpass = '' } = formOf(request);
      const person = personOf(request);
      // The request holds the new password just once, so it is passed as its own repetition and
      // only the length and the old password can cause a fault.
      const fault = passwordFault(person, newpass, newpass);
      if (fault) return refusePassword(request, reply, fault);
      person.password = newpass;
      // Without this, getPasswordStatus would go on asking for a change.
      person.mustChangePassword = false;
      return reply.send(true);
    });
  }
}
