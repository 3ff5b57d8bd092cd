/** Hue in degrees (0 to 360), saturation and value from 0 to 1; never rounded. */
export type Hsv = { h: number; s: number; v: number };

/** "#rrggbb" in lower case. */
export function hsvToHex({ h, s, v }: Hsv): string {
  const c = v * s;
  const x = c * (1 - Math.abs(((h / 60) % 2) - 1));
  const sectors = [
    [c, x, 0],
    [x, c, 0],
    [0, c, x],
    [0, x, c],
    [x, 0, c],
  ];
  const channels = sectors[Math.floor(h / 60)] ?? [c, 0, x];
  const digits = channels.map((channel) =>
    Math.round((channel + v - c) * 255)
      .toString(16)
      .padStart(2, '0'),
  );
  return `#${digits.join('')}`;
}

/** Reads six digits in either case, with or without the "#"; null for anything else. */
export function hexToHsv(text: string): Hsv | null {
  const digits = /^#?([0-9a-f]{6})$/i.exec(text.trim())?.[1];
  if (!digits) return null;
  const [r = 0, g = 0, b = 0] = [0, 2, 4].map(
    (place) => Number.parseInt(digits.slice(place, place + 2), 16) / 255,
  );
  const v = Math.max(r, g, b);
  const d = v - Math.min(r, g, b);
  const hue = d === 0 ? 0 : v === r ? (g - b) / d : v === g ? (b - r) / d + 2 : (r - g) / d + 4;
  return { h: hue < 0 ? hue * 60 + 360 : hue * 60, s: v === 0 ? 0 : d / v, v };
}
