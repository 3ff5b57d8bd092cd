import { alpha, type BaseColors, darkTheme } from './darkTheme';
import { lightTheme } from './lightTheme';
import type { ThemePack } from './packs';

export type Theme = Omit<typeof darkTheme, 'colors'> & {
  colors: BaseColors & {
    panelSurface: string;
    /** What fills the person's own messages. */
    ownBubble: string;
  };
  /** The pack's images and its direct colours. */
  assets: ThemePack;
};

/** "#4E8CFF" gives "78, 140, 255"; a text that is no six-digit colour gives nothing. */
export function hexToRgb(color: string): string | undefined {
  const digits = /^#?\s*([0-9a-f]{2})([0-9a-f]{2})([0-9a-f]{2})\s*$/i.exec(color)?.slice(1);
  return digits?.map((pair) => Number.parseInt(pair, 16)).join(', ');
}

/** Lays a pack's palette over the base colours. */
export function buildTheme(isDark: boolean, assets: ThemePack): Theme {
  const base = isDark ? darkTheme : lightTheme;
  const palette = assets.meta.colors;
  const colors = { ...base.colors, ...palette, ownBubble: palette.primary };
  const primary = hexToRgb(palette.primary);
  if (primary) colors.primaryAlpha = alpha(primary);
  return { ...base, colors, assets };
}
