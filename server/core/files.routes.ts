import type { FastifyError, FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { addFile, fileAt, type CompanyFile } from '../company/files.ts';
import { isFileOpenTo } from '../company/folders.ts';
import { personOf } from './sessions.ts';

/** Keeps the file of a multipart form, if there is one and its type begins like this. */
export async function keepUpload(
  request: FastifyRequest,
  type = '',
): Promise<CompanyFile | undefined> {
  if (!request.isMultipart()) return undefined;
  try {
    const upload = await request.file();
    if (!upload?.mimetype.startsWith(type)) return undefined;
    return addFile(upload.filename, upload.mimetype, await upload.toBuffer());
  } catch (error) {
    // A form that breaks off has no status of its own.
    const { statusCode = 400 } = error as FastifyError;
    throw Object.assign(error as FastifyError, { statusCode });
  }
}

/** What a browser may open. All else is only downloaded, or it would run as one of our own pages. */
const CAN_OPEN = /^(image\/(png|jpeg|gif|webp)|(audio|video)\/.+|application\/pdf|text\/plain)$/;

/** The one way to send a file that somebody may have uploaded. */
export function sendFile(reply: FastifyReply, { type, bytes }: CompanyFile): FastifyReply {
  if (!CAN_OPEN.test(type)) reply.header('content-disposition', 'attachment');
  return reply.header('x-content-type-options', 'nosniff').type(type).send(bytes);
}

/** The company's files, and those that people have uploaded. */
export function fileRoutes(server: FastifyInstance): void {
  server.get<{ Params: { '*': string } }>('/vfs/*', (request, reply) => {
    const file = fileAt(`/${request.params['*']}`);
    const isOpen = file && isFileOpenTo(personOf(request).id, file.path);
    return isOpen ? sendFile(reply, file) : reply.code(404).send();
  });
}
