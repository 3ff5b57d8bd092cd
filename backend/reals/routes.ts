import type { FastifyInstance } from 'fastify';
import { z } from 'zod';
import { pageLanguage } from '../auth/pageLanguage.ts';
import { onlyFromThisMachine } from '../core/outboxPage.ts';
import { id } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { NOBODY } from './access.ts';
import { deleteReal, publish } from './posting.ts';
import { missingPage, publicPage } from './publicPage.ts';
import { readReals } from './records.ts';
import { reviewPage } from './reviewPage.ts';

const decision = z.object({ id_real: id, decision: z.enum(['approve', 'refuse']) });

export function addRoutes(server: FastifyInstance, services: Services) {
  server.get<{ Querystring: { id?: unknown } }>('/pages/reals.php', (request, reply) => {
    const wanted = id.safeParse(request.query.id).data ?? 0;
    const [real] = readReals(
      services,
      NOBODY,
      'WHERE reals.id = :wanted AND reals.is_published = 1 AND reals.circle = 0',
      { wanted },
    );
    const spoken = pageLanguage(request);
    // Words and pictures of strangers: nothing on this page may run.
    reply.header(
      'content-security-policy',
      "default-src 'none'; img-src 'self' data: https://i.ytimg.com; media-src 'self'; style-src 'unsafe-inline'",
    );
    reply.type('text/html').header('vary', 'accept-language');
    if (!real) return reply.code(404).send(missingPage(spoken));
    return reply.send(publicPage(real, `${request.protocol}://${request.host}`, spoken));
  });

  server.register(async (pages) => {
    pages.addHook('onRequest', onlyFromThisMachine);
    pages.get('/reviews', (_request, reply) =>
      reply
        .type('text/html')
        .send(
          reviewPage(
            readReals(services, NOBODY, 'WHERE reals.is_published = 0 ORDER BY reals.created_at'),
          ),
        ),
    );
    pages.post('/reviews', async (request, reply) => {
      const sent = decision.safeParse(request.body);
      if (!sent.success) return reply.code(400).send({ success: false, error: 'invalid_request' });
      const { id_real, decision: choice } = sent.data;
      const author = services.store.get<{ author_id: number }>(
        'SELECT author_id FROM reals WHERE id = :id_real AND is_published = 0',
        { id_real },
      );
      if (author && choice === 'approve') publish(services, id_real);
      if (author && choice === 'refuse') await deleteReal(services, id_real, author.author_id);
      return reply.redirect('/reviews', 303);
    });
  });
}
