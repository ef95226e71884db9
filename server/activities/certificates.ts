import type { FastifyReply, FastifyRequest } from 'fastify';
import { findActivity } from '../company/activities.ts';
import { enrolments, standingOf } from '../company/enrolments.ts';
import { peopleInCareOf } from '../company/managers.ts';
import { nameOf } from '../company/person.ts';
import { pdfOf } from '../core/pdf.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';
import { formatDate } from './activity-record.ts';

/** Sends what somebody has got for passing: to themselves, and to those who look after them. */
export function sendCertificate(
  request: FastifyRequest,
  reply: FastifyReply,
  enrolmentId: number,
): FastifyReply {
  const reader = personOf(request);
  const enrolment = enrolments.find(({ id }) => id === enrolmentId);
  const owner = [reader, ...peopleInCareOf(reader)].find(({ id }) => id === enrolment?.person);
  const activity = enrolment && findActivity(enrolment.activity);
  if (!owner || !activity?.diploma) return reply.code(404).send();
  const passedDate = enrolment?.passedDate ?? standingOf(owner, activity).passedDate;
  if (!passedDate) return reply.code(404).send();
  const lines = [inLanguage(activity.title, reader.language), formatDate(passedDate, reader)];
  return reply.type('application/pdf').send(pdfOf([{ title: nameOf(owner), lines }]));
}
