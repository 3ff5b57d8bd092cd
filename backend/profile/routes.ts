import type {} from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import { sendPicture } from '../core/media.ts';
import type { Services } from '../core/services.ts';

/** Uploaded photos, beside those that come with the system. Other uploads are not to be had here. */
export function addRoutes(server: FastifyInstance, services: Services) {
  server.get<{ Params: { file: string } }>('/profilePhoto/:file', (request, reply) => {
    const { file } = request.params;
    if (!/^[0-9a-f]{40}\.(jpg|png|webp)$/.test(file)) return reply.callNotFound();
    return sendPicture(services, reply, file, request.query);
  });
}
