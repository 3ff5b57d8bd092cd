import { expect, test } from '@jest/globals';
import type { Translate } from '../../i18n';
import { answerRequests, type Reply } from '../../platform/testing/answerRequests';
import { readAgenda } from './agenda';

const t = ((key: string) => key.replace('screens.profile.calendar.', '')) as Translate;

const NOW = new Date(2027, 0, 14, 9).getTime();

/** As the back end sends it: day and time in UTC. */
function appointment(titre: string, day: number, hour: number) {
  const [date_jour, heure_debut] = new Date(2027, 0, day, hour, 30).toISOString().split(/[T.]/);
  return { titre, date_jour, heure_debut, heure_fin: heure_debut };
}

const REMINDER = { note: 'Water the plants', reminder_date: '2027-01-14', reminder_time: '18:00' };

test.each<[string, Reply, object]>([
  [
    'the first appointment of this day, near midnight too',
    {
      body: {
        success: true,
        appointments: [appointment('Other', 13, 23), appointment('Late', 14, 23)],
      },
    },
    { label: 'appointment', title: 'Late', meta: 'Jan 14, 2027 · 11:30 PM - 11:30 PM' },
  ],
  [
    'a reminder where there is no appointment',
    { body: { success: true, appointments: [appointment('Other', 15, 0)] } },
    { label: 'reminder', title: 'Water the plants', meta: 'Jan 14, 2027 · 18:00' },
  ],
  ['the day itself without a network', 'network', { label: 'today', title: 'Jan 14, 2027' }],
])('the card tells of %s', async (_name, appointments, summary) => {
  answerRequests(({ path }) =>
    path.includes('my_appointments')
      ? appointments
      : { body: { success: true, reminders: [REMINDER] } },
  );
  const agenda = await readAgenda(NOW, 'en', t);
  // Newer systems put a narrow blank before "PM".
  expect({ ...agenda, ...(agenda.meta && { meta: agenda.meta.replace(/\u202f/g, ' ') }) }).toEqual(
    summary,
  );
});
