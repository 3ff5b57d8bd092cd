export const PIN_LENGTH = 6;

export const WEAK_PINS = [
  '000000',
  '111111',
  '222222',
  '333333',
  '444444',
  '555555',
  '666666',
  '777777',
  '888888',
  '999999',
  '123456',
  '654321',
  '012345',
  '543210',
  '123123',
  '121212',
];

export type PinKey = 'delete' | 'clear' | `${number}`;

const DIGITS: PinKey[] = ['1', '2', '3', '4', '5', '6', '7', '8', '9', '0'];

/** The twelve keys, row by row, with the digits shuffled. `random` answers from 0 to below 1. */
export function shuffledKeys(random = Math.random): PinKey[] {
  const digits = [...DIGITS];
  for (let last = digits.length - 1; last > 0; last--) {
    const other = Math.floor(random() * (last + 1));
    [digits[last], digits[other]] = [digits[other] as PinKey, digits[last] as PinKey];
  }
  return [...digits.slice(0, 9), 'delete', ...digits.slice(9), 'clear'];
}

/** The digits entered so far after one more key. */
export function pressKey(entered: string, key: PinKey): string {
  if (key === 'clear') return '';
  if (key === 'delete') return entered.slice(0, -1);
  return (entered + key).slice(0, PIN_LENGTH);
}

export type PinCreation = {
  /** The PIN to be typed again; none while it is still being chosen. */
  chosen: string | null;
  entered: string;
  refusal: 'pin_too_weak' | 'pin_mismatch' | null;
};

export const NO_PIN: PinCreation = { chosen: null, entered: '', refusal: null };

export const isConfirmed = ({ chosen, entered }: PinCreation) => entered === chosen;

/** Choosing a PIN: six digits that are no obvious ones, then the same six again. */
export function createPinKey({ chosen, entered }: PinCreation, key: PinKey): PinCreation {
  const next: PinCreation = { chosen, entered: pressKey(entered, key), refusal: null };
  if (next.entered.length < PIN_LENGTH || isConfirmed(next)) return next;
  if (chosen) return { ...next, entered: '', refusal: 'pin_mismatch' };
  if (WEAK_PINS.includes(next.entered)) return { ...NO_PIN, refusal: 'pin_too_weak' };
  return { ...NO_PIN, chosen: next.entered };
}
