/*
 * Hands out the papers of classroom courses: descriptions, participant lists, certificates,
 * calendar entries and course files, and the page that stands in for an online meeting. Apart from
 * the description and the meeting, access hangs on a booking: the person's enrolments lead to a
 * class, and the class to its sessions and files. Whatever can't be reached along that path gives
 * a 404, the same as something that doesn't exist. Certificates leave this check to
 * sendCertificate.
 */
import type { FastifyInstance, FastifyReply } from 'fastify';
import { activityAt } from '../activities/activities.routes.ts';
import { activityRecord } from '../activities/activity-record.ts';
import { sendCertificate } from '../activities/certificates.ts';
import { activities } from '../company/activities.ts';
import type { CompanyActivity } from '../company/activity.ts';
import { bookingsOf, classWithId } from '../company/bookings.ts';
import { enrolmentsOf } from '../company/enrolments.ts';
import { type CompanyFile, fileAt } from '../company/files.ts';
import { personWithId } from '../company/people.ts';
import { nameOf, type Person } from '../company/person.ts';
import { escapeHtml, sendPage } from '../core/page.ts';
import { pdfOf, type PdfPage } from '../core/pdf.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage, languageOf, textOf } from '../core/texts.ts';
import { bookingId, fileWithId } from './classroom-records.ts';
import { MEETINGS } from './classroom.routes.ts';

const SERVLETS = '/servlet/com.brenlow.velmora.zoruzazozirudav.servlets';

