import { shadows as createShadows, tokens } from './tokens';

/** A colour at a given opacity. */
export type Alpha = (opacity: number) => string;

export const alpha =
  (rgb: string): Alpha =>
  (opacity) =>
    `rgba(${rgb}, ${opacity})`;

export const colors = {
  primary: '#f4c76a',
  primaryDark: '#d4af37',
  primaryLight: '#facc6b',
  primaryAlpha: alpha('244, 199, 106'),
  bgDark: '#03050d',
  bgCard: 'rgba(3, 5, 13, 0.96)',
  bgHeader: 'rgba(15, 23, 42, 0.98)',
  bgBody: 'rgba(6, 10, 22, 0.96)',
  bgOverlay: 'rgba(0, 0, 0, 0.80)',
  bgModal: 'rgba(7, 9, 20, 0.98)',
  bgInput: 'rgba(15, 23, 42, 0.8)',
  surface: '#0a0d1a',
  surface2: '#111627',
  bgSoft: '#111627',
  border: 'rgba(244, 199, 106, 0.22)',
  borderLight: 'rgba(148, 163, 184, 0.45)',
  borderFocus: 'rgba(244, 199, 106, 0.6)',
  hairline: 'rgba(255, 255, 255, 0.06)',
  borderActive: 'rgba(244, 199, 106, 0.45)',
  accentSoft: '#facc6b',
  brandGold: '#C9A24B',
  text: '#f9fafb',
  textMuted: '#e5e7eb',
  textSecondary: '#94a3b8',
  textDisabled: '#6b7280',
  textInverse: '#0f172a',
  shadow: 'rgba(0, 0, 0, 0.80)',
  shadowLight: 'rgba(0, 0, 0, 0.40)',
  error: '#ef4444',
  errorDark: '#dc2626',
  errorLight: '#fca5a5',
  errorAlpha: alpha('239, 68, 68'),
  success: '#22c55e',
  successDark: '#16a34a',
  successLight: '#86efac',
  successAlpha: alpha('34, 197, 94'),
  warning: '#f59e0b',
  warningDark: '#d97706',
  warningLight: '#fcd34d',
  warningAlpha: alpha('245, 158, 11'),
  info: '#3b82f6',
  infoDark: '#2563eb',
  infoLight: '#93c5fd',
  infoAlpha: alpha('59, 130, 246'),
  like: '#ef4444',
  comment: '#3b82f6',
  share: '#22c55e',
  bookmark: '#f59e0b',
  transparent: 'transparent',
  white: '#ffffff',
  black: '#000000',
};

export type BaseColors = typeof colors;

export const shadows = createShadows(colors, [0.2, 0.25, 0.3, 0.4, 0.5]);

export const {
  spacing,
  fontSize,
  fontWeight,
  lineHeight,
  typography,
  borderRadius,
  timing,
  zIndex,
  iconSize,
  hitSlop,
} = tokens;

export const darkTheme = { colors, ...tokens, shadows, isDark: true };
