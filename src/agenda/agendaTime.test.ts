/** @jest-environment ./src/platform/testing/zoneEnvironment.ts */
import {
  addDays,
  byStart,
  computeJoinTimes,
  formatCountdown,
  formatDate,
  getWeekDays,
  isOnLocalDay,
  localDayOf,
  localToUtc,
  normalizeText,
  pad2,
  readDay,
  slotsWithoutAppointments,
  spanOf,
  toMinutes,
  utcDaysOf,
  utcToLocalHMS,
  utcToLocalTime,
} from './agendaTime';

declare const setZone: (zone: string) => void;

/** A moment at Greenwich and what the clocks of a place show then. */
const MOMENTS = [
  ['UTC', '2026-03-05', '08:00:00', '2026-03-05', '08:00:00'],
  ['Europe/Paris', '2026-03-05', '08:00:00', '2026-03-05', '09:00:00'],
  ['Europe/Paris', '2026-07-01', '22:30:00', '2026-07-02', '00:30:00'],
  // Before and after the clocks go forward, and after they go back.
  ['Europe/Paris', '2026-03-29', '00:30:00', '2026-03-29', '01:30:00'],
  ['Europe/Paris', '2026-03-29', '01:30:00', '2026-03-29', '03:30:00'],
  ['Europe/Paris', '2026-10-25', '02:30:00', '2026-10-25', '03:30:00'],
  ['America/New_York', '2026-03-08', '06:30:00', '2026-03-08', '01:30:00'],
  ['America/New_York', '2026-03-08', '07:30:00', '2026-03-08', '03:30:00'],
  ['America/New_York', '2026-01-15', '02:00:00', '2026-01-14', '21:00:00'],
  ['Asia/Tokyo', '2026-01-14', '23:30:00', '2026-01-15', '08:30:00'],
] as const;

test.each(MOMENTS)('in %s, %s %s at Greenwich is %s %s', (zone, day, time, localDay, localTime) => {
  setZone(zone);
  const appointment = { date_jour: day, heure_debut: time };
  expect([localDayOf(appointment), utcToLocalHMS(day, time)]).toEqual([localDay, localTime]);
  expect(localToUtc(localDay, localTime.slice(0, 5))).toEqual({ date: day, time });
  const { startsAt, joinAllowedAt } = computeJoinTimes(day, time);
  expect([startsAt, startsAt - joinAllowedAt]).toEqual([Date.parse(`${day}T${time}Z`), 1_800_000]);
});

test.each([
  ['UTC', ['2026-03-05']],
  ['Europe/Paris', ['2026-03-04', '2026-03-05']],
  ['America/New_York', ['2026-03-05', '2026-03-06']],
  ['Asia/Tokyo', ['2026-03-04', '2026-03-05']],
])('a day in %s has the free times of that day there', (zone, utcDays) => {
  setZone(zone);
  expect(utcDaysOf('2026-03-05')).toEqual(utcDays);
  const morning = localToUtc('2026-03-05', '00:00');
  const evening = localToUtc('2026-03-05', '23:30');
  const next = localToUtc('2026-03-06', '00:00');
  const slots = [morning, evening, next].map(({ date, time }) => ({
    date,
    start: time,
    end: time,
  }));
  expect(slots.map((slot) => isOnLocalDay(slot, '2026-03-05'))).toEqual([true, true, false]);
});

test.each(['UTC', 'Europe/Paris', 'America/New_York', 'Asia/Tokyo'])(
  'weeks in %s begin on Monday and have seven days, also when the clocks change',
  (zone) => {
    setZone(zone);
    const days = (day: string) => getWeekDays(day).map(({ dateStr }) => dateStr);
    expect(days('2026-03-29')).toEqual([23, 24, 25, 26, 27, 28, 29].map((day) => `2026-03-${day}`));
    expect(getWeekDays('2026-11-30').map(({ day }) => day)).toEqual([30, 1, 2, 3, 4, 5, 6]);
    expect([addDays('2026-10-25', 7), addDays('2026-01-29', 7)]).toEqual([
      '2026-11-01',
      '2026-02-05',
    ]);
    expect([formatDate('2026-03-05')].join()).toContain('2026');
  },
);

test('what can not be read stays as it is', () => {
  expect([formatDate(''), formatDate('abc'), formatDate('2026-02-30')]).toEqual([
    '',
    'abc',
    '2026-02-30',
  ]);
  expect([readDay('2026-13-01'), readDay('2026-2-1'), readDay('2026-04-31')]).toEqual(
    Array(3).fill(Number.NaN),
  );
  expect([utcToLocalTime('2026-03-05', ''), utcToLocalTime('soon', '08:00:00')]).toEqual([
    '',
    '08:00',
  ]);
  expect(localToUtc('2026-03-05', '9:00')).toEqual({ date: '2026-03-05', time: '9:00' });
  expect(['', 'ab:cd', '09', '23:59', '09:30:59'].map(toMinutes)).toEqual([0, 0, 0, 1439, 570]);
});

test('an appointment that ends after midnight at Greenwich takes the free times up to its end', () => {
  const late = { date_jour: '2026-03-05', heure_debut: '23:30:00', heure_fin: '00:30:00' };
  const { start, end } = spanOf(late);
  expect(end - start).toBe(3_600_000);
  const slot = (date: string, from: string, to: string) => ({ date, start: from, end: to });
  const touching = slot('2026-03-05', '23:00:00', '23:30:00');
  const slots = [touching, slot('2026-03-06', '00:00:00', '00:30:00')];
  expect(slotsWithoutAppointments(slots, [late])).toEqual([touching]);
  const early = { date_jour: '2026-03-06', heure_debut: '08:00:00' };
  expect([{}, early, late].sort(byStart)).toEqual([late, early, {}]);
});

test('countdowns, padding and searching', () => {
  const second = 1000;
  const day = 86_400 * second;
  expect([0, -5000, 999, day, day + 3661 * second].map(formatCountdown)).toEqual([
    '00:00:00',
    '00:00:00',
    '00:00:00',
    '1d 00:00:00',
    '1d 01:01:01',
  ]);
  expect([pad2(7), pad2(12), pad2(123)]).toEqual(['07', '12', '123']);
  expect(normalizeText('États-Unis')).toBe('etats-unis');
});
