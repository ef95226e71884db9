import type { FastifyReply, FastifyRequest } from 'fastify';
import { personOf } from '../../core/sessions.ts';
import { runWithId } from './runs.ts';

/** What somebody answers is theirs alone, but their manager may read it. */
export async function requireOwnResult(
  request: FastifyRequest,
  reply: FastifyReply,
): Promise<void> {
  const { params, query, body } = request;
  // A request may name several, and its route goes by any of them.
  const ids = [params, query, body].flatMap((part) => {
    const { result, resultid } = (part ?? {}) as { result?: unknown; resultid?: unknown };
    return [result, resultid].filter((id) => id !== undefined);
  });
  if (!ids.every((id) => isOwnResult(request, id) || isReadByManager(request, id))) {
    await reply.code(404).send();
  }
}

export const isOwnResult = (request: FastifyRequest, id: unknown): boolean =>
  runWithId(Number(id), personOf(request)) !== undefined;

const isReadByManager = (request: FastifyRequest, id: unknown): boolean =>
  request.method === 'GET' && runWithId(Number(id))?.person.manager === personOf(request).id;
