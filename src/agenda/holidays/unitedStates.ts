import { fromEaster, lastBefore, makeTable, nth, on, type Rule, toNearest } from './rules';

const MONDAY = 1;
const THURSDAY = 4;

/** The fifty states and the District of Columbia. */
const CODES =
  'AL AK AZ AR CA CO CT DE FL GA HI ID IL IN IA KS KY LA ME MD MA MI MN MS MO MT NE NV NH NJ NM NY NC ND OH OK OR PA RI SC SD TN TX UT VT VA WA WV WI WY DC'.split(
    ' ',
  );

const states = (codes: string) => codes.split(' ').map((code) => `us_${code}`);

const FEDERAL: [string, ReturnType<typeof on>][] = [
  ['newYear', on('01-01', toNearest)],
  ['civilRightsDay', nth(3, MONDAY, 1)],
  ['presidentsDay', nth(3, MONDAY, 2)],
  ['memorialDay', lastBefore(MONDAY, 6, 1)],
  ['juneteenth', on('06-19', toNearest)],
  ['independenceDay', on('07-04', toNearest)],
  ['labourDay', nth(1, MONDAY, 9)],
  ['veteransDay', on('11-11', toNearest)],
  ['thanksgivingDay', nth(4, THURSDAY, 11)],
  ['christmasDay', on('12-25', toNearest)],
];

export const US = makeTable({
  country: 'US',
  years: [2025, 2030],
  regions: {
    us_all: { labelKey: 'holidays.regions.usAll' },
    ...Object.fromEntries(
      CODES.map((code) => [`us_${code}`, { labelKey: `holidays.regions.us${code}` }]),
    ),
  },
  rules: [
    ...FEDERAL.map(([key, when]): Rule => [key, when, ['us_all']]),
    ['february12Day', on('02-12'), states('CA CT IL IN KY MI MO NY OH')],
    ['goodFriday', fromEaster(-2), states('CT DE HI IN KY LA NC ND NJ TN TX')],
    ['may8StateDay', on('05-08'), states('MO')],
    // Some states keep both, in this order.
    [
      'octoberMonday',
      nth(2, MONDAY, 10),
      states(
        'AL AZ CO CT GA IA ID IL IN KS KY LA MA MD ME MO MS MT NC NE NH NJ NM NY OH OK PA RI SC TN UT VA WV',
      ),
    ],
    [
      'indigenousPeoplesDay',
      nth(2, MONDAY, 10),
      states('AK AL CA HI IA LA ME MI MN NC NE NM OK OR SD TX VA VT WI'),
    ],
  ],
});
