import { getDepartmentFromPostal, homeOf, resolveHolidayCountry } from './country';
import {
  appliesIn,
  buildHolidayIndex,
  getHolidayData,
  getHolidayLabel,
  getHolidayRegionLabel,
  holidaysOf,
} from './HolidayService';
import { easter } from './rules';

const on = (country: string, date: string) =>
  (buildHolidayIndex(getHolidayData(country)).get(date) ?? []).map(
    ({ key, region }) => `${key} ${region}`,
  );

test('Easter falls on its Sundays', () => {
  const days = [2025, 2026, 2027, 2028, 2029, 2030].map((year) =>
    new Date(easter(year) * 86_400_000).toISOString().slice(0, 10),
  );
  expect(days).toEqual([
    '2025-04-20',
    '2026-04-05',
    '2027-03-28',
    '2028-04-16',
    '2029-04-01',
    '2030-04-21',
  ]);
});

test.each([
  ['FR', 78, [13, 13, 13, 13, 13, 13]],
  ['GB', 109, [27, 28, 27, 27]],
  ['DE', 235, [40, 39, 39, 39, 39, 39]],
  ['IT', 66, [11, 11, 11, 11, 11, 11]],
  ['BE', 84, [14, 14, 14, 14, 14, 14]],
  ['ES', 312, [53, 53, 53, 51, 51, 51]],
  ['US', 498, [83, 83, 84, 82, 83, 83]],
])('%s has its %i holidays', (country, total, perYear) => {
  const { holidays } = getHolidayData(country);
  const inYear = (place: number) =>
    holidays.filter(({ date }) => date.startsWith(String(2025 + place))).length;
  expect([holidays.length, perYear.map((_, place) => inYear(place))]).toEqual([total, perYear]);
  expect(new Set(holidays.map((holiday) => JSON.stringify(holiday))).size).toBe(total);
});

test.each([
  ['GB', '2025-07-14', ['battleBoyne northern_ireland']],
  ['GB', '2025-12-01', ['scottishNationalDay scotland']],
  ['GB', '2026-07-13', ['battleBoyne northern_ireland']],
  [
    'GB',
    '2026-12-28',
    ['england_wales', 'northern_ireland', 'scotland'].map((one) => `boxingDay ${one}`),
  ],
  ['GB', '2027-01-04', ['secondJanuary scotland']],
  ['GB', '2027-12-25', []],
  [
    'GB',
    '2027-12-27',
    ['england_wales', 'northern_ireland', 'scotland'].map((one) => `christmasDay ${one}`),
  ],
  ['GB', '2028-01-04', ['secondJanuary scotland']],
  ['ES', '2028-04-23', ['dayCastileLeon es_cl']],
  ['ES', '2028-04-24', ['dayAragon es_ar']],
  ['ES', '2027-08-16', ['assumption es_all']],
  ['ES', '2029-05-31', ['corpusChristi es_cm', 'dayCastillaLaMancha es_cm']],
  ['US', '2027-12-31', ['newYear us_all']],
  ['US', '2028-01-01', []],
  ['US', '2026-07-03', ['independenceDay us_all']],
  ['US', '2027-05-08', ['may8StateDay us_MO']],
  ['FR', '2031-01-01', []],
])('%s on %s', (country, date, expected) => expect(on(country, date)).toEqual(expected));

test('where both October holidays are kept, they come in their order', () => {
  const october = on('US', '2026-10-12');
  expect(october).toHaveLength(52);
  expect(october.slice(0, 3)).toEqual([
    'indigenousPeoplesDay us_AK',
    'octoberMonday us_AL',
    'indigenousPeoplesDay us_AL',
  ]);
});

test('every holiday and every region has a name in each language', () => {
  for (const country of ['FR', 'GB', 'DE', 'ES', 'IT', 'US', 'BE'])
    for (const language of ['en', 'fr', 'de', 'it', 'es']) {
      const { holidays, regions } = getHolidayData(country);
      for (const { key } of holidays) expect(getHolidayLabel(key, language)).not.toBe(key);
      for (const region of Object.values(regions))
        expect(getHolidayRegionLabel(region, language)).not.toMatch(/holidays/);
    }
  expect([getHolidayLabel('newYear', 'pt'), getHolidayLabel('newYear', 'DE')]).toEqual([
    "New Year's Day",
    'Neujahr',
  ]);
});

test.each([
  ['FR', '2025-12-25', '', 'appliesYes'],
  ['FR', '2025-12-26', '67', 'appliesYes'],
  ['FR', '2025-12-26', '75', 'appliesNo'],
  ['FR', '2025-12-26', '', 'appliesUnknown'],
  ['DE', '2025-10-03', '10', 'appliesYes'],
  ['DE', '2025-10-31', '10', 'appliesUnknown'],
  ['GB', '2025-12-25', '', 'appliesYes'],
])('%s on %s for the department "%s": %s', (country, date, department, verdict) => {
  const table = getHolidayData(country);
  const entries = buildHolidayIndex(table).get(date) ?? [];
  expect(appliesIn(table, holidaysOf(table, entries), department)).toBe(verdict);
});

test('country and department are found in whatever a profile says', () => {
  const fields = [' fr ', 'uk', 'En', 'Usa', 'Deutschland', 'Française', 'España', 'États-Unis'];
  expect(fields.map(resolveHolidayCountry)).toEqual([
    'FR',
    'GB',
    'GB',
    'US',
    'DE',
    'FR',
    'ES',
    'US',
  ]);
  expect(['Royaume-Uni', 'Suisse', 'Ukraine', '', null].map(resolveHolidayCountry)).toEqual([
    'GB',
    '',
    '',
    '',
    '',
  ]);
  const postcodes = ['75 001', '97411', 57000, '98', '2A004', '1', '123456'];
  expect(postcodes.map(getDepartmentFromPostal)).toEqual(['75', '974', '57', '98', '', '', '']);
  expect(homeOf({ pays: 'BE', CP_utilisateur: 1000 })).toEqual({ country: 'BE', department: '10' });
});
