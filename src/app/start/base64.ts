const DIGITS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

/** Regroups numbers of `from` bits into numbers of `to` bits; the last one is filled up with 0. */
function regroup(numbers: number[], from: number, to: number) {
  const result: number[] = [];
  let bits = 0;
  let count = 0;
  for (const number of numbers) {
    bits = ((bits << from) | number) & 0xffff;
    count += from;
    while (count >= to) {
      count -= to;
      result.push((bits >> count) & (2 ** to - 1));
    }
  }
  if (count > 0) result.push((bits << (to - count)) & (2 ** to - 1));
  return result;
}

/** Each character stands for one byte, on either side. */
export function btoa(text: unknown): string {
  const bytes = Array.from(String(text), (character) => character.charCodeAt(0) & 255);
  const digits = regroup(bytes, 8, 6).map((digit) => DIGITS[digit]);
  return digits.join('').padEnd(Math.ceil(bytes.length / 3) * 4, '=');
}

export function atob(text: unknown): string {
  const digits = Array.from(String(text), (digit) => DIGITS.indexOf(digit));
  const known = digits.filter((digit) => digit >= 0);
  const bytes = regroup(known, 6, 8).slice(0, Math.floor((known.length * 6) / 8));
  return bytes.map((byte) => String.fromCharCode(byte)).join('');
}
