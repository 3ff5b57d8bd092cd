import type { LanguageCode } from '../../i18n/languages.ts';
import type { Nothing } from '../contract.ts';

/**
 * Days are "2027-03-07", times of day "14:30" or "14:30:00". Appointments and free slots travel in
 * UTC; everything else on the person's own clock.
 */
export type CalendarReminder = {
  id: number;
  reminder_date: string;
  reminder_time: string;
  note: string;
  /** Minutes before the time at which it falls due. */
  reminder_offset_min: number;
};

export type MeetingType = 'video_call' | 'phone' | 'in_person';

/** An appointment, or a note of the person's own day. */
export type CalendarAppointment = {
  id_evenement: number;
  titre: string;
  description: string;
  date_jour: string;
  heure_debut: string;
  heure_fin: string;
  /** With video appointments. */
  room_code_meeting?: string;
  /** Who the other side is; a note has nobody. */
  visitor_email?: string;
  visitor_pseudo?: string;
  visitor_firstname?: string;
  visitor_lastname?: string;
  participant_count: number;
};

export type CalendarSlot = { start: string; end: string };

export type MonthOverview = {
  available_days: string[];
  booked_days: string[];
  blocked_days: string[];
};

/** 0 is Monday. */
export type AvailabilityRow = { day_of_week: number; start_time: string; end_time: string };

export type WeeklyAvailability = {
  slots: AvailabilityRow[];
  blocked_weekdays: number[];
  blocked_dates: { blocked_date: string; reason: string }[];
};

export type TimesheetEntry = {
  id: number;
  work_date: string;
  start_time: string;
  end_time: string;
  note: string;
};

export type CancelReason =
  | 'personal_emergency'
  | 'illness'
  | 'schedule_conflict'
  | 'professional_urgent'
  | 'technical_issue'
  | 'reschedule_needed';

export type ShareLinkRequest = {
  title: string;
  /** Minutes. */
  duration: number;
  type: MeetingType;
  description: string;
};

type Days = { date_from: string; date_to: string };

export type SentReminder = {
  date: string;
  time: string;
  note: string;
  offset_min: number;
  timezone: string;
  lang: LanguageCode;
};

/** The clock by which days are meant; the one that the person's hours were saved with when left out. */
type OnClock = { timezone?: string };

export type Calendar = {
  month_overview: { send: Days & OnClock; reply: MonthOverview };
  /** One's own free times, or a host's whose times one may propose. */
  get_slots: { send: Days & { host_id?: number }; reply: { slots: CalendarSlot[] } };
  book: {
    send: {
      date: string;
      start_time: string;
      /** At or before the start: on the next day. */
      end_time: string;
      title: string;
      description?: string;
      type: MeetingType;
    };
    reply: { event_id: number };
  };
  day_appointments: {
    send: { date: string } & OnClock;
    reply: { appointments: CalendarAppointment[] };
  };
  my_appointments: {
    send: { filter: 'upcoming' | 'past' };
    reply: { appointments: CalendarAppointment[] };
  };
  cancel: { send: { event_id: number; reason_code?: CancelReason }; reply: Nothing };

  availability_get: { send: Nothing; reply: WeeklyAvailability };
  availability_save: {
    send: Pick<WeeklyAvailability, 'slots' | 'blocked_weekdays'> & { timezone: string };
    reply: Nothing;
  };
  blocked_dates_add: { send: { date: string; reason: string }; reply: Nothing };
  blocked_dates_remove: { send: { date: string }; reply: Nothing };

  reminders_get: { send: { date: string }; reply: { reminders: CalendarReminder[] } };
  reminders_create: { send: SentReminder; reply: Nothing };
  reminders_update: { send: { id: number } & SentReminder; reply: Nothing };
  reminders_delete: { send: { id: number }; reply: Nothing };
  due_reminders: { send: Nothing; reply: { reminders: CalendarReminder[] } };
  ack_reminders: { send: { ids: number[] }; reply: Nothing };

  timesheet_month: { send: { month: string }; reply: { items: TimesheetEntry[] } };
  timesheet_add_batch: {
    send: { date: string; items: { start_time: string; end_time: string }[]; note: string };
    reply: Nothing;
  };
  timesheet_update: {
    send: { id: number; date: string; start_time: string; end_time: string; note: string };
    reply: Nothing;
  };
  timesheet_delete: { send: { id: number }; reply: Nothing };

  share_generate_link: { send: ShareLinkRequest; reply: { share_url: string } };
  share_email: {
    send: ShareLinkRequest & { emails: string[]; lang: LanguageCode };
    /** The addresses that the mail couldn't be sent to. */
    reply: { failed: string[] };
  };
};
