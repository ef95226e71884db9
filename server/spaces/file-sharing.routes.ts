/*
 * Serves the shared files and the folders they lie in: as records for browsing, as pictures and as
 * downloads, and takes in pictures for the folders of learning spaces. Requests for one file go
 * through sharedFile and those for one folder through ownFolder, which both ask whether the folder
 * is open to the person. folderRecord then builds the answer, calling itself for the inner folders
 * and fileEntry for the files.
 */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { FileCategory, FileEntry } from '../../src/app/files/data/file-sharing.ts';
import { activities, findActivity } from '../company/activities.ts';
import type { CompanyActivity } from '../company/activity.ts';
import { advance, enrol, enrolmentOf } from '../company/enrolments.ts';
import { type CompanyFile, fileAt } from '../company/files.ts';
import {
  filesIn,
  fileTags,
  type Folder,
  foldersIn,
  folderWithId,
  isFolderOpenTo,
  share,
} from '../company/folders.ts';
import { spaces } from '../company/spaces.ts';
import { keepUpload, sendFile } from '../core/files.routes.ts';
import { refuse } from '../core/rights.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage, type Wording } from '../core/texts.ts';

const FILES = '/webservices/filesharing';

/**
 * Stands in for a folder at the very top, where no real one exists. The client asks for it as -1
 * but gets it back with the id 0.
 */
const EVERYTHING = { id: 0, title: ['Files', 'Filer'] } as const;

/** The files that the company shares. Whoever has opened one has done what there is to do with it. */
export function fileSharingRoutes(server: FastifyInstance): void {
  // Both paths give the same answer.
  for (const path of ['file', 'v2/file']) {
    server.get<WithId>(`${FILES}/${path}/:id`, (request, reply) => {
      const shared = sharedFile(request, request.params.id);
      return shared ? reply.send(fileEntry(request, shared)) : refuseAccess(reply);
    });
  }

  server.get(`${FILES}/v2/categories/tags`, (request) =>
    fileTags.map(({ id, title }) => ({
      id,
      title: inLanguage(title, personOf(request).language),
    })),
  );
  // A tag is presented as if it were a folder without inner folders, so the client can show both
  // alike. An id that isn't a number becomes NaN, matches no tag and ends in the 404.
  server.get<WithId>(`${FILES}/v2/categories/:id/deep`, (request, reply) => {
    const tag = fileTags.find(({ id }) => id === Number(request.params.id));
    return tag
      ? reply.send(folderRecord(request, tag, { files: filesWith(request, tag.id), inner: [] }))
      : reply.code(404).send();
  });
  // Two levels are sent. For -1 that means the outermost folders with their files, and the folders
  // inside those by title only, with empty lists. For a real folder it means its own files, its
  // inner folders with theirs, and the next ones by title.
  server.get<WithId>(`${FILES}/v2/category/:id/deep`, (request, reply) => {
    const id = Number(request.params.id);
    if (id === -1) {
      const contents = { files: [], inner: foldersIn(personOf(request).id) };
      return reply.send(folderRecord(request, EVERYTHING, contents, 2));
    }
    const found = ownFolder(request, id);
    return found
      ? reply.send(folderRecord(request, found, contentsOf(request, found), 2))
      : refuseAccess(reply);
  });
  // The query holds a single string for one id and an array for several, so both are flattened
  // into a list. Folders that don't exist or aren't open are left out instead of failing the whole
  // request.
  server.get<{ Querystring: { ids?: string | string[] } }>(`${FILES}/v2/fullcategory`, (request) =>
    [request.query.ids ?? []]
      .flat()
      .flatMap((id) => ownFolder(request, id) ?? [])
      .map((found) => folderRecord(request, found, contentsOf(request, found))),
  );
  server.post<WithId>(`${FILES}/v2/upload/:id`, async (request, reply) => {
    const found = ownFolder(request, request.params.id);
    // Nobody but the editors puts anything among what the company shares with all.
    const isOfSpace = spaces.some(({ folders }) => folders.includes(found?.id ?? -1));
    // Refused before the upload is taken in, so nothing is kept for somebody who may not share
    // here.
    if (!found || !isOfSpace) return refuseAccess(reply);
    // Without a result there is nothing to share, and the person is asked to choose a picture.
    const file = await keepUpload(request, 'image/');
    if (!file) return refuse(reply, 400, ['Please choose a picture.', 'Välj en bild.']);
    share(personOf(request).id, found, file);
    return reply.send(true);
  });

  // Called when a file has been opened. Though it is a GET, it changes the person's enrolment.
  server.get<WithId>(`${FILES}/v2/updatetracking/:id`, (request, reply) => {
    const shared = sharedFile(request, request.params.id);
    if (!shared) return refuseAccess(reply);
    const person = personOf(request);
    // Enrols only where no enrolment exists yet, so opening a file again carries on with the same
    // one. The progress goes straight to 100.
    advance(enrolmentOf(person, shared) ?? enrol({ person: person.id, activity: shared }), 100);
    return reply.send(true);
  });

  // The name in the path isn't read; the id alone decides which file is sent. Anything but a
  // picture gives a 404 here and has to be fetched as a download.
  server.get<WithId>('/vfs/filesharing/:id/:name', (request, reply) => {
    const file = fileAt(sharedFile(request, request.params.id)?.file?.path ?? '');
    return isPicture(file) ? sendFile(reply, file) : reply.code(404).send();
  });
  server.get<{ Querystring: { id?: string } }>(
    '/filesharing/servlets/downloadfile',
    (request, reply) => {
      const file = fileAt(sharedFile(request, request.query.id)?.file?.path ?? '');
      if (!file) return reply.code(404).send();
      // Encoding keeps spaces, quotes and letters beyond ASCII from breaking the header: "my
      // plan.pdf" is sent as "my%20plan.pdf".
      return reply
        .header('content-disposition', `attachment; filename="${encodeURIComponent(file.name)}"`)
        .type(file.type)
        .send(file.bytes);
    },
  );
}

