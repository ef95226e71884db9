import type { FastifyInstance, FastifyRequest } from 'fastify';

const files = new Map<string, { type: string; bytes: Buffer }>();

/** Keeps the file of a multipart form, and gives the path that it has below "/vfs" from now on. */
export async function keepUpload(request: FastifyRequest): Promise<string | undefined> {
  const upload = await request.file();
  if (!upload) return undefined;
  const path = `/uploads/${files.size + 1}/${upload.filename.replace(/[^\w.-]+/g, '_') || 'picture'}`;
  files.set(path, { type: upload.mimetype, bytes: await upload.toBuffer() });
  return path;
}

export const fileAt = (path: string): { type: string; bytes: Buffer } | undefined =>
  files.get(path);

/** The files that people have uploaded, for instance pictures in what they wrote. */
export function fileRoutes(server: FastifyInstance): void {
  server.get<{ Params: { '*': string } }>('/vfs/*', (request, reply) => {
    const file = fileAt(`/${request.params['*']}`);
    return file ? reply.type(file.type).send(file.bytes) : reply.code(404).send();
  });
}
