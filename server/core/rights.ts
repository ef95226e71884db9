import type { FastifyReply, FastifyRequest } from 'fastify';
import { MANAGER } from '../company/person.ts';
import { personOf } from './sessions.ts';
import { inLanguage, languageOf, type Wording } from './texts.ts';

/** Answers with this status, and tells the user why. */
export const refuse = (reply: FastifyReply, status: number, reason: Wording): FastifyReply =>
  reply
    .code(status)
    .send({ localizedMessage: inLanguage(reason, languageOf(reply.request as FastifyRequest)) });

export const refuseEmpty = (reply: FastifyReply): FastifyReply =>
  refuse(reply, 400, ['Please write something first.', 'Skriv något först.']);

/** The guard of what only managers may see and do. */
export async function requireManager(request: FastifyRequest, reply: FastifyReply): Promise<void> {
  if (personOf(request).roles.includes(MANAGER)) return;
  await refuse(reply, 403, ['This is for managers only.', 'Det här är bara för chefer.']);
}
