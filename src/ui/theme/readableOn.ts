import { hexToRgb } from './buildTheme';

const DARK = '#08090C';
const WHITE = '#FFFFFF';

/** How light a colour looks, from 0 to 1, as WCAG reckons it. */
function luminance(color: string): number {
  const [red = 0, green = 0, blue = 0] = (hexToRgb(color) ?? '0, 0, 0').split(', ').map((part) => {
    const share = Number(part) / 255;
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
