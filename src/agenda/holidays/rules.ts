/**
 * Public holidays by rule. A table's rows follow from its rules; nothing is written by hand but the
 * single days that a country kept once.
 */

export type HolidayEntry = { date: string; key: string; region: string };

/** `departments`: the French ones that a region covers, by their codes. */
export type HolidayRegion = { labelKey: string; departments?: readonly string[] };

export type HolidayTable = {
  country: string;
  regions: Record<string, HolidayRegion>;
  /** By date, then by region. */
  holidays: readonly HolidayEntry[];
};

/** Days are counted from 1970 here, by UTC, so that no clock change gets in between. */
type Day = number;

const DAY_MS = 86_400_000;
const dayOf = (year: number, month: number, date: number): Day =>
  Date.UTC(year, month - 1, date) / DAY_MS;
const textOf = (day: Day) => new Date(day * DAY_MS).toISOString().slice(0, 10);
/** 0 is Sunday. */
const weekday = (day: Day) => new Date(day * DAY_MS).getUTCDay();

/** Easter Sunday by the Gregorian computus. */
export function easter(year: number): Day {
  const golden = year % 19;
  const century = Math.floor(year / 100);
  const moon =
    (century - Math.floor(century / 4) - Math.floor((8 * century + 13) / 25) + 19 * golden + 15) %
    30;
  const full =
    moon -
    Math.floor(moon / 28) *
      (1 - Math.floor(moon / 28) * Math.floor(29 / (moon + 1)) * Math.floor((21 - golden) / 11));
  const sunday = (year + Math.floor(year / 4) + full + 2 - century + Math.floor(century / 4)) % 7;
  return dayOf(year, 3, 28 + full - sunday);
}

type Move = (day: Day, isTaken: (day: Day) => boolean) => Day;

/** Where a rule puts its day in a year, and where that day goes when it falls on a weekend. */
type When = { in: (year: number) => Day; move?: Move };

/** The same day every year: "12-25". */
export const on = (monthAndDate: string, move?: Move): When => {
  const [month = 1, date = 1] = monthAndDate.split('-').map(Number);
  return { in: (year) => dayOf(year, month, date), move };
};

export const fromEaster = (days: number): When => ({ in: (year) => easter(year) + days });

/** The first (1), second … of a weekday in a month; 1 is Monday. */
export const nth = (place: number, day: number, month: number): When => ({
  in: (year) => {
    const first = dayOf(year, month, 1);
    return first + ((day - weekday(first) + 7) % 7) + 7 * (place - 1);
  },
});

/** The last of a weekday before a day. */
export const lastBefore = (day: number, month: number, date: number): When => ({
  in: (year) => {
    const eve = dayOf(year, month, date) - 1;
    return eve - ((weekday(eve) - day + 7) % 7);
  },
});

const isWeekend = (day: Day) => weekday(day) % 6 === 0;

/** To the next working day that is no holiday itself. */
export const toNextFree: Move = (day, isTaken) => {
  if (!isWeekend(day)) return day;
  let next = day;
  while (isWeekend(next) || isTaken(next)) next += 1;
  return next;
};

/** From Sunday to Monday; a Saturday stays. */
export const sundayToMonday: Move = (day) => (weekday(day) === 0 ? day + 1 : day);

/** To the nearest working day. */
export const toNearest: Move = (day) =>
  weekday(day) === 0 ? day + 1 : weekday(day) === 6 ? day - 1 : day;

/** `years`: where a holiday was kept only for some of the table's years. */
export type Rule = [
  key: string,
  when: When,
  regions: readonly string[],
  years?: readonly [first: number, last: number],
];

/** Plain order of the characters, whatever the language. */
const compare = (one: string, other: string) => (one < other ? -1 : one > other ? 1 : 0);

type Making = {
  country: string;
  regions: Record<string, HolidayRegion>;
  years: readonly [first: number, last: number];
  rules: readonly Rule[];
  once?: readonly HolidayEntry[];
};

/** Rules that stand first are placed first, and come first among those of one date and region. */
export function makeTable({ country, regions, years, rules, once = [] }: Making): HolidayTable {
  const holidays: HolidayEntry[] = [...once];
  for (let year = years[0]; year <= years[1]; year += 1) {
    const taken = new Set<string>();
    const place = (day: Day, key: string, region: string) => {
      taken.add(`${region} ${day}`);
      holidays.push({ date: textOf(day), key, region });
    };
    const ofYear = rules.filter(([, , , [first, last] = years]) => first <= year && year <= last);
    const fallsOnWorkday = ([, when]: Rule) => !when.move || !isWeekend(when.in(year));
    // What stays on its day comes first: a moved day has to find a free one.
    for (const isFixed of [true, false])
      for (const rule of ofYear)
        if (fallsOnWorkday(rule) === isFixed) {
          const [key, when, where] = rule;
          for (const region of where) {
            const day = when.in(year);
            const isTaken = (one: Day) => taken.has(`${region} ${one}`);
            place(when.move?.(day, isTaken) ?? day, key, region);
          }
        }
  }
  const order = new Map(rules.map(([key], place) => [key, place]));
  const placeOf = ({ key }: HolidayEntry) => order.get(key) ?? 0;
  holidays.sort(
    (one, other) =>
      compare(one.date, other.date) ||
      compare(one.region, other.region) ||
      placeOf(one) - placeOf(other),
  );
  return { country, regions, holidays };
}
