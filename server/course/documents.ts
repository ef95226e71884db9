/*
 * Answers requests for single pages of shared files, for a person's notes on such files, and for
 * diplomas. Each route works for the person of the request: notes are filed under their id, shared
 * files are looked up with their request, and a diploma needs a pass of their own. Notes live in
 * memory, in one map that the routes for reading, saving and downloading share through notesOf, so
 * they are gone when the server restarts. The exported area joins the routes with the texts of the
 * readers.
 */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { PageNote } from '../../src/app/files/data/file-sharing.ts';
import { sendDiploma } from '../activities/certificates.ts';
import { findActivity } from '../company/activities.ts';
import { lastPassed } from '../company/enrolments.ts';
import { fileAt } from '../company/files.ts';
import { nameOf } from '../company/person.ts';
import type { Area } from '../core/area.ts';
import { formOf } from '../core/body.ts';
import { pdfOf, type PdfPage } from '../core/pdf.ts';
import { personOf } from '../core/sessions.ts';
import { sharedFile } from '../spaces/file-sharing.routes.ts';
import { attemptOf } from './attempts.ts';

/** By person and file. */
const notes = new Map<string, PageNote[]>();
/**
 * One count for all people and files, raised before use, so the first note gets 1 and no two share
 * an id.
 */
let latestNote = 0;

/**
 * Gives the stored list itself, not a copy, so what a caller pushes is kept. The file goes through
 * Number, so that "17" from a path and "17" from a query, or "017", meet under one key.
 */
function notesOf(request: FastifyRequest, file: unknown): PageNote[] {
  const key = `${personOf(request).id} ${Number(file)}`;
  const own = notes.get(key) ?? [];
  notes.set(key, own);
  return own;
}

const sendPdf = (reply: FastifyReply, pages: PdfPage[]) =>
  reply.type('application/pdf').send(pdfOf(pages));

/** One page of a shared file, to print it. */
function pageRoutes(server: FastifyInstance): void {
  server.get<{ Querystring: { fileid?: string; page?: string } }>(
    '/filesharing/pdfreader/page.pdf',
    (request, reply) => {
      const { fileid, page: number } = request.query;
      const shared = sharedFile(request, fileid);
      // Pages are asked for from 1 but stored from 0: page=1 reads index 0. A number that is
      // missing or out of range finds no page and ends in the 404 below.
      const page = fileAt(shared?.file?.path ?? '')?.pages?.[Number(number) - 1];
      // The page is spread into a new object, so clearing begins for this print leaves the file's
      // own page as it was.
      return page ? sendPdf(reply, [{ ...page, begins: undefined }]) : reply.code(404).send();
    },
  );
}

/** What people note on the pages of shared files. */
function noteRoutes(server: FastifyInstance): void {
  server.get<{ Querystring: { classid?: string } }>('/webservices/activities/notes/', (request) =>
    notesOf(request, request.query.classid),
  );
  server.post<{ Params: { file: string; page: string } }>(
    '/webservices/activities/notes/FILESHARING/:file/:page/:again/',
    (request) => {
      const { file, page } = request.params;
      const own = notesOf(request, file);
      // There is one note for each page, and instanceid is the page's number. The first save for
      // page 3 adds a note; a later one finds it, keeps its id and replaces the text.
      let note = own.find(({ instanceid }) => instanceid === Number(page));
      if (!note) own.push((note = { id: ++latestNote, instanceid: Number(page), note: '' }));
      // A form without the field empties the note, but the note stays in the list and in the
      // download.
      note.note = formOf(request)['note'] ?? '';
      return note;
    },
  );
  server.get<{ Querystring: { classid?: string } }>(
    '/activities/note/servlets/download.pdf',
    (request, reply) => {
      // Sorting makes a new array, so the stored order stays. Notes on pages 5 and 2 come out as
      // the line for 2, a blank one, the line for 5 and a blank one.
      const lines = notesOf(request, request.query.classid)
        .toSorted((one, other) => one.instanceid - other.instanceid)
        .flatMap(({ instanceid, note }) => [`${instanceid}: ${note}`, '']);
      return sendPdf(reply, [{ title: nameOf(personOf(request)), lines }]);
    },
  );
}

/**
 * The diploma of a course that somebody has passed, also when they have begun anew since then. The course
 * itself names it by their access.
 */
function diplomaRoutes(server: FastifyInstance): void {
  server.get<{ Querystring: { componentid?: string; componentaccessid?: string } }>(
    '/servlet/com.brenlow.velmora.sequencer.diploma.servlets.DiplomaServlet',
    (request, reply) => {
      const { componentid, componentaccessid } = request.query;
      const person = personOf(request);
      const access = Number(componentaccessid);
      // An access above 0 decides alone: somebody else's gives no attempt, and the class then
      // falls to 0 below instead of to componentid. Without an access, Number gives NaN, which
      // isn't above 0, and componentid is read.
      const classid = access > 0 ? attemptOf(person, access)?.course.classid : Number(componentid);
      const course = findActivity({ type: 'SEQUENCER', classid: classid ?? 0 });
      const passedDate = course && lastPassed(person, course);
      // A course without a diploma and one the person hasn't passed get the same 404.
      if (!course?.diploma || !passedDate) return reply.code(404).send();
      return sendDiploma(reply, { owner: person, activity: course, passedDate });
    },
  );
}

/** Documents to read, diplomas as files, and notes in them. */
export const documents: Area = {
  routes: [pageRoutes, noteRoutes, diplomaRoutes],
  texts: {
    core: {
      download: ['Download', 'Ladda ner'],
      fullscreen_enter: ['Full screen', 'Helskärm'],
      fullscreen_exit: ['Leave full screen', 'Lämna helskärm'],
      next: ['Next', 'Nästa'],
      previous: ['Previous', 'Föregående'],
      print: ['Print', 'Skriv ut'],
      search: ['Search', 'Sök'],
      show_notes: ['Notes', 'Anteckningar'],
      show_outline: ['Contents', 'Innehåll'],
      show_snapshots: ['Pages', 'Sidor'],
    },
    activities: {
      add: ['Add', 'Lägg till'],
      note: ['Note', 'Anteckning'],
      note_cancel: ['Cancel', 'Avbryt'],
      note_save: ['Save', 'Spara'],
      notes: ['Notes', 'Anteckningar'],
      of: ['of', 'av'],
      page: ['Page', 'Sida'],
      view_all: ['All', 'Alla'],
      view_diploma_help_text: [
        'To print your diploma, open it on a computer.',
        'Öppna diplomet på en dator om du vill skriva ut det.',
      ],
      zoomIn: ['Zoom in', 'Zooma in'],
      zoomOut: ['Zoom out', 'Zooma ut'],
    },
    sequencer: {
      studyplanTitle: ['Part', 'Del'],
      studyplanStatus: ['Status', 'Status'],
      studyplanScore: ['Points', 'Poäng'],
      studyplanTimeSpent: ['Time spent', 'Tidsåtgång'],
    },
  },
};
