import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { z } from 'zod';
import type { Mail } from './outbox.ts';
import type { Services } from './services.ts';
import { DAY } from './time.ts';

export const escapeHtml = (text: string) =>
  text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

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

/** Requests from anywhere else, or through another site's page, see nothing and do nothing. */
export async function onlyFromThisMachine(request: FastifyRequest, reply: FastifyReply) {
  const { ip, hostname, host, protocol, headers } = request;
  const isOwnPage = !headers.origin || headers.origin === `${protocol}://${host}`;
  if (!isOwnPage || !isLocal(ip) || !/^(localhost|127\.0\.0\.1|\[::1\])$/.test(hostname))
    return reply.code(404).send({ success: false, error: 'not_found' });
  // Other sites' pages run in the same browser and could otherwise read the codes.
  reply.removeHeader('access-control-allow-origin');
}

/** What a developer page was sent, in its right shape; anything else is refused. */
export function readSent<Shape extends z.ZodType>(shape: Shape, sent: unknown): z.output<Shape> {
  const { data, error } = shape.safeParse(sent);
  if (error) throw Object.assign(new Error(z.prettifyError(error)), { statusCode: 400 });
  return data;
}

/** Beyond this, dates that are stored now could no longer be written down later. */
const FURTHEST = 20 * 365 * DAY;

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
      services.outbox.latest(readSent(z.object({ to: z.string().optional() }), request.query).to),
    );
    pages.post('/clock', (request) => {
      const left = Date.now() + FURTHEST - services.now();
      const ahead = z.number().int().positive().max(left);
      services.moveClock(readSent(z.object({ ahead }), request.body).ahead);
      return { now: services.now() };
    });
  });
}
