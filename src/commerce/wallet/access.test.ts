import { hasEnded, parseWalletAccess } from './access';

test.each([
  [[undefined, null, true, 1, '1', 'yes', 'no', {}], true],
  [[false, 0, Number.NaN, '0', ' FALSE ', '', '  '], false],
])('%j: the wallet is open: %s', (values, isOpen) => {
  for (const value of values) expect(parseWalletAccess(value)).toBe(isOpen);
});

test('a plan has ended by its status or its date; without either it goes on', () => {
  const plan = { id: 3, name: 'Premium', status: 'active' } as const;
  const now = Date.parse('2027-01-14T12:00:00Z');
  expect(hasEnded(undefined, now)).toBe(false);
  expect(hasEnded({ ...plan, end_date: 'soon' }, now)).toBe(false);
  expect(hasEnded({ ...plan, end_date: '2027-01-14T11:00:00Z' }, now)).toBe(true);
  expect(hasEnded({ ...plan, status: 'inactive' }, now)).toBe(true);
});
