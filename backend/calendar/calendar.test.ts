/** @jest-environment node */
import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { ACCOUNTS } from '../demo/accounts.ts';
import { ask } from '../testing/ask.ts';
import { signIn } from '../testing/signIn.ts';
import { type Backend, startBackend } from '../testing/startBackend.ts';

let backend: Backend;
let lea: string;
let marco: string;

beforeAll(async () => {
  backend = await startBackend();
  lea = await signIn(backend, ACCOUNTS.lea);
  marco = await signIn(backend, ACCOUNTS.marco);
});
afterAll(() => backend?.stop());

const read = async (token: string, query: string) =>
  (await backend.get(`calendar/ApiCalendar?action=${query}`, token)).body;
const write = async (token: string, body: object) =>
  (await backend.post('calendar/ApiCalendar', body, token)).body;

/** A Monday in winter and one in summer, far enough ahead. */
const MONDAYS = { winter: '2028-01-10', summer: '2028-07-10' };

const everyDay = (start_time: string, end_time: string) =>
  [0, 1, 2, 3, 4, 5, 6].map((day_of_week) => ({ day_of_week, start_time, end_time }));

test.each([
  ['Europe/Paris', MONDAYS.winter, ['08:00:00', '08:30:00']],
  ['Europe/Paris', MONDAYS.summer, ['07:00:00', '07:30:00']],
  ['America/New_York', MONDAYS.winter, ['14:00:00', '14:30:00']],
  ['America/New_York', MONDAYS.summer, ['13:00:00', '13:30:00']],
  ['Asia/Tokyo', MONDAYS.winter, ['00:00:00', '00:30:00']],
  // Nine in the morning there is still the day before at Greenwich.
  ['Pacific/Auckland', MONDAYS.winter, ['20:00:00', '20:30:00']],
])('nine to ten in %s on %s is offered at the right instants', async (timezone, day, starts) => {
  await write(marco, {
    action: 'availability_save',
    slots: everyDay('09:00', '10:00'),
    blocked_weekdays: [],
    timezone,
  });
  const { slots } = await read(marco, `get_slots&date_from=${day}&date_to=${day}`);
  expect(slots.map(({ start }: { start: string }) => start)).toEqual(starts);
});

test('an appointment stands on the local day, frees nothing twice, and its end tells the other side', async () => {
  await write(lea, {
    action: 'availability_save',
    slots: everyDay('08:00', '23:30'),
    blocked_weekdays: [6],
    timezone: 'America/New_York',
  });
  const booking = {
    action: 'book',
    date: '2028-01-11',
    start_time: '03:00:00',
    end_time: '03:30:00',
    title: 'Late talk',
    type: 'video_call',
  };
  const { event_id } = await write(lea, booking);
  expect(await write(lea, booking)).toMatchObject({ success: false, error: 'slot_taken' });
  const on = async (date: string) =>
    (await read(lea, `day_appointments&date=${date}`)).appointments.length;
  expect([await on('2028-01-10'), await on('2028-01-11')]).toEqual([1, 0]);

  await write(lea, { action: 'blocked_dates_add', date: '2028-01-12', reason: '' });
  const month = await read(lea, 'month_overview&date_from=2028-01-09&date_to=2028-01-12');
  expect(month).toMatchObject({
    available_days: ['2028-01-10', '2028-01-11'],
    booked_days: ['2028-01-10'],
    blocked_days: ['2028-01-09', '2028-01-12'],
  });
  expect(await write(marco, { action: 'cancel', event_id })).toMatchObject({ success: true });
  expect(await on('2028-01-10')).toBe(1);
  await write(lea, { action: 'cancel', event_id });
  expect(await on('2028-01-10')).toBe(0);
});

test('somebody without an account books by a link and can cancel; both are told', async () => {
  const meeting = { title: 'Tiles & <b>taps</b>', duration: 45, type: 'phone', description: '' };
  const link = (await write(lea, { action: 'share_generate_link', ...meeting })).share_url;
  expect((await ask(link)).content.toString()).toContain('Tiles &#38; &#60;b&#62;');
  const { times } = JSON.parse((await ask(`${link}/times`)).content.toString());
  const visitor = {
    start: times[0],
    firstname: 'Ada',
    lastname: 'Bell',
    email: 'ada@visitor.test',
    timezone: 'Asia/Tokyo',
    language: 'de',
  };
  const book = (sent: object) =>
    ask(link, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(sent),
    });
  expect((await book({ ...visitor, start: times[0] + 1 })).status).toBe(409);
  expect((await book(visitor)).status).toBe(200);
  expect((await book(visitor)).status).toBe(409);
  const booked = async () =>
    (await read(lea, 'my_appointments&filter=upcoming')).appointments.filter(
      ({ visitor_email }: { visitor_email?: string }) => visitor_email === visitor.email,
    );
  expect(await booked()).toMatchObject([{ visitor_firstname: 'Ada', titre: meeting.title }]);

  const mail = await backend.mail(visitor.email);
  expect(mail?.subject).toContain('Gebucht');
  const cancel = /https?:\S+cancel\S+/.exec(mail?.text ?? '')?.[0] ?? '';
  await ask(cancel.replace(/key=.*/, 'key=null'), { method: 'POST' });
  expect(await booked()).toHaveLength(1);
  await ask(cancel, { method: 'POST' });
  expect(await booked()).toEqual([]);
  expect((await backend.mail(ACCOUNTS.lea.email))?.subject).toContain('Cancelled');
});

test('a reminder comes once, its lead time early, and again when it was changed', async () => {
  const { reminders: before } = await read(lea, 'due_reminders');
  await write(lea, { action: 'ack_reminders', ids: before.map(({ id }: { id: number }) => id) });
  const soon = new Date(Date.now() + 50 * 60_000).toISOString();
  const reminder = {
    date: soon.slice(0, 10),
    time: soon.slice(11, 16),
    note: 'Tea',
    offset_min: 10,
    timezone: 'UTC',
    lang: 'en',
  };
  await write(lea, { action: 'reminders_create', ...reminder });
  expect(
    await write(lea, { action: 'reminders_create', ...reminder, time: '25:75' }),
  ).toMatchObject({
    success: false,
    error: expect.stringContaining('09:30'),
  });
  expect((await read(lea, 'due_reminders')).reminders).toEqual([]);
  await backend.moveClock(41 * 60_000);
  const [due] = (await read(lea, 'due_reminders')).reminders;
  expect(due).toMatchObject({ note: 'Tea', reminder_offset_min: 10 });
  await write(lea, { action: 'ack_reminders', ids: [due.id] });
  expect((await read(lea, 'due_reminders')).reminders).toEqual([]);
  await write(lea, { action: 'reminders_update', id: due.id, ...reminder, note: 'Cake' });
  expect((await read(lea, 'due_reminders')).reminders).toMatchObject([{ note: 'Cake' }]);
});
