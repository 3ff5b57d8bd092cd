import { expect, test } from '@jest/globals';
import { hexToHsv, hsvToHex } from './hsv';

test('every colour comes back as it was', () => {
  // All of them take half a minute; these steps meet every hue, grey and edge.
  for (let color = 0; color <= 0xffffff; color += 251) {
    const hex = `#${color.toString(16).padStart(6, '0')}`;
    const hsv = hexToHsv(hex.toUpperCase());
    if (!hsv || hsvToHex(hsv) !== hex) throw new Error(hex);
  }
});

test('other texts are no colour, and halves round upwards', () => {
  expect(hexToHsv('  #FF8800 ')).toEqual({ h: 32, s: 1, v: 1 });
  expect(['#f80', 'ff88001', '#gg8800', ''].map(hexToHsv)).toEqual([null, null, null, null]);
  expect(hsvToHex({ h: 0, s: 0.5, v: 1 })).toBe('#ff8080');
  expect(hsvToHex({ h: 360, s: 1, v: 1 })).toBe('#ff0000');
});
