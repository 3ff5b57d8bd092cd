import { normalizeText } from '../agendaTime';

const COUNTRIES = ['FR', 'GB', 'DE', 'ES', 'IT', 'US', 'BE'];

const OTHER_CODES: Record<string, string> = { UK: 'GB', EN: 'GB', USA: 'US' };

/** Parts of country and nationality names in the languages of the interface, without accents. */
const NAMES: readonly [country: string, parts: readonly string[]][] = [
  ['FR', ['france', 'francais', 'frankreich', 'francia']],
  ['DE', ['germany', 'allemagne', 'deutsch', 'germania', 'alemania']],
  ['ES', ['spain', 'espagne', 'espana', 'spanien', 'spagna']],
  ['IT', ['italy', 'italie', 'italia']],
  ['BE', ['belgium', 'belgique', 'belgien', 'belgio', 'belgica']],
  [
    'US',
    ['united states', 'etats-unis', 'usa', 'vereinigte staaten', 'stati uniti', 'estados unidos'],
  ],
  ['GB', ['united kingdom', 'royaume-uni', 'vereinigtes konigreich', 'regno unito', 'reino unido']],
];

/** The holiday country that a profile's field names; empty when it has no table. */
export function resolveHolidayCountry(field: unknown): string {
  const text = String(field || '').trim();
  const code = text.toUpperCase();
  if (COUNTRIES.includes(code)) return code;
  const other = OTHER_CODES[code];
  if (other) return other;
  const name = normalizeText(text);
  return NAMES.find(([, parts]) => parts.some((part) => name.includes(part)))?.[0] ?? '';
}

/** The French department of a postcode; overseas ones have three digits. */
export function getDepartmentFromPostal(postcode: unknown): string {
  const digits = String(postcode ?? '').replace(/\s/g, '');
  if (!/^\d{2,5}$/.test(digits)) return '';
  return digits.slice(0, /^9[78]/.test(digits) ? 3 : 2);
}

const LANGUAGE_COUNTRIES: Record<string, string> = { de: 'DE', es: 'ES', it: 'IT', en: 'GB' };

export const countryOfLanguage = (language: string) =>
  LANGUAGE_COUNTRIES[language.toLowerCase()] ?? 'FR';

type Home = Partial<
  Record<'pays' | 'pays_utilisateur' | 'nationalite' | 'country' | 'cp' | 'CP_utilisateur', unknown>
>;

/** Where somebody lives, by their record. */
export const homeOf = (person: Home | null | undefined) => ({
  country:
    [person?.pays, person?.pays_utilisateur, person?.nationalite, person?.country]
      .map(resolveHolidayCountry)
      .find(Boolean) ?? '',
  department: getDepartmentFromPostal(person?.cp || person?.CP_utilisateur),
});
