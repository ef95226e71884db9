import type { FastifyReply, FastifyRequest } from 'fastify';
import { personOf } from '../../core/sessions.ts';
import { runWithId } from './runs.ts';

/** What somebody answers is theirs alone, but their manager may read it. */
export async function requireOwnResult(
  request: FastifyRequest,
  reply: FastifyReply,
): Promise<void> {
  const { method, params, query, body } = request;
  const fields = Object.assign({}, params, query, body) as { result?: string; resultid?: string };
  const id = fields.result ?? fields.resultid;
  if (id === undefined || isOwnResult(request, id)) return;
  const person = runWithId(Number(id))?.person;
  if (method === 'GET' && person?.manager === personOf(request).id) return;
  await reply.code(404).send();
}

export const isOwnResult = (request: FastifyRequest, id: unknown): boolean =>
  runWithId(Number(id), personOf(request)) !== undefined;
