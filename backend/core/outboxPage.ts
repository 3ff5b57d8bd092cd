import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { z } from 'zod';
import type { Mail } from './outbox.ts';
import type { Services } from './services.ts';

const escapeHtml = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const page = (mails: Mail[]) => `<!doctype html><meta charset="utf-8"><title>Vaylo outbox</title>
<meta name="viewport" content="width=device-width"><meta http-equiv="refresh" content="5">
<style>body{font:16px/1.5 system-ui;max-width:42rem;margin:2rem auto;padding:0 1rem;background:#08090c;
color:#eef1f6}article{background:#101318;border-radius:12px;padding:1rem 1.25rem;margin:1rem 0}
small{color:#8b94a5}p{white-space:pre-wrap;margin:.25rem 0 0}</style><h1>E-mails sent by Vaylo</h1>${
  mails
    .map(
      (mail) => `<article><small>${new Date(mail.sent_at).toISOString()} to ${escapeHtml(mail.to)}
</small><br><b>${escapeHtml(mail.subject)}</b><p>${escapeHtml(mail.text)}</p></article>`,
    )
    .join('') || '<p>No e-mail yet.</p>'
}`;

const isLocal = (address: string) => /^(::1|(::ffff:)?127\.)/.test(address);

/** Requests from anywhere else, or through another site's page, see nothing. */
export async function onlyFromThisMachine(request: FastifyRequest, reply: FastifyReply) {
  if (!isLocal(request.ip) || !/^(localhost|127\.0\.0\.1|\[::1\])$/.test(request.hostname))
    return reply.code(404).send({ success: false, error: 'not_found' });
  // Other sites' pages run in the same browser and could otherwise read the codes.
  reply.removeHeader('access-control-allow-origin');
}

/**
 * What only the person at this machine may use: the e-mails with their codes, and the clock that
 * tests move.
 */
export function addDeveloperPages(server: FastifyInstance, services: Services) {
  server.register(async (pages) => {
    pages.addHook('onRequest', onlyFromThisMachine);
    pages.get('/outbox', (_request, reply) =>
      reply.type('text/html').send(page(services.outbox.latest())),
    );
    pages.get('/outbox.json', (request) =>
      services.outbox.latest(z.object({ to: z.string().optional() }).parse(request.query).to),
    );
    pages.post('/clock', (request) => {
      services.moveClock(
        z.object({ ahead: z.number().int().positive() }).parse(request.body).ahead,
      );
      return { now: services.now() };
    });
  });
}
