/**
 * The demonstration server: it stands in for a Velmora platform server, for trying out the app and
 * for the browser tests. Everything it knows lives in memory and is gone when it stops.
 */
import cookie from '@fastify/cookie';
import formbody from '@fastify/formbody';
import multipart from '@fastify/multipart';
import fastify from 'fastify';
import { areas } from './areas.ts';
import { PASSWORD } from './company/person.ts';
import { people } from './company/people.ts';
import { addArea } from './core/area.ts';
import { writeEmptyValues } from './core/empty-answers.ts';
import { requireSession } from './core/sessions.ts';

const server = fastify();
await server.register(cookie);
await server.register(formbody);
await server.register(multipart, { limits: { fileSize: 100_000_000 } });
// Some requests have no body, and say that it is JSON.
const parseJson = server.getDefaultJsonParser('error', 'error');
server.removeContentTypeParser('application/json');
server.addContentTypeParser<string>(
  'application/json',
  { parseAs: 'string' },
  (request, body, use) => (body ? parseJson(request, body, use) : use(null)),
);
server.addHook('onRequest', requireSession);
server.addHook('preSerialization', async (_request, _reply, answer) => writeEmptyValues(answer));
server.setNotFoundHandler((request, reply) =>
  reply.code(404).send({
    localizedMessage: `The demonstration server doesn't know ${request.method} ${request.url}`,
  }),
);
for (const area of areas) addArea(server, area);

// With 0, the system chooses a free one.
await server.listen({ port: Number(process.env['PORT'] ?? 8080), host: '127.0.0.1' });

const accounts = people.filter((person) => person.demonstrates);
const width = Math.max(...accounts.map((person) => person.username.length));
const { port: openPort } = new URL(server.listeningOrigin);
console.log(`\nVelmora demonstration: http://localhost:${openPort}/\n`);
console.log(`Sign in with the password "${PASSWORD}" as`);
for (const { username, demonstrates } of accounts) {
  console.log(`  ${username.padEnd(width)}  ${demonstrates}`);
}
