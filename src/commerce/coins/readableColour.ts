type Rgb = [red: number, green: number, blue: number];

const partsOf = (hex: string) =>
  [1, 3, 5].map((start) => Number.parseInt(hex.slice(start, start + 2), 16)) as Rgb;

const luminance = (colour: Rgb) => {
  const [red, green, blue] = colour.map((part) => {
    const share = part / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  }) as Rgb;
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
};

const contrast = (one: Rgb, other: Rgb) => {
  const [light = 0, dark = 0] = [luminance(one), luminance(other)].sort((a, b) => b - a);
  return (light + 0.05) / (dark + 0.05);
};

/** What large text needs. */
const ENOUGH = 3.2;

/** The same colour, as much darker or lighter as it takes to read it on a surface (both "#rrggbb"). */
export function readableColour(colour: string, surface: string): string {
  const background = partsOf(surface);
  const ink = luminance(background) > 0.4 ? 0 : 255;
  let shown = partsOf(colour);
  for (let step = 0; step < 20 && contrast(shown, background) < ENOUGH; step++)
    shown = shown.map((part) => Math.round(part + (ink - part) * 0.1)) as Rgb;
  return `#${shown.map((part) => part.toString(16).padStart(2, '0')).join('')}`;
}
