import { createPinKey, NO_PIN, type PinKey, pressKey, shuffledKeys, WEAK_PINS } from './pinRules';

test('the pad holds every digit once, in a new order each time, around two fixed keys', () => {
  const keys = shuffledKeys();
  expect([keys[9], keys[11]]).toEqual(['delete', 'clear']);
  expect([...keys].sort().join(' ')).toBe('0 1 2 3 4 5 6 7 8 9 clear delete');
  const orders = new Set(Array.from({ length: 20 }, () => shuffledKeys().join()));
  expect(orders.size).toBeGreaterThan(15);
});

test('keys type, delete and clear', () => {
  expect(pressKey('12', '3')).toBe('123');
  expect(pressKey('123456', '7')).toBe('123456');
  expect(pressKey('12', 'delete')).toBe('1');
  expect(pressKey('', 'delete')).toBe('');
  expect(pressKey('12', 'clear')).toBe('');
});

const type = (pin: typeof NO_PIN, digits: string) =>
  [...digits].reduce((state, key) => createPinKey(state, key as PinKey), pin);

test('a new PIN is typed twice; obvious ones are refused', () => {
  for (const weak of WEAK_PINS)
    expect(type(NO_PIN, weak)).toEqual({ chosen: null, entered: '', refusal: 'pin_too_weak' });
  const chosen = type(NO_PIN, '234567');
  expect(chosen).toEqual({ chosen: '234567', entered: '', refusal: null });
  const mistyped = type(chosen, '234568');
  expect(mistyped).toEqual({ chosen: '234567', entered: '', refusal: 'pin_mismatch' });
  expect(type(mistyped, '234567')).toEqual({
    chosen: '234567',
    entered: '234567',
    refusal: null,
  });
});
