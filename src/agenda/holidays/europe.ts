import {
  fromEaster,
  lastBefore,
  makeTable,
  nth,
  on,
  type Rule,
  sundayToMonday,
  toNextFree,
} from './rules';

const MONDAY = 1;
const WEDNESDAY = 3;

const label = (name: string) => ({ labelKey: `holidays.regions.${name}` });

/** Holidays of a whole country, in its one region. */
const everywhere = (region: string, days: Record<string, ReturnType<typeof on>>): Rule[] =>
  Object.entries(days).map(([key, when]) => [key, when, [region]]);

export const FR = makeTable({
  country: 'FR',
  years: [2025, 2030],
  regions: {
    all: label('all'),
    alsace_moselle: { ...label('alsaceMoselle'), departments: ['57', '67', '68'] },
  },
  rules: [
    ...everywhere('all', {
      newYear: on('01-01'),
      easterMonday: fromEaster(1),
      labourDay: on('05-01'),
      victory1945: on('05-08'),
      ascension: fromEaster(39),
      pentecostMonday: fromEaster(50),
      bastille: on('07-14'),
      assumption: on('08-15'),
      allSaints: on('11-01'),
      armistice: on('11-11'),
      christmas: on('12-25'),
    }),
    ...everywhere('alsace_moselle', {
      goodFriday: fromEaster(-2),
      secondChristmasDay: on('12-26'),
    }),
  ],
});

const NATIONS = ['england_wales', 'northern_ireland', 'scotland'];
const SOUTH_AND_IRELAND = ['england_wales', 'northern_ireland'];

export const GB = makeTable({
  country: 'GB',
  years: [2025, 2028],
  regions: {
    england_wales: label('englandWales'),
    scotland: label('scotland'),
    northern_ireland: label('northernIreland'),
  },
  rules: [
    ['newYear', on('01-01', toNextFree), NATIONS],
    ['secondJanuary', on('01-02', toNextFree), ['scotland']],
    ['irishNationalDay', on('03-17', toNextFree), ['northern_ireland']],
    ['goodFriday', fromEaster(-2), NATIONS],
    ['easterMonday', fromEaster(1), SOUTH_AND_IRELAND],
    ['earlyMayBank', nth(1, MONDAY, 5), NATIONS],
    ['springBank', lastBefore(MONDAY, 6, 1), NATIONS],
    ['battleBoyne', on('07-12', toNextFree), ['northern_ireland']],
    ['summerBank', nth(1, MONDAY, 8), ['scotland']],
    ['summerBank', lastBefore(MONDAY, 9, 1), SOUTH_AND_IRELAND],
    ['scottishNationalDay', on('11-30', toNextFree), ['scotland']],
    ['christmasDay', on('12-25', toNextFree), NATIONS],
    ['boxingDay', on('12-26', toNextFree), NATIONS],
  ],
  once: [{ date: '2026-06-15', key: 'worldCup', region: 'scotland' }],
});

const STATES = 'BW BY BE BB HB HH HE MV NI NW RP SL SN ST SH TH'.split(' ');
const states = (codes: string) => codes.split(' ').map((code) => `de_${code}`);

export const DE = makeTable({
  country: 'DE',
  years: [2025, 2030],
  regions: {
    de_all: label('germanyAll'),
    ...Object.fromEntries(STATES.map((code) => [`de_${code.toLowerCase()}`, label(`de${code}`)])),
  },
  rules: [
    ...everywhere('de_all', {
      newYear: on('01-01'),
      goodFriday: fromEaster(-2),
      easterMonday: fromEaster(1),
      labourDay: on('05-01'),
      ascension: fromEaster(39),
      pentecostMonday: fromEaster(50),
      germanUnity: on('10-03'),
      christmasDay: on('12-25'),
      secondChristmasDay: on('12-26'),
    }),
    ['epiphany', on('01-06'), states('bw by st')],
    ['womensDay', on('03-08'), states('be mv')],
    ['easterSunday', fromEaster(0), states('bb')],
    ['pentecostSunday', fromEaster(49), states('bb')],
    ['corpusChristi', fromEaster(60), states('bw by he nw rp sl')],
    ['assumption', on('08-15'), states('sl')],
    ['worldChildrenDay', on('09-20'), states('th')],
    ['reformationDay', on('10-31'), states('bb hb hh mv ni sh sn st th')],
    ['allSaints', on('11-01'), states('bw by nw rp sl')],
    ['repentanceDay', lastBefore(WEDNESDAY, 11, 23), states('sn')],
  ],
  once: [{ date: '2025-05-08', key: 'liberationDay', region: 'de_be' }],
});

