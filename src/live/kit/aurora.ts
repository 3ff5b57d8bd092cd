import { useMemo } from 'react';
import { type Theme, useTheme } from '../../ui/theme';

export const RADIUS = { sm: 10, md: 14, lg: 18, xl: 22, pill: 100 };

/** Keeps words readable on any picture. */
export const OVER_VIDEO_TEXT = {
  textShadowColor: 'rgba(0,0,0,0.75)',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 3,
};

const createAurora = ({ colors }: Theme, isDark: boolean) => ({
  isDark,
  accent: colors.primary,
  accentGrad: [colors.primary, colors.primaryDark] as const,
  // White on both themes' blues: dark letters on the light one were hard to read.
  onAccent: '#ffffff',
  hairline: colors.primaryAlpha(0.3),
  hairlineSoft: colors.primaryAlpha(0.2),
  chipBg: colors.primaryAlpha(0.18),
  chipBorder: colors.primaryAlpha(0.4),
  text: '#f8fafc',
  textSoft: '#e2e8f0',
  muted: '#9fb1cc',
  glass: 'rgba(2,6,23,0.62)',
  glassStrong: 'rgba(15,23,42,0.80)',
  rose: '#ff6b8a',
  violet: '#a78bfa',
  page: '#020617',
});

export type Aurora = ReturnType<typeof createAurora>;

/** The colours of everything that lies on a live picture. */
export function useAurora(): Aurora {
  const { theme, isDark } = useTheme();
  return useMemo(() => createAurora(theme, isDark), [theme, isDark]);
}
