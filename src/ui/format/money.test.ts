import { formatAmount, formatEuros, formatUnits, parseAmount, toDecimal, toUnits } from './money';

test.each([
  ['1,5', 150],
  ['1.5', 150],
  [' 12 ', 1200],
  ['.5', 50],
  ['7,', 700],
  ['0', 0],
  ['1.500', 150],
  ['1.555', null],
  ['1,284.50', null],
  ['1 284', null],
  ['12€', null],
  ['-5', null],
  ['1e3', null],
  ['.', null],
  ['', null],
  ['99999999999999999', null],
])('who types "%s" means %s cents', (text, cents) => {
  expect(parseAmount(text)).toBe(cents);
});

test('amounts of the back end are counted exactly', () => {
  expect([toUnits('12.50'), toUnits(0.1 + 0.2), toUnits(-0.3), toUnits(1.005)]).toEqual([
    1250, 30, -30, 101,
  ]);
  expect([toUnits('1284.00000001', 8), toUnits(1e-8, 8)]).toEqual([128400000001, 1]);
  expect([toUnits(null), toUnits(''), toUnits('none'), toUnits(undefined)]).toEqual(
    Array(4).fill(null),
  );
  expect([toDecimal(1250), toDecimal(1, 8), toDecimal(500)]).toEqual(['12.5', '0.00000001', '5']);
});

test('amounts are written with the marks of their place', () => {
  expect(formatUnits(128450000000, 8)).toBe('1,284.50000000');
  expect(formatUnits(-5, 2)).toBe('-0.05');
  expect([formatUnits(1234567, 2, { most: 0 }), formatUnits(-4, 2, { most: 1 })]).toEqual([
    '12,346',
    '0.0',
  ]);
  expect([formatAmount(128450, 'de'), formatAmount(128450, 'fr')]).toEqual([
    '1.284,50',
    '1\u202f284,50',
  ]);
  expect([formatEuros(1299, 'en'), formatEuros(-1299, 'it')]).toEqual(['€12.99', '-12,99\u00a0€']);
});
