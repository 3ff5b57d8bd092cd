import type { Language } from '../auth/rules.ts';
import type { Call } from '../core/script.ts';
import type { Services } from '../core/services.ts';

export type Person = {
  id: number;
  pseudo: string;
  email: string;
  photo: string;
  preferred_lang: Language;
  seen_at: number;
};

const COLUMNS = 'id, pseudo, email, photo, preferred_lang, seen_at';

/** In which language to answer: that of the app, else the one in which somebody gets e-mails. */
export const languageOf = ({
  language,
  services,
  caller,
}: Pick<Call, 'language' | 'services' | 'caller'>): Language =>
  language ?? findPerson(services, caller.userId)?.preferred_lang ?? 'en';

/** The app tells every minute that it is in front; two missed signs mean that it is gone. */
const ONLINE_FOR = 130_000;

export const findPerson = ({ store }: Services, id: number) =>
  store.get<Person>(`SELECT ${COLUMNS} FROM users WHERE id = :id`, { id });

export const isOnline = (person: Pick<Person, 'seen_at'>, now: number) =>
  now - person.seen_at < ONLINE_FOR;

export const photoUrl = (origin: string, photo: string) =>
  `${origin}/profilePhoto/${encodeURIComponent(photo)}`;

export const findPersonByPseudo = ({ store }: Services, pseudo: string) =>
  store.get<Person>(`SELECT ${COLUMNS} FROM users WHERE pseudo = :pseudo`, { pseudo });
