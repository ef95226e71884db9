/*
 * Turns an enrolment id into a one-page PDF diploma. The id leads to an owner, an activity and a
 * date of passing, and a gap anywhere on that path ends in a 404. Drawing the page is separate and
 * takes values that are already resolved, so a caller with its own way of finding them can use it
 * directly.
 */
import type { FastifyReply, FastifyRequest } from 'fastify';
import { findActivity } from '../company/activities.ts';
import type { CompanyActivity } from '../company/activity.ts';
import { enrolments, standingOf } from '../company/enrolments.ts';
import { peopleInCareOf } from '../company/managers.ts';
import { nameOf, type Person } from '../company/person.ts';
import { pdfOf } from '../core/pdf.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage, type Wording } from '../core/texts.ts';
import { formatDate } from './activity-record.ts';

/** Sends what somebody has got for passing: to themselves, and to those who look after them. */
export function sendCertificate(
  request: FastifyRequest,
  reply: FastifyReply,
  enrolmentId: number,
): FastifyReply {
  const reader = personOf(request);
  const enrolment = enrolments.find(({ id }) => id === enrolmentId);
  // The reader comes first and the people in their care follow. An enrolment of anybody else finds
  // no owner and gets the same 404 as an unknown id.
  const owner = [reader, ...peopleInCareOf(reader)].find(({ id }) => id === enrolment?.person);
  const activity = enrolment && findActivity(enrolment.activity);
  if (!owner || !activity?.diploma) return reply.code(404).send();
  // The date on the enrolment wins; the person's standing is consulted just when the enrolment has
  // none.
  const passedDate = enrolment?.passedDate ?? standingOf(owner, activity).passedDate;
  if (!passedDate) return reply.code(404).send();
  return sendDiploma(reply, { owner, activity, passedDate, reader });
}

export function sendDiploma(
  reply: FastifyReply,
  {
    owner,
    activity,
    passedDate,
    reader = owner,
  }: { owner: Person; activity: CompanyActivity; passedDate: Date; reader?: Person },
): FastifyReply {
  // Wording and date format follow the reader, not the owner, so a manager sees a colleague's
  // diploma in the manager's own language.
  const text = (...wording: Wording) => inLanguage(wording, reader.language);
  const lines = [
    nameOf(owner),
    text('has passed', 'har klarat'),
    text(...activity.title),
    formatDate(passedDate, reader),
  ];
  const page = { title: text('Diploma', 'Diplom'), lines, isDiploma: true };
  return reply.type('application/pdf').send(pdfOf([page]));
}
