import type { SentPersonalData } from '../../server/contracts/auth';
import type {
  OwnProfile,
  PersonalData,
  ProfileRecord,
  SentVisibility,
  VisibleField,
} from '../../server/contracts/profile';
import { formatBirthDate, fromDbDate, toDbDate } from '../../ui/format/birthDate';

/** The texts of the form, by the profile's own names. */
export type PersonalDataForm = PersonalData;
export type PersonalField = keyof PersonalData;

/** What can be shown to others here; the address never is. */
export type ShownField = Exclude<VisibleField, 'address'>;
export type FieldVisibility = Record<ShownField, boolean>;

const SENT_AS: Record<PersonalField, keyof SentPersonalData> = {
  nom: 'nom_utilisateur',
  prenom: 'prenom_utilisateur',
  telephone: 'telephone_utilisateur',
  profession: 'profession_utilisateur',
  pays: 'pays_utilisateur',
  date_naissance: 'date_naissance_utilisateur',
  sexe: 'sexe_utilisateur',
  nationalite: 'nationalite_utilisateur',
  num_rue: 'num_rue_utilisateur',
  type_rue: 'type_rue',
  rue: 'rue_utilisateur',
  cp: 'CP_utilisateur',
  ville: 'ville_utilisateur',
};

const FIELDS = Object.keys(SENT_AS) as PersonalField[];

const SHOWN_FIELDS: ShownField[] = [
  'nom',
  'prenom',
  'date_naissance',
  'sexe',
  'nationalite',
  'telephone',
  'profession',
  'pays',
  'email',
];

export const PRIVACY_PROFESSIONS = [
  'developer',
  'designer',
  'manager',
  'teacher',
  'student',
  'engineer',
  'doctor',
  'lawyer',
  'artist',
  'entrepreneur',
  'freelance',
  'other',
];

export const PRIVACY_STREET_TYPES = [
  'rue',
  'avenue',
  'boulevard',
  'chemin',
  'place',
  'impasse',
  'other',
] as const;

const MOST_DIGITS = 15;

const inGroups = (digits: string, lengths: number[]) => {
  const groups: string[] = [];
  let place = 0;
  for (const length of lengths) {
    groups.push(digits.slice(place, place + length));
    place += length;
  }
  return groups.filter(Boolean).join(' ');
};

/** National numbers have ten digits in pairs; others up to fifteen behind their "+". */
export function formatPhone(text: string): string {
  const kept = text.replace(/[^\d+\s]/g, '').trimStart();
  const digits = kept.replace(/\D/g, '');
  if (!kept.startsWith('+')) return inGroups(digits.slice(0, 10), [2, 2, 2, 2, 2]);
  const { length } = digits;
  if (length <= 5) return `+${inGroups(digits, [2, 3])}`;
  if (length <= 8) return `+${inGroups(digits, [2, 1, 2, 3])}`;
  return `+${inGroups(digits.slice(0, MOST_DIGITS), [2, 1, 2, 2, 2, 2, 2, 2])}`;
}

const SHAPES: Partial<Record<PersonalField, (text: string) => string>> = {
  date_naissance: formatBirthDate,
  telephone: formatPhone,
};

export const shapeField = (field: PersonalField, text: string) => SHAPES[field]?.(text) ?? text;

export function formOf(record: ProfileRecord): PersonalDataForm {
  const form = Object.fromEntries(FIELDS.map((field) => [field, record[field] ?? '']));
  return {
    ...(form as PersonalDataForm),
    date_naissance: fromDbDate(record.date_naissance ?? ''),
  };
}

/** Until somebody says otherwise all is private but the e-mail. */
export const visibilityOf = ({ privacy_visibility: held }: ProfileRecord) =>
  Object.fromEntries(
    SHOWN_FIELDS.map((field) => [field, held ? !!held[field] : field === 'email']),
  ) as FieldVisibility;

/**
 * The whole form, and who sees it. Visibility that was never read must not overwrite what the back
 * end holds, so only what was touched goes along then.
 */
export function updateBody(
  record: ProfileRecord,
  form: PersonalDataForm,
  touched: Partial<FieldVisibility>,
): OwnProfile['update']['send'] {
  const texts = Object.fromEntries(FIELDS.map((field) => [SENT_AS[field], form[field]]));
  const seen = record.privacy_visibility ? { ...visibilityOf(record), ...touched } : touched;
  const flags = Object.entries(seen).map(([field, isPublic]) => [`${field}_utilisateur`, isPublic]);
  return {
    ...(texts as SentPersonalData),
    date_naissance_utilisateur: toDbDate(form.date_naissance),
    ...(flags.length > 0 && { visibility: Object.fromEntries(flags) as SentVisibility }),
  };
}
