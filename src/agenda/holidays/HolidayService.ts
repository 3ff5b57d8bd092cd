import type { Section } from '../../i18n/catalogues/section';
import { BE, DE, ES, FR, GB, IT } from './europe';
import { names } from './names';
import { regions } from './regions';
import type { HolidayEntry, HolidayRegion, HolidayTable } from './rules';
import { US } from './unitedStates';

export type HolidayIndex = ReadonlyMap<string, readonly HolidayEntry[]>;

/**
 * The holidays' texts are loaded with the agenda and asked for by the tables' keys, so they aren't
 * part of the interface's catalogues.
 */
const LANGUAGES = ['en', 'fr', 'de', 'it', 'es'];

const labels = {
  infoTitle: ['Public holidays', 'Jours fériés', 'Feiertage', 'Giorni festivi', 'Días festivos'],
  appliesLabel: [
    'Applies to your department',
    'Concerne votre département',
    'Gilt für Ihr Département',
    'Vale per il tuo dipartimento',
    'Aplica a su departamento',
  ],
  appliesYes: ['Yes', 'Oui', 'Ja', 'Sì', 'Sí'],
  appliesNo: ['No', 'Non', 'Nein', 'No', 'No'],
  appliesUnknown: ['Unknown', 'Inconnu', 'Unbekannt', 'Sconosciuto', 'Desconocido'],
} satisfies Section;

const TABLES: Record<string, HolidayTable> = { FR, GB, EN: GB, DE, ES, IT, US, BE };

/** The table of a country; France's for those that have none. */
export const getHolidayData = (country?: string | null): HolidayTable =>
  TABLES[(country || 'FR').trim().toUpperCase()] ?? FR;

export function buildHolidayIndex({ holidays }: HolidayTable): HolidayIndex {
  const index = new Map<string, HolidayEntry[]>();
  for (const holiday of holidays) {
    const known = index.get(holiday.date);
    if (known) known.push(holiday);
    else index.set(holiday.date, [holiday]);
  }
  return index;
}

const textOf = (section: Section, key: string, language: string) =>
  section[key]?.[Math.max(0, LANGUAGES.indexOf(language.toLowerCase()))];

export const getHolidayLabel = (key: string, language: string): string =>
  textOf(names, key, language) ?? key;

export const getHolidayMetaLabel = (key: keyof typeof labels, language: string): string =>
  textOf(labels, key, language) ?? '';

export const getHolidayRegionLabel = ({ labelKey }: HolidayRegion, language: string): string =>
  textOf(regions, labelKey.replace('holidays.regions.', ''), language) ?? labelKey;

/** Regions that stand for their whole country. */
const WHOLE = /^(all|\w+_all)$/;

/** Some countries list a holiday of all once per region. */
function isNational(table: HolidayTable, holidays: readonly HolidayEntry[], key: string) {
  const kept = new Set(holidays.filter((one) => one.key === key).map(({ region }) => region));
  const all = Object.keys(table.regions);
  return all.some((region) => WHOLE.test(region))
    ? [...kept].some((region) => WHOLE.test(region))
    : all.every((region) => kept.has(region));
}

export type HolidayOfDay = { key: string; isNational: boolean; regions: readonly string[] };

/** The holidays of one day, each once with the regions that keep it. */
export function holidaysOf(table: HolidayTable, holidays: readonly HolidayEntry[]): HolidayOfDay[] {
  return [...new Set(holidays.map(({ key }) => key))].map((key) => ({
    key,
    isNational: isNational(table, holidays, key),
    regions: holidays.filter((one) => one.key === key).map(({ region }) => region),
  }));
}

/**
 * Whether one of a day's holidays is kept where somebody lives. Only France's regions say by their
 * departments where they are; elsewhere a regional holiday may apply or not.
 */
export function appliesIn(
  table: HolidayTable,
  holidays: readonly HolidayOfDay[],
  department: string,
): 'appliesYes' | 'appliesNo' | 'appliesUnknown' {
  const places = holidays.flatMap((one) => one.regions.map((region) => table.regions[region]));
  if (holidays.some((one) => one.isNational)) return 'appliesYes';
  if (department && places.some((place) => place?.departments?.includes(department)))
    return 'appliesYes';
  return department && places.every((place) => place?.departments) ? 'appliesNo' : 'appliesUnknown';
}
