import type { FastifyRequest } from 'fastify';

/** The fields of a posted form. */
export const formOf = (request: FastifyRequest): Record<string, string | undefined> =>
  (request.body ?? {}) as Record<string, string | undefined>;