/** What there is to read, print and keep about a classroom course, and where it meets online. */
export function classroomDocumentRoutes(server: FastifyInstance): void {
  server.get<{ Querystring: { courseid?: string; classid?: string } }>(
    `${SERVLETS}.CourseDetailsServlet`,
    (request, reply) => {
      const { courseid, classid } = request.query;
      // The number is tried as a course first and as a class second. With classid 5 alone, course
      // 5 wins over class 5; with both given, courseid is tried first and classid serves for the
      // class.
      const course =
        activityAt('ZORUZAZOZIRUDAV_COURSE', Number(courseid ?? classid)) ??
        activityAt('ZORUZAZOZIRUDAV_COURSE_CLASS', Number(classid));
      return course
        ? sendPdf(reply, [descriptionOf(personOf(request), course)])
        : reply.code(404).send();
    },
  );
  server.get<{ Querystring: { sessionid?: string } }>(
    `${SERVLETS}.ParticipantsListServlet`,
    (request, reply) => {
      const id = Number(request.query.sessionid);
      // A session doesn't name its class, so the classes of all activities are searched for the
      // one that holds it.
      const courseClass = activities
        .flatMap(({ classes = [] }) => classes)
        .find(({ sessions }) => sessions.some((session) => session.id === id));
      const bookings = courseClass ? bookingsOf(courseClass) : [];
      // Any booking in the class is enough to read the list, whichever of its sessions it covers.
      // An unknown session has no bookings and so ends in the 404 too.
      const isIn = bookings.some(({ person }) => person === personOf(request).id);
      if (!isIn) return reply.code(404).send();
      // The list itself is narrower: it names those booked for this very session and leaves out
      // the waiting list.
      const lines = bookings
        .filter(({ sessions, status }) => sessions.includes(id) && status !== 'WAITING')
        .map(({ person }) => nameOf(personWithId(person)!));
      const title = textOf('zoruzazozirudav', 'participantsList', languageOf(request));
      return sendPdf(reply, [{ title, lines }]);
    },
  );
  server.get<{ Querystring: { registrationsessionid?: string } }>(
    `${SERVLETS}.CertificateServlet`,
    (request, reply) =>
      sendCertificate(request, reply, bookingId(Number(request.query.registrationsessionid))),
  );
  server.get<{ Querystring: { instanceid?: string } }>(
    '/zoruzazozirudav/servlets/calendar.ics',
    (request, reply) => {
      const person = personOf(request);
      const id = Number(request.query.instanceid);
      const booking = enrolmentsOf(person).find((one) => one.id === id);
      // An enrolment without a class is looked up as -1, and the empty object keeps the
      // destructuring from failing when no class is found.
      const { sessions } = classWithId(booking?.class ?? -1)?.courseClass ?? {};
      if (!booking || !sessions) return reply.code(404).send();
      // A booking may cover just some sessions of the class, and each of those becomes its own
      // event. Booking 12 and session 3 give a UID that starts with 12-3, which stays the same on
      // every download, so a calendar can recognise the event. The comma in the place is escaped
      // because iCalendar uses a bare comma as a separator.
      const events = sessions
        .filter((session) => booking.sessions.includes(session.id))
        .flatMap(({ id: session, title, place, start, end }) => [
          'BEGIN:VEVENT',
          `UID:${booking.id}-${session}@harlen.example`,
          `DTSTAMP:${calendarTime(new Date())}`,
          `DTSTART:${calendarTime(start)}`,
          `DTEND:${calendarTime(end)}`,
          `SUMMARY:${inLanguage(title, person.language)}`,
          `LOCATION:${place ? `${place.name}\\, ${place.city}` : ''}`,
          'END:VEVENT',
        ]);
      const lines = ['BEGIN:VCALENDAR', 'VERSION:2.0', 'PRODID:-//Velmora//Demonstration//EN'];
      // iCalendar asks for a carriage return and line feed after each line, hence the join below.
      return reply
        .type('text/calendar')
        .header('content-disposition', 'attachment; filename="calendar.ics"')
        .send([...lines, ...events, 'END:VCALENDAR', ''].join('\r\n'));
    },
  );

  // The reader's address has no query.
  server.get<{ Params: { file: string } }>(
    '/zoruzazozirudav/courseprogramme/:file/:session',
    (request, reply) => {
      // The address carries the id as fileid=12; without the prefix removed, Number would give
      // NaN.
      const file = fileWithId(Number(request.params.file.replace('fileid=', '')));
      // This compares objects, not ids, so it relies on fileWithId and fileAt returning the same
      // object for the same file.
      const isTheirs = file && handedOutTo(personOf(request)).includes(file);
      return isTheirs ? sendFile(reply, file) : reply.code(404).send();
    },
  );
  server.get<{ Querystring: { path?: string } }>(
    '/servlet/com.brenlow.velmora.core.vfs.servlets.VFSDownloadServlet',
    (request, reply) => {
      // Keeps what follows the last slash, so a/b/plan.pdf becomes plan.pdf. The folders are
      // ignored, and the name is searched among the person's own course files, not on a disk.
      const name = request.query.path?.replace(/.*\//, '');
      const file = handedOutTo(personOf(request)).find((one) => one.name === name);
      return file ? sendFile(reply, file) : reply.code(404).send();
    },
  );

  // Gives the address of the meeting page below as an absolute link, since the client opens it by
  // itself.
  server.get<{ Params: { id: string } }>('/webservices/webconference/launch/:id', (request) => ({
    url: `${request.protocol}://${request.host}${MEETINGS}/${request.params.id}`,
  }));
  // The session in the address isn't looked up: the page is the same for every meeting.
  server.get(`${MEETINGS}/:session`, (request, reply) => {
    const language = languageOf(request);
    const text = (key: string) => textOf('demonstration', key, language);
    const content = `<p>${escapeHtml(text('meetingText'))}</p>`;
    return sendPage(reply, { language, title: text('meeting'), content });
  });
}

const sendPdf = (reply: FastifyReply, pages: PdfPage[]) =>
  reply.type('application/pdf').send(pdfOf(pages));

/**
 * The name is percent-encoded in UTF-8 because a header can't carry letters such as å as they are:
 * å.pdf is sent as %C3%A5.pdf. With inline, a browser shows the file if it can instead of saving
 * it.
 */
const sendFile = (reply: FastifyReply, { type, name, bytes }: CompanyFile) =>
  reply
    .type(type)
    .header('content-disposition', `inline; filename*=UTF-8''${encodeURIComponent(name)}`)
    .send(bytes);

/** The files of the courses, classes and sessions for which this person is registered. */
const handedOutTo = (person: Person): CompanyFile[] =>
  enrolmentsOf(person)
    .flatMap((booking) => classWithId(booking.class ?? -1) ?? [])
    .flatMap(({ course, courseClass }) => [
      ...(course.materials ?? []),
      ...(courseClass.materials ?? []),
      ...courseClass.sessions.flatMap(({ programmes = [] }) => programmes),
    ])
    .map((path) => fileAt(path)!);

/**
 * Makes a plain page from the description: tags are dropped, and the words are set again in lines
 * of at most 80 characters. The teaser comes first and isn't wrapped.
 */
function descriptionOf(person: Person, course: CompanyActivity): PdfPage {
  const { title = '', teaser = '', description = '' } = activityRecord(person, course);
  const words = description.replace(/<[^>]*>/g, '').split(/\s+/);
  // The empty second entry is the line that the loop starts to fill; without it, the description
  // would run on from the teaser.
  const lines = [teaser, ''];
  for (const word of words) {
    const line = `${lines.at(-1)} ${word}`.trim();
    // A line of 76 characters takes a word of three letters, since 76 + 1 + 3 = 80, but one of
    // four makes 81 and starts a new line. A single word longer than 80 is not split and gets a
    // line of its own.
    if (line.length > 80) lines.push(word);
    else lines[lines.length - 1] = line;
  }
  return { title, lines };
}

/** 20270114T093000Z */
const calendarTime = (date: Date): string => date.toISOString().replace(/[-:]|\.\d+/g, '');
