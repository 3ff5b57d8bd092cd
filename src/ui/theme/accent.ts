import { hexToRgb, type Theme } from './buildTheme';
import { alpha } from './darkTheme';
import { readableAs } from './readableOn';

/** A colour that people have chosen, with six digits; nothing for a text that is no colour. */
export function readHex(color: string | null | undefined): string | undefined {
  const digits = /^#?([0-9a-f]{3}|[0-9a-f]{6})$/i.exec(color?.trim() ?? '')?.[1];
  return digits && `#${digits.length === 3 ? digits.replace(/./g, '$&$&') : digits}`;
}

/**
 * The theme in another accent. The colour itself fills bubbles; where it is written or drawn on the
 * page, it is as near to it as can be read there.
 */
export function withAccent(theme: Theme, color: string | null | undefined): Theme {
  const accent = readHex(color);
  if (!accent) return theme;
  const { colors, assets } = theme;
  const primary = readableAs(accent, assets.meta.colors.bgDark);
  return {
    ...theme,
    colors: { ...colors, primary, ownBubble: accent, primaryAlpha: alpha(hexToRgb(accent) ?? '') },
    assets: { ...assets, colors: { ...assets.colors, keypadIcon: primary, authBorder: primary } },
  };
}
