import { randomUUID } from 'node:crypto';
import type { FastifyReply, FastifyRequest } from 'fastify';
import type { SignedInUser } from '../../src/app/core/server/current-user.ts';
import { userData, type Person } from '../company/person.ts';

interface Session {
  person: Person;
  /** Who really sits there, while a manager acts as `person`. */
  impersonator?: Person;
  /** Lets the phone app sign in again without the password, until the user signs out. */
  loginToken: string;
}

const COOKIE = 'velmora-demonstration';
const sessions = new Map<string, Session>();

declare module 'fastify' {
  interface FastifyContextConfig {
    /** Signed-out visitors get here, too. The route itself says what they may have. */
    isPublic?: boolean;
  }
}

/** What works before anybody has signed in. Every other address needs a session, or a public route. */
const PUBLIC_ADDRESSES = [
  /^\/$/,
  /^\/ng(\/(?!admin\/)|$)/,
  /^\/webservices\/(public\/|core\/user\/login$)/,
  /^\/(token|form|adfs|wsfed|openid|bankid|oauth2)login(\/|$)/,
  /^\/support(oauth2)?(\/|$)/,
];

export async function requireSession(request: FastifyRequest, reply: FastifyReply): Promise<void> {
  const path = request.url.replace(/\?.*/, '');
  if (sessionOf(request) || request.routeOptions.config.isPublic) return;
  if (!PUBLIC_ADDRESSES.some((address) => address.test(path))) await askToSignIn(reply);
}

export const askToSignIn = (reply: FastifyReply): FastifyReply =>
  reply.code(401).send({ localizedMessage: 'Please sign in.' });

export const sessionOf = (request: FastifyRequest): Session | undefined =>
  sessions.get(request.cookies[COOKIE] ?? '');

/** The signed-in person. Only for routes that need a session. */
export function personOf(request: FastifyRequest): Person {
  const session = sessionOf(request);
  if (!session) throw new Error(`${request.url} is public: there may be nobody signed in`);
  return session.person;
}

export function startSession(reply: FastifyReply, person: Person): Session {
  const id = randomUUID();
  const session = { person, loginToken: randomUUID() };
  sessions.set(id, session);
  reply.setCookie(COOKIE, id, { path: '/', httpOnly: true, sameSite: 'lax' });
  return session;
}

export function endSession(request: FastifyRequest, reply: FastifyReply): void {
  sessions.delete(request.cookies[COOKIE] ?? '');
  reply.clearCookie(COOKIE, { path: '/' });
}

export function endSessionsOf(person: Person): void {
  for (const [id, session] of sessions) {
    if (session.person === person) sessions.delete(id);
  }
}

export const hasLoginToken = (person: Person, token: string): boolean =>
  [...sessions.values()].some(
    (session) =>
      session.loginToken === token && (session.impersonator ?? session.person) === person,
  );

export const signedInUser = ({ person, impersonator, loginToken }: Session): SignedInUser => ({
  ...userData(person),
  impersonate: impersonator !== undefined,
  token: loginToken,
});