/**
 * Parameters arrive as text, so the handlers turn them into numbers before they look anything up.
 */
interface WithId {
  Params: { id: string };
}

/**
 * One answer for both cases, so that nobody learns from it whether a hidden file or folder exists.
 */
const refuseAccess = (reply: FastifyReply): FastifyReply =>
  refuse(reply, 403, [
    'There is nothing here, or nothing that you may see.',
    'Här finns inget, eller inget som du får se.',
  ]);

/**
 * Yields the file only if its folder is open to the person who asks. Callers can't tell a missing
 * file from a closed one, as both come back undefined.
 */
export function sharedFile(request: FastifyRequest, id?: string): CompanyActivity | undefined {
  const shared = findActivity({ type: 'FILESHARING', classid: Number(id) });
  return shared && isFolderOpenTo(personOf(request).id, shared.file?.folder) ? shared : undefined;
}

/**
 * Does for folders what sharedFile does for files. It accepts numbers too, since one handler has
 * converted the id already.
 */
function ownFolder(request: FastifyRequest, id: string | number): Folder | undefined {
  const found = folderWithId(Number(id));
  return found && isFolderOpenTo(personOf(request).id, found.id) ? found : undefined;
}

/**
 * A tag cuts across folders, so access is checked for each file by the folder it lies in.
 */
const filesWith = (request: FastifyRequest, tag: number): CompanyActivity[] =>
  activities.filter(
    ({ file }) => file?.tags?.includes(tag) && isFolderOpenTo(personOf(request).id, file.folder),
  );

/**
 * Also tells the compiler that the file exists, so callers needn't check for undefined as well.
 */
const isPicture = (file?: CompanyFile): file is CompanyFile =>
  file?.type.startsWith('image/') === true;

/**
 * Describes a file as this person sees it, with their language and their own enrolment. Sizes
 * count 1000 bytes to the kB and are rounded up, so 1,500 bytes read "2 kB". An entry without a
 * stored file shows "-" and can't be downloaded.
 */
function fileEntry(request: FastifyRequest, shared: CompanyActivity): FileEntry {
  const person = personOf(request);
  // A teaser or description may be missing, so a default pair stands in before the language is
  // picked.
  const text = (wording: Wording = ['', '']) => inLanguage(wording, person.language);
  const file = fileAt(shared.file?.path ?? '');
  // The part after the last dot in small letters: "Plan.PDF" gives "pdf", which then selects the
  // reader.
  const extension = file?.name.split('.').at(-1)?.toLowerCase() ?? '';
  const enrolment = enrolmentOf(person, shared);
  return {
    id: shared.classid,
    instanceid: enrolment?.id,
    title: text(shared.title),
    teaser: text(shared.teaser),
    description: text(shared.description),
    extension,
    fileSize: file ? `${Math.ceil(file.bytes.length / 1000)} kB` : '-',
    url: shared.file?.url ?? '',
    type: shared.file?.url ? 'URL' : 'DOCUMENT',
    reader: extension === 'pdf' ? 'PDF' : '',
    acknowledge: shared.file?.acknowledge ?? false,
    downloaded: enrolment?.status === 'PASSED',
    downloadenabled: file !== undefined,
    printing: 'MULTIPLE',
    open: true,
    hasThumbnail: isPicture(file),
  };
}

/**
 * Passed separately from the folder, because a tag and the top level have contents that contentsOf
 * couldn't find.
 */
interface Contents {
  files: CompanyActivity[];
  inner: Folder[];
}

/**
 * filesIn isn't told who asks, so the folder must have been checked before. Those passed in come
 * from ownFolder or from foldersIn, which gets the person's id.
 */
const contentsOf = (request: FastifyRequest, folder: Folder): Contents => ({
  files: filesIn(folder),
  inner: foldersIn(personOf(request).id, folder.id),
});

/** What lies deeper than the levels comes without its contents. */
function folderRecord(
  request: FastifyRequest,
  { id, title, teaser }: Folder,
  { files, inner }: Contents,
  levels = 1,
): FileCategory {
  // levels drops by one with each call. At 0 both lists stay empty, which ends the recursion.
  const { language } = personOf(request);
  return {
    id,
    title: inLanguage(title, language),
    teaser: teaser && inLanguage(teaser, language),
    entries: levels > 0 ? files.map((file) => fileEntry(request, file)) : [],
    subCategories:
      levels > 0
        ? inner.map((one) => folderRecord(request, one, contentsOf(request, one), levels - 1))
        : [],
  };
}