export const IT = makeTable({
  country: 'IT',
  years: [2025, 2030],
  regions: { italy_all: label('italyAll') },
  rules: everywhere('italy_all', {
    newYear: on('01-01'),
    epiphany: on('01-06'),
    easterMonday: fromEaster(1),
    liberationDay: on('04-25'),
    labourDay: on('05-01'),
    republicDay: on('06-02'),
    assumption: on('08-15'),
    allSaints: on('11-01'),
    immaculateConception: on('12-08'),
    christmas: on('12-25'),
    secondChristmasDay: on('12-26'),
  }),
});

export const BE = makeTable({
  country: 'BE',
  years: [2025, 2030],
  regions: { be_all: label('belgiumAll') },
  rules: everywhere('be_all', {
    newYear: on('01-01'),
    goodFriday: fromEaster(-2),
    easterSunday: fromEaster(0),
    easterMonday: fromEaster(1),
    labourDay: on('05-01'),
    ascension: fromEaster(39),
    dayAfterAscension: fromEaster(40),
    pentecostMonday: fromEaster(50),
    belgianNationalDay: on('07-21'),
    assumption: on('08-15'),
    allSaints: on('11-01'),
    armistice: on('11-11'),
    christmasDay: on('12-25'),
    secondChristmasDay: on('12-26'),
  }),
});

const COMMUNITIES = 'AN AR AS CB CE CL CM CN CT EX GA IB MC MD ML NC PV RI VC'.split(' ');
const communities = (codes: string) => codes.split(' ').map((code) => `es_${code}`);

export const ES = makeTable({
  country: 'ES',
  years: [2025, 2030],
  regions: {
    es_all: label('spainAll'),
    ...Object.fromEntries(
      COMMUNITIES.map((code) => [`es_${code.toLowerCase()}`, label(`es${code}`)]),
    ),
  },
  rules: [
    ...everywhere('es_all', {
      newYear: on('01-01'),
      epiphany: on('01-06'),
      goodFriday: fromEaster(-2),
      labourDay: on('05-01'),
      assumption: on('08-15', sundayToMonday),
      nationalDaySpain: on('10-12'),
      allSaints: on('11-01'),
      constitutionDay: on('12-06'),
      immaculateConception: on('12-08'),
      christmasDay: on('12-25'),
    }),
    ['dayAndalucia', on('02-28'), communities('an')],
    ['dayBalearic', on('03-01'), communities('ib')],
    ['maundyThursday', fromEaster(-3), communities('an ar as cb cl cm cn ex ga ib mc md nc pv ri')],
    ['easterMonday', fromEaster(1), communities('ct ib nc pv ri vc')],
    ['dayAragon', on('04-23', sundayToMonday), communities('ar')],
    ['dayCastileLeon', on('04-23'), communities('cl')],
    ['dayMadrid', on('05-02', sundayToMonday), communities('md')],
    ['galicianLiterature', on('05-17'), communities('ga')],
    ['dayCanary', on('05-30'), communities('cn')],
    // Both may fall on the same day, in this order.
    ['corpusChristi', fromEaster(60), communities('cm')],
    ['dayCastillaLaMancha', on('05-31'), communities('cm')],
    ['dayMurcia', on('06-09'), communities('mc')],
    ['dayLaRioja', on('06-09'), communities('ri')],
    ['midsummerDay', on('06-24'), communities('ct vc')],
    ['july25Day', on('07-25'), communities('ga pv'), [2025, 2027]],
    ['dayCantabria', on('07-28'), communities('cb')],
    ['dayAsturias', on('09-08'), communities('as')],
    ['dayExtremadura', on('09-08'), communities('ex')],
    ['nationalDayCatalonia', on('09-11'), communities('ct')],
    ['cantabriaPatronDay', on('09-15'), communities('cb')],
    ['dayValencian', on('10-09'), communities('vc')],
    ['secondChristmasDay', on('12-26'), communities('ct')],
  ],
});
