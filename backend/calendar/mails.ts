import { calendar } from '../../src/i18n/catalogues/screens/calendar.ts';
import type { Texts } from '../../src/i18n/catalogues/section.ts';
import type { CancelReason } from '../../src/server/contracts/calendar.ts';
import { findAccount } from '../auth/accounts.ts';
import type { Language } from '../auth/rules.ts';
import { inLanguage } from '../auth/texts.ts';
import type { Services } from '../core/services.ts';
import { findPerson } from '../profile/people.ts';
import type { Event, Visitor } from './events.ts';
import { zoneOf } from './zones.ts';

const BOOKED: Texts = [
  'Booked: {title}',
  'Réservé : {title}',
  'Gebucht: {title}',
  'Prenotato: {title}',
  'Reservado: {title}',
];

const BOOKED_TEXT: Texts = [
  '{name}, {time}',
  '{name}, {time}',
  '{name}, {time}',
  '{name}, {time}',
  '{name}, {time}',
];

const CANCEL_HERE: Texts = [
  'To cancel, open {link}',
  'Pour annuler, ouvre {link}',
  'Zum Absagen öffne {link}',
  'Per disdire apri {link}',
  'Para cancelar, abre {link}',
];

const MEETING_HERE: Texts = [
  'You meet here: {link}',
  'Vous vous retrouvez ici : {link}',
  'Ihr trefft euch hier: {link}',
  'Vi incontrate qui: {link}',
  'Os encontráis aquí: {link}',
];

const CANCELLED: Texts = [
  'Cancelled: {title}',
  'Annulé : {title}',
  'Abgesagt: {title}',
  'Annullato: {title}',
  'Cancelado: {title}',
];

const INVITED: Texts = [
  '{name} invites you to choose a time: {title}',
  '{name} te propose de choisir une heure : {title}',
  '{name} lädt dich ein, eine Zeit zu wählen: {title}',
  '{name} ti invita a scegliere un orario: {title}',
  '{name} te invita a elegir una hora: {title}',
];

export const momentText = (instant: number, zone: string, language: string) =>
  // Readers are in Europe for the most part, where "at 9:30 PM" is unusual.
  new Intl.DateTimeFormat(language === 'en' ? 'en-GB' : language, {
    timeZone: zone,
    dateStyle: 'full',
    timeStyle: 'short',
  }).format(instant);

type Reader = { email: string; language: Language; zone: string };

/** Who reads of an event, each in their own language and by their own clock. */
function readers(services: Services, event: Event, zone?: string) {
  const account = (id: number): Reader[] => {
    const found = findAccount(services, id);
    return found
      ? [{ email: found.email, language: found.preferred_lang, zone: zoneOf(services, id) }]
      : [];
  };
  const visitor: (Visitor & { timezone?: string }) | null = JSON.parse(event.visitor ?? 'null');
  return {
    owner: account(event.owner_id)[0],
    other: event.guest_id
      ? account(event.guest_id)[0]
      : visitor && {
          email: visitor.email,
          language: visitor.language as Language,
          zone: visitor.timezone ?? zone ?? zoneOf(services, event.owner_id),
        },
  };
}

const nameOf = (services: Services, event: Event, isForOwner: boolean) => {
  const visitor: Visitor | null = JSON.parse(event.visitor ?? 'null');
  if (!isForOwner) return findPerson(services, event.owner_id)?.pseudo ?? '';
  return visitor
    ? `${visitor.firstname} ${visitor.lastname}`.trim()
    : (findPerson(services, event.guest_id ?? 0)?.pseudo ?? '');
};

/** Both sides learn of a new appointment; the visitor's mail can also cancel it. */
export function tellBooked(
  services: Services,
  event: Event,
  links: { cancel: string; room: string },
) {
  const { owner, other } = readers(services, event);
  for (const reader of [owner, other]) {
    if (!reader) continue;
    const { language } = reader;
    const values = {
      name: nameOf(services, event, reader === owner),
      time: momentText(event.starts_at, reader.zone, language),
    };
    const lines = [
      inLanguage(BOOKED_TEXT, language, values),
      event.description,
      links.room && inLanguage(MEETING_HERE, language, { link: links.room }),
      reader === other && inLanguage(CANCEL_HERE, language, { link: links.cancel }),
    ];
    const subject = inLanguage(BOOKED, language, { title: event.title });
    services.outbox.send(reader.email, subject, lines.filter(Boolean).join('\n\n'));
  }
}

/** The other side gets the words that the app has shown to whoever cancels. */
export function tellCancelled(
  services: Services,
  event: Event,
  byOwner: boolean,
  reason: CancelReason | undefined,
) {
  const { owner, other } = readers(services, event);
  const reader = byOwner ? other : owner;
  if (!reader) return;
  const { language } = reader;
  const apology = reason && calendar[`appointments.cancelModal.previews.${reason}`];
  const lines = [
    `${nameOf(services, event, !byOwner)}, ${momentText(event.starts_at, reader.zone, language)}`,
    apology && inLanguage(apology, language),
  ];
  const subject = inLanguage(CANCELLED, language, { title: event.title });
  services.outbox.send(reader.email, subject, lines.filter(Boolean).join('\n\n'));
}

export const invite = (
  services: Services,
  email: string,
  language: Language,
  { name, title, description, link }: Record<'name' | 'title' | 'description' | 'link', string>,
) =>
  services.outbox.send(
    email,
    inLanguage(INVITED, language, { name, title }),
    [description, link].filter(Boolean).join('\n\n'),
  );
