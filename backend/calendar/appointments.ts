import { z } from 'zod';
import type { Calendar } from '../../src/server/contracts/calendar.ts';
import { type Answers, id, Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { DAY } from '../core/time.ts';
import {
  addEvent,
  appointmentFor,
  type Event,
  eventsFrom,
  eventsOnDays,
  findEvent,
} from './events.ts';
import { day, time, timezone, words } from './fields.ts';
import { freeOnUtcDay, monthOverview } from './freeTimes.ts';
import { tellCancelled } from './mails.ts';
import { addDays, daysBetween, instantIn, timeIn } from './zones.ts';

export const meetingType = z.enum(['video_call', 'phone', 'in_person']);

/** A month's grid with the days around it. */
const MOST_DAYS = 62;

const range = { date_from: day, date_to: day };

function checkRange({ date_from, date_to }: { date_from: string; date_to: string }) {
  if (date_to < date_from || date_to > addDays(date_from, MOST_DAYS))
    throw new Refusal({ error: 'invalid_range' });
}

export function cancelEvent(
  services: Services,
  event: Event,
  byOwner: boolean,
  reason?: Calendar['cancel']['send']['reason_code'],
) {
  services.store.run('UPDATE events SET cancelled_at = :now WHERE id = :id', {
    id: event.id,
    now: services.now(),
  });
  if (event.guest_id || event.visitor) tellCancelled(services, event, byOwner, reason);
}

type Appointments = Pick<
  Calendar,
  'month_overview' | 'get_slots' | 'book' | 'day_appointments' | 'my_appointments' | 'cancel'
>;

export const appointments: Answers<Appointments> = {
  month_overview: {
    input: { ...range, timezone: timezone.optional() },
    run: ({ input, caller, services }) => {
      checkRange(input);
      return monthOverview(services, caller.userId, input);
    },
  },

  get_slots: {
    input: { ...range, host_id: id.optional() },
    run: ({ input, caller, services }) => {
      checkRange(input);
      const host = input.host_id ?? caller.userId;
      const slots = daysBetween(input.date_from, input.date_to)
        .flatMap((one) => freeOnUtcDay(services, host, one))
        .map(({ start, end }) => ({ start: timeIn('UTC', start), end: timeIn('UTC', end) }));
      return { slots };
    },
  },

  book: {
    input: {
      date: day,
      start_time: time,
      end_time: time,
      title: words(300),
      description: words(5000).optional(),
      type: meetingType,
    },
    run: ({ input, caller, services }) => {
      const { date, start_time, end_time, title, description, type } = input;
      const starts_at = instantIn('UTC', date, start_time);
      const end = instantIn('UTC', date, end_time);
      const ends_at = end > starts_at ? end : end + DAY;
      return {
        event_id: addEvent(services, {
          owner_id: caller.userId,
          starts_at,
          ends_at,
          title,
          description,
          type,
        }),
      };
    },
  },

  day_appointments: {
    input: { date: day, timezone: timezone.optional() },
    run: ({ input: { date, timezone: zone }, caller: { userId }, services }) => {
      const events = eventsOnDays(services, userId, date, date, zone);
      return { appointments: events.map((event) => appointmentFor(services, event, userId)) };
    },
  },

  my_appointments: {
    input: { filter: z.enum(['upcoming', 'past']) },
    run: ({ input, caller: { userId }, services }) => ({
      appointments: eventsFrom(services, userId, input.filter).map((event) =>
        appointmentFor(services, event, userId),
      ),
    }),
  },

  cancel: {
    input: {
      event_id: id,
      reason_code: z
        .enum([
          'personal_emergency',
          'illness',
          'schedule_conflict',
          'professional_urgent',
          'technical_issue',
          'reschedule_needed',
        ])
        .optional(),
    },
    run: ({ input, caller: { userId }, services }) => {
      const event = findEvent(services, input.event_id, userId);
      if (event) cancelEvent(services, event, event.owner_id === userId, input.reason_code);
    },
  },
};
