const spacing = {
  none: 0,
  xs: 4,
  sm: 8,
  md: 12,
  lg: 16,
  xl: 24,
  xxl: 32,
  xxxl: 48,
  huge: 64,
};

const fontSize = {
  xs: 10,
  sm: 12,
  md: 14,
  base: 16,
  lg: 18,
  xl: 20,
  xxl: 24,
  xxxl: 32,
  huge: 40,
};

const fontWeight = {
  light: '300',
  normal: '400',
  medium: '500',
  semibold: '600',
  bold: '700',
  extrabold: '800',
} as const;

/** Multiples of the font size. */
const lineHeight = { tight: 1.2, normal: 1.5, relaxed: 1.75, loose: 2 };

const typography = {
  h1: { fontSize: fontSize.xxxl, fontWeight: fontWeight.bold, lineHeight: lineHeight.tight },
  h2: { fontSize: fontSize.xxl, fontWeight: fontWeight.semibold, lineHeight: lineHeight.tight },
  h3: { fontSize: fontSize.xl, fontWeight: fontWeight.semibold, lineHeight: lineHeight.normal },
  h4: { fontSize: fontSize.lg, fontWeight: fontWeight.medium, lineHeight: lineHeight.normal },
  body: { fontSize: fontSize.base, fontWeight: fontWeight.normal, lineHeight: lineHeight.normal },
  bodySmall: {
    fontSize: fontSize.md,
    fontWeight: fontWeight.normal,
    lineHeight: lineHeight.normal,
  },
  caption: { fontSize: fontSize.sm, fontWeight: fontWeight.normal, lineHeight: lineHeight.normal },
  tiny: { fontSize: fontSize.xs, fontWeight: fontWeight.normal, lineHeight: lineHeight.normal },
};

const borderRadius = { none: 0, xs: 2, sm: 4, md: 8, lg: 12, xl: 16, xxl: 24, full: 9999 };

/** Durations in milliseconds. */
const timing = { fast: 150, normal: 250, slow: 400, verySlow: 600 };

const zIndex = {
  base: 0,
  dropdown: 10,
  sticky: 20,
  fixed: 30,
  modalBackdrop: 40,
  modal: 50,
  popover: 60,
  tooltip: 70,
  toast: 80,
};

const iconSize = { xs: 12, sm: 16, md: 20, lg: 24, xl: 32, xxl: 48 };

const allSides = (margin: number) => ({
  top: margin,
  bottom: margin,
  left: margin,
  right: margin,
});
const hitSlop = { sm: allSides(8), md: allSides(12), lg: allSides(16) };

export const tokens = {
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
};

const shadow = (
  shadowColor: string,
  height: number,
  shadowRadius: number,
  elevation: number,
  shadowOpacity: number,
) => ({ shadowColor, shadowOffset: { width: 0, height }, shadowOpacity, shadowRadius, elevation });

type Opacities = readonly [sm: number, md: number, lg: number, xl: number, glow: number];

export const shadows = (
  colors: { transparent: string; shadow: string; primary: string },
  [sm, md, lg, xl, glow]: Opacities,
) => ({
  none: shadow(colors.transparent, 0, 0, 0, 0),
  sm: shadow(colors.shadow, 1, 2, 2, sm),
  md: shadow(colors.shadow, 2, 4, 4, md),
  lg: shadow(colors.shadow, 4, 8, 8, lg),
  xl: shadow(colors.shadow, 8, 16, 16, xl),
  glow: shadow(colors.primary, 0, 12, 8, glow),
});
