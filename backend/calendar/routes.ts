import { randomBytes } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { z } from 'zod';
import { pageLanguage } from '../auth/pageLanguage.ts';
import { isEmail, language } from '../auth/rules.ts';
import { Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { MINUTE } from '../core/time.ts';
import { findPerson, photoUrl } from '../profile/people.ts';
import { cancelEvent } from './appointments.ts';
import { bookingPage, cancelPage, wordPage } from './bookingPage.ts';
import { addEvent, type Event, findEvent, type Visitor } from './events.ts';
import { timezone } from './fields.ts';
import { freeTimes } from './freeTimes.ts';
import { momentText, tellBooked } from './mails.ts';
import { type BookingLink, findLink } from './sharing.ts';
import { addDays, dayIn, daysBetween, zoneOf } from './zones.ts';

const DAYS_AHEAD = 21;

/** One address can't fill somebody's agenda. */
const MOST_BOOKINGS = 3;

const name = z.string().trim().min(1).max(200);

const booking = z.object({
  start: z.number().int(),
  firstname: name,
  lastname: name,
  email: z.string().trim().max(254).refine(isEmail),
  timezone,
  language,
});

/** A visitor as the event keeps them; the key in their mail cancels it. */
type KeptVisitor = Visitor & { timezone: string; key: string };

const originOf = ({ protocol, host }: FastifyRequest) => `${protocol}://${host}`;

function timesBehind(services: Services, { owner_id, duration }: BookingLink) {
  const today = dayIn(zoneOf(services, owner_id), services.now());
  const days = daysBetween(today, addDays(today, DAYS_AHEAD));
  return [...freeTimes(services, owner_id, days, duration * MINUTE).values()].flat();
}

const bookingsOf = ({ store, now }: Services, link: BookingLink, email: string) =>
  store.count(
    `events WHERE owner_id = :owner AND ends_at > :now AND cancelled_at IS NULL
       AND lower(visitor ->> '$.email') = lower(:email)`,
    { owner: link.owner_id, now: now(), email },
  );

/** What a booking link opens: somebody without an account chooses one of the free times. */
export function addRoutes(server: FastifyInstance, services: Services) {
  server.get<{ Params: { token: string } }>('/book/:token', (request, reply) => {
    const link = findLink(services, request.params.token);
    const owner = link && findPerson(services, link.owner_id);
    const spoken = pageLanguage(request);
    reply.type('text/html').header('vary', 'accept-language');
    if (!link || !owner) return reply.code(404).send(wordPage('gone', spoken));
    return reply.send(bookingPage(link, owner, photoUrl('', owner.photo), spoken));
  });

  server.get<{ Params: { token: string } }>('/book/:token/times', (request, reply) => {
    const link = findLink(services, request.params.token);
    if (!link) return reply.callNotFound();
    return { times: timesBehind(services, link).map(({ start }) => start) };
  });

  server.post<{ Params: { token: string } }>('/book/:token', (request, reply) => {
    const link = findLink(services, request.params.token);
    const sent = booking.safeParse(request.body);
    if (!link) return reply.callNotFound();
    if (!sent.success) return reply.code(400).send({ success: false, error: 'invalid_request' });
    const { start, ...visitor } = sent.data;
    const time = timesBehind(services, link).find((one) => one.start === start);
    if (!time || bookingsOf(services, link, visitor.email) >= MOST_BOOKINGS)
      return reply.code(409).send({ success: false, error: 'slot_taken' });

    const kept: KeptVisitor = { ...visitor, key: randomBytes(16).toString('hex') };
    try {
      const event_id = addEvent(services, {
        owner_id: link.owner_id,
        starts_at: time.start,
        ends_at: time.end,
        title: link.title,
        description: link.description,
        type: link.type,
        visitor: kept,
      });
      const event = findEvent(services, event_id, link.owner_id) as Event;
      const origin = originOf(request);
      const room = event.room && `vaylo://meeting?room=${event.room}`;
      tellBooked(services, event, {
        cancel: `${origin}/book/cancel/${event_id}?key=${kept.key}`,
        room: room ? `${origin}/?link=${encodeURIComponent(room)}` : '',
      });
      return { success: true };
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      return reply.code(409).send(error.body);
    }
  });

  type Cancelling = { Params: { id: string }; Querystring: { key?: string } };
  const findBooking = (id: string, key: string | undefined) =>
    services.store.get<Event>(
      `SELECT * FROM events WHERE id = :id AND visitor ->> '$.key' = :key AND cancelled_at IS NULL`,
      { id: Number(id) || 0, key: String(key) },
    );
  server.get<Cancelling>('/book/cancel/:id', (request, reply) => {
    const { params, query } = request;
    const event = findBooking(params.id, query.key);
    reply.type('text/html');
    if (!event) return reply.code(404).send(wordPage('gone', pageLanguage(request)));
    const visitor: KeptVisitor = JSON.parse(event.visitor ?? '{}');
    const spoken = language.parse(visitor.language);
    const time = momentText(event.starts_at, visitor.timezone, spoken);
    return reply.send(cancelPage(event.title, time, spoken));
  });
  server.post<Cancelling>('/book/cancel/:id', (request, reply) => {
    const event = findBooking(request.params.id, request.query.key);
    reply.type('text/html');
    if (!event) return reply.code(404).send(wordPage('gone', pageLanguage(request)));
    cancelEvent(services, event, false);
    return reply.send(wordPage('cancelled', pageLanguage(request)));
  });
}
