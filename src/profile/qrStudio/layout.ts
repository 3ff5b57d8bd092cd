import type { QrDrawing } from '../../ui/qrDrawing';

/** The code's side, in the units in which the logo's sizes are given too. */
export const QR_SIZE = 260;

export const LOGO_SIZES = { s: 40, m: 56, l: 74 } as const;
export type LogoSize = keyof typeof LOGO_SIZES;

export const QR_COLOR_PRESETS = [
  '#000000',
  '#0b1226',
  '#1d3557',
  '#b8860b',
  '#7b2d26',
  '#14532d',
  '#4a148c',
  '#37474f',
];

export const QR_BG_PRESETS = ['#ffffff', '#f5f0e1', '#fdf6d8', '#e8eef7', '#e8f5e9', '#f3e5f5'];

const QUIET_ZONE = 12;
/** What readers need round a code, whatever it is printed on. */
const QUIET_MODULES = 4;
const LOGO_MARGIN = 4;

/** Where everything stands in a square of `QR_SIZE`. */
export function layoutQr({ modules }: QrDrawing, logoSize: LogoSize) {
  const margin = Math.max(QUIET_ZONE, (QR_SIZE * QUIET_MODULES) / (modules + 2 * QUIET_MODULES));
  const logo = LOGO_SIZES[logoSize];
  const centred = (side: number) => ({ x: (QR_SIZE - side) / 2, y: (QR_SIZE - side) / 2, side });
  return {
    margin,
    scale: (QR_SIZE - 2 * margin) / modules,
    logo: centred(logo),
    /** Keeps the modules off the logo. */
    plate: centred(logo + 2 * LOGO_MARGIN),
  };
}
