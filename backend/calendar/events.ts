import { randomBytes } from 'node:crypto';
import type { CalendarAppointment, MeetingType } from '../../src/server/contracts/calendar.ts';
import { openRoomFor } from '../calls/callRooms.ts';
import { Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { findPerson } from '../profile/people.ts';
import { addDays, dayIn, instantIn, timeIn, zoneOf } from './zones.ts';

export type Event = {
  id: number;
  owner_id: number;
  /** Somebody with an account, who has the appointment in their own agenda too. */
  guest_id: number | null;
  starts_at: number;
  ends_at: number;
  title: string;
  description: string;
  type: MeetingType;
  room: string | null;
  /** Somebody without an account, who came by a booking link. */
  visitor: string | null;
};

export type Visitor = { email: string; firstname: string; lastname: string; language: string };

export type NewEvent = Pick<Event, 'owner_id' | 'starts_at' | 'ends_at' | 'title' | 'type'> & {
  description?: string;
  guest_id?: number;
  visitor?: Visitor;
};

const IS_OPEN = 'cancelled_at IS NULL';
const CONCERNS = `(owner_id = :userId OR guest_id = :userId) AND ${IS_OPEN}`;

/** What stands in somebody's agenda between two instants, in the order in which it begins. */
export const eventsBetween = ({ store }: Services, userId: number, from: number, to: number) =>
  store.all<Event>(
    `SELECT * FROM events WHERE ${CONCERNS} AND starts_at < :to AND ends_at > :from
     ORDER BY starts_at, id`,
    { userId, from, to },
  );

/** What touches some of somebody's days, from the first to the last one. */
export function eventsOnDays(
  services: Services,
  userId: number,
  first: string,
  last: string,
  zone = zoneOf(services, userId),
) {
  const from = instantIn(zone, first, '00:00');
  return eventsBetween(services, userId, from, instantIn(zone, addDays(last, 1), '00:00'));
}

/** More than anybody's list holds; it only keeps an answer from growing for ever. */
const MOST = 5000;

export const eventsFrom = ({ store, now }: Services, userId: number, filter: 'upcoming' | 'past') =>
  store.all<Event>(
    filter === 'upcoming'
      ? `SELECT * FROM events WHERE ${CONCERNS} AND ends_at > :now ORDER BY starts_at, id LIMIT ${MOST}`
      : `SELECT * FROM events WHERE ${CONCERNS} AND ends_at <= :now ORDER BY starts_at DESC, id LIMIT ${MOST}`,
    { userId, now: now() },
  );

export const findEvent = ({ store }: Services, id: number, userId: number) =>
  store.get<Event>(`SELECT * FROM events WHERE id = :id AND ${CONCERNS}`, { id, userId });

/** Books a time that is free for everybody whom it concerns. */
export function addEvent(services: Services, event: NewEvent): number {
  const { store, now } = services;
  const { owner_id, guest_id, starts_at, ends_at, visitor, description = '' } = event;
  return store.transaction(() => {
    for (const person of [owner_id, guest_id])
      if (person && eventsBetween(services, person, starts_at, ends_at).length)
        throw new Refusal({ error: 'slot_taken' });
    // A visitor without an account comes with the room's code alone.
    const room = event.type === 'video_call' ? `agenda_${randomBytes(12).toString('hex')}` : null;
    if (room) openRoomFor(services, room, guest_id ? [owner_id, guest_id] : undefined);
    return store.run(
      `INSERT INTO events (owner_id, guest_id, starts_at, ends_at, title, description, type, room,
         visitor, created_at)
       VALUES (:owner_id, :guest_id, :starts_at, :ends_at, :title, :description, :type, :room,
         :visitor, :now)`,
      {
        owner_id,
        guest_id: guest_id ?? null,
        starts_at,
        ends_at,
        title: event.title,
        description,
        type: event.type,
        room,
        visitor: visitor ? JSON.stringify(visitor) : null,
        now: now(),
      },
    ).id;
  });
}

/** The appointment as one of its sides sees it: the visitor is always the other one. */
export function appointmentFor(services: Services, event: Event, userId: number) {
  const other = event.owner_id === userId ? event.guest_id : event.owner_id;
  const person = other ? findPerson(services, other) : undefined;
  const visitor: Visitor | null = JSON.parse(event.visitor ?? 'null');
  const appointment: CalendarAppointment = {
    id_evenement: event.id,
    titre: event.title,
    description: event.description,
    date_jour: dayIn('UTC', event.starts_at),
    heure_debut: timeIn('UTC', event.starts_at),
    heure_fin: timeIn('UTC', event.ends_at),
    participant_count: person || visitor ? 2 : 1,
  };
  if (event.room) appointment.room_code_meeting = event.room;
  if (person) appointment.visitor_pseudo = person.pseudo;
  if (!visitor) return appointment;
  return {
    ...appointment,
    visitor_email: visitor.email,
    visitor_firstname: visitor.firstname,
    visitor_lastname: visitor.lastname,
  };
}
