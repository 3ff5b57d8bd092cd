import { hexToRgb } from './buildTheme';

const DARK = '#08090C';
const WHITE = '#FFFFFF';

const channels = (color: string) => (hexToRgb(color) ?? '0, 0, 0').split(', ').map(Number);

/** How light a colour looks, from 0 to 1, as WCAG reckons it. */
function luminance(color: string): number {
  const [red = 0, green = 0, blue = 0] = channels(color).map((channel) => {
    const share = channel / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** From 1 to 21. Small text needs 4.5. */
export function contrast(one: string, other: string): number {
  const [dark = 0, light = 0] = [luminance(one), luminance(other)].sort((a, b) => a - b);
  return (light + 0.05) / (dark + 0.05);
}

/** White or nearly black, whichever is easier to read on a colour that somebody else has chosen. */
export const readableOn = (color: string) =>
  contrast(WHITE, color) >= contrast(DARK, color) ? WHITE : DARK;

const mix = (one: string, other: string, share: number) => {
  const target = channels(other);
  const mixed = channels(one).map((channel, index) =>
    Math.round(channel + ((target[index] ?? 0) - channel) * share),
  );
  return `#${mixed.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
};

/** A colour as near to a chosen one as small text on this ground allows. */
export function readableAs(color: string, ground: string): string {
  const towards = readableOn(ground);
  for (let share = 0; share < 1; share += 0.1) {
    const mixed = mix(color, towards, share);
    if (contrast(mixed, ground) >= 4.5) return mixed;
  }
  return towards;
}
