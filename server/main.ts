/**
 * The demonstration server: it stands in for a Velmora platform server, for trying out the app and
 * for the browser tests. Everything it knows lives in memory and is gone when it stops.
 */
import cookie from '@fastify/cookie';
import formbody from '@fastify/formbody';
import multipart from '@fastify/multipart';
import fastify, { type FastifyInstance } from 'fastify';
import { accountRoutes } from './account/accounts.routes.ts';
import { impersonationRoutes } from './account/impersonation.routes.ts';
import { profileRoutes } from './account/profile.routes.ts';
import { signInRoutes } from './account/sign-in.routes.ts';
import { singleSignOnRoutes } from './account/single-sign-on.routes.ts';
import { waysToSignInRoutes } from './account/ways-to-sign-in.routes.ts';
import { appStoreRoutes } from './core/app-store.routes.ts';
import { appRoutes } from './core/app.routes.ts';
import { coreRoutes } from './core/core.routes.ts';
import { fileRoutes } from './core/files.ts';
import { PASSWORD, people } from './core/people.ts';
import { requireSession } from './core/sessions.ts';
import { textRoutes } from './core/texts.routes.ts';
import { shellRoutes } from './shell/shell.routes.ts';

/** Every area of the platform adds its routes here. */
const areas: ((server: FastifyInstance) => void)[] = [
  appRoutes,
  textRoutes,
  coreRoutes,
  appStoreRoutes,
  fileRoutes,
  signInRoutes,
  singleSignOnRoutes,
  waysToSignInRoutes,
  accountRoutes,
  impersonationRoutes,
  profileRoutes,
  shellRoutes,
];

const server = fastify();
await server.register(cookie);
await server.register(formbody);
await server.register(multipart, { limits: { fileSize: 100_000_000 } });
server.addHook('onRequest', requireSession);
server.setNotFoundHandler((request, reply) =>
  reply.code(404).send({
    localizedMessage: `The demonstration server doesn't know ${request.method} ${request.url}`,
  }),
);
for (const area of areas) area(server);

// With 0, the system chooses a free one.
const port = Number(process.env['PORT'] ?? 8080);
try {
  await server.listen({ port, host: '127.0.0.1' });
} catch (error) {
  if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is taken. Set PORT to another one, for example PORT=${port + 1}.`);
  process.exit(1);
}

const accounts = people.filter((person) => person.demonstrates);
const width = Math.max(...accounts.map((person) => person.username.length));
const { port: openPort } = new URL(server.listeningOrigin);
console.log(`\nVelmora demonstration: http://localhost:${openPort}/\n`);
console.log(`Sign in with the password "${PASSWORD}" as`);
for (const { username, demonstrates } of accounts) {
  console.log(`  ${username.padEnd(width)}  ${demonstrates}`);
}
