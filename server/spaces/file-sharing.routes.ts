import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { FileCategory, FileEntry } from '../../src/app/spaces/file-sharing/file-sharing.ts';
import { activities, findActivity } from '../company/activities.ts';
import type { CompanyActivity } from '../company/activity.ts';
import { advance, enrol, enrolmentOf } from '../company/enrolments.ts';
import { fileAt } from '../company/files.ts';
import { filesIn, folderWithId, share } from '../company/folders.ts';
import { tags } from '../company/tags.ts';
import { keepUpload } from '../core/files.routes.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage, type Wording } from '../core/texts.ts';

const FILES = '/webservices/filesharing';

/** The files that the company shares. Whoever has opened one has done what there is to do with it. */
export function fileSharingRoutes(server: FastifyInstance): void {
  for (const path of ['file', 'v2/file']) {
    server.get<WithId>(`${FILES}/${path}/:id`, (request, reply) => {
      const shared = sharedFile(request.params.id);
      return shared ? reply.send(fileEntry(request, shared)) : reply.code(404).send();
    });
  }

  server.get(`${FILES}/v2/categories/tags`, (request) =>
    tags
      .filter(({ id }) => filesWith(id).length > 0)
      .map(({ id, title }) => ({ id, title: inLanguage(title, personOf(request).language) })),
  );
  server.get<WithId>(`${FILES}/v2/categories/:id/deep`, (request, reply) => {
    const tag = tags.find(({ id }) => id === Number(request.params.id));
    return tag ? reply.send(folder(request, tag, filesWith(tag.id))) : reply.code(404).send();
  });
  server.get<WithId>(`${FILES}/v2/category/:id/deep`, (request, reply) => {
    const found = folderWithId(Number(request.params.id));
    return found ? reply.send(folder(request, found, filesIn(found))) : reply.code(404).send();
  });
  server.get<{ Querystring: { ids?: string | string[] } }>(`${FILES}/v2/fullcategory`, (request) =>
    [request.query.ids ?? []]
      .flat()
      .flatMap((id) => folderWithId(Number(id)) ?? [])
      .map((found) => folder(request, found, filesIn(found))),
  );
  server.post<WithId>(`${FILES}/v2/upload/:id`, async (request, reply) => {
    const found = folderWithId(Number(request.params.id));
    if (!found) return reply.code(404).send();
    const file = await keepUpload(request, 'image/');
    if (!file) return reply.code(400).send({ localizedMessage: 'Please choose a picture.' });
    share(personOf(request).id, found, file);
    return reply.send(true);
  });

  server.get<WithId>(`${FILES}/v2/updatetracking/:id`, (request, reply) => {
    const shared = sharedFile(request.params.id);
    if (!shared) return reply.code(404).send();
    const person = personOf(request);
    advance(enrolmentOf(person, shared) ?? enrol({ person: person.id, activity: shared }), 100);
    return reply.send(true);
  });

  server.get<{ Querystring: { id?: string } }>(
    '/filesharing/servlets/downloadfile',
    ({ query }, reply) => {
      const file = fileAt(sharedFile(query.id)?.file?.path ?? '');
      if (!file) return reply.code(404).send();
      return reply
        .header('content-disposition', `attachment; filename="${encodeURIComponent(file.name)}"`)
        .type(file.type)
        .send(file.bytes);
    },
  );
}

interface WithId {
  Params: { id: string };
}

const sharedFile = (id?: string): CompanyActivity | undefined =>
  findActivity({ type: 'FILESHARING', classid: Number(id) });

const filesWith = (tag: number): CompanyActivity[] =>
  activities.filter(({ file, tags: its = [] }) => file && its.includes(tag));

function fileEntry(request: FastifyRequest, shared: CompanyActivity): FileEntry {
  const person = personOf(request);
  const text = (wording: Wording = ['', '']) => inLanguage(wording, person.language);
  const file = fileAt(shared.file?.path ?? '');
  const extension = file?.name.split('.').at(-1)?.toLowerCase() ?? '';
  const enrolment = enrolmentOf(person, shared);
  return {
    id: shared.classid,
    instanceid: enrolment?.id,
    title: text(shared.title),
    teaser: text(shared.teaser),
    description: text(shared.description),
    extension,
    fileSize: file && `${Math.ceil(file.bytes.length / 1000)} kB`,
    url: shared.file?.url ?? '',
    type: shared.file?.url ? 'URL' : 'DOCUMENT',
    reader: extension === 'pdf' ? 'PDF' : '',
    acknowledge: shared.file?.acknowledge ?? false,
    downloaded: enrolment?.status === 'PASSED',
    downloadenabled: file !== undefined,
    printing: 'MULTIPLE',
    open: true,
    hasThumbnail: false,
  };
}

const folder = (
  request: FastifyRequest,
  { id, title }: { id: number; title: Wording },
  files: CompanyActivity[],
): FileCategory => ({
  id,
  title: inLanguage(title, personOf(request).language),
  entries: files.map((file) => fileEntry(request, file)),
  subCategories: [],
});
