import serveFiles from '@fastify/static';
import type { FastifyInstance, FastifyReply } from 'fastify';
import type { Services } from './services.ts';
import { shrink } from './smallPictures.ts';

/** What was uploaded never changes under its name. */
const FOR_GOOD = { maxAge: '1y', immutable: true };

/** Answers an uploaded picture, in a smaller copy when the address asks for a width. */
export async function sendPicture(
  { uploads: { folder } }: Services,
  reply: FastifyReply,
  file: string,
  query: unknown,
) {
  const width = Number((query as { w?: unknown }).w);
  const isUpload = /^[0-9a-f]{40}\.\w+$/.test(file);
  const shown = isUpload && width > 0 ? await shrink(folder, file, width) : file;
  return reply.sendFile(shown, folder, FOR_GOOD);
}

/** What people have sent each other, to whoever knows its name. */
export async function addMedia(server: FastifyInstance, services: Services) {
  const { folder } = services.uploads;
  await server.register(serveFiles, { root: folder, serve: false });
  server.get<{ Params: { kind: string; file: string }; Querystring: { name?: unknown } }>(
    '/media/serve_:kind/:file',
    ({ params: { kind, file }, query }, reply) => {
      // A document or page that somebody sent must never run as a page of this server.
      reply.header('content-security-policy', 'sandbox');
      if (kind === 'image') return sendPicture(services, reply, file, query);
      if (kind === 'file') {
        const name = typeof query.name === 'string' ? query.name : file;
        reply.header(
          'content-disposition',
          `attachment; filename*=UTF-8''${encodeURIComponent(name)}`,
        );
      }
      return reply.sendFile(file, folder, FOR_GOOD);
    },
  );
}
