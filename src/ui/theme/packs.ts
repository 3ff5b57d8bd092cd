import type { ImageSourcePropType } from 'react-native';

export type ThemeId = 'clair' | 'sombre';

type PackPalette = Record<PaletteName, string>;

/** A theme pack: the images and colours that are laid over a base set. */
export type ThemePack = {
  backgrounds: Record<'auth' | 'authForm' | 'app' | 'card', ImageSourcePropType>;
  logos: { login: ImageSourcePropType };
  icons: { keypadButton: ImageSourcePropType };
  meta: { name: ThemeId; colors: PackPalette; auth: AuthColors };
  colors: AuthColors & { keypadIcon: string; panelSurface: string };
};

const clairColors = {
  primary: '#2F6FE0',
  primaryDark: '#2458B8',
  primaryLight: '#4E8CFF',
  bgDark: '#F3F4F7',
  bgCard: '#FFFFFF',
  bgHeader: 'rgba(243, 244, 247, 0.98)',
  bgBody: 'rgba(238, 241, 246, 0.96)',
  bgModal: '#FFFFFF',
  bgInput: '#EEF1F6',
  surface: '#FFFFFF',
  surface2: '#EEF1F6',
  bgSoft: '#EEF1F6',
  border: 'rgba(47, 111, 224, 0.18)',
  borderLight: 'rgba(15, 23, 42, 0.08)',
  borderFocus: 'rgba(47, 111, 224, 0.45)',
  hairline: 'rgba(15, 23, 42, 0.06)',
  borderActive: 'rgba(47, 111, 224, 0.45)',
  accentSoft: '#2458B8',
  brandGold: '#C9A24B',
  text: '#0F1420',
  textMuted: '#3A4252',
  textSecondary: '#6B7383',
  textDisabled: '#A0A7B4',
  textInverse: '#FFFFFF',
  white: '#ffffff',
  black: '#000000',
  panelSurface: '#FFFFFF',
};

type PaletteName = keyof typeof clairColors;

const sombreColors: PackPalette = {
  primary: '#4E8CFF',
  primaryDark: '#2F6FE0',
  primaryLight: '#7FA9FF',
  bgDark: '#08090C',
  bgCard: '#101318',
  bgHeader: 'rgba(8, 9, 12, 0.98)',
  bgBody: 'rgba(12, 14, 18, 0.96)',
  bgModal: '#101318',
  bgInput: '#171B22',
  surface: '#101318',
  surface2: '#171B22',
  bgSoft: '#171B22',
  border: 'rgba(127, 169, 255, 0.18)',
  borderLight: 'rgba(255, 255, 255, 0.06)',
  borderFocus: 'rgba(127, 169, 255, 0.45)',
  hairline: 'rgba(255, 255, 255, 0.06)',
  borderActive: 'rgba(127, 169, 255, 0.45)',
  accentSoft: '#7FA9FF',
  brandGold: '#C9A24B',
  text: '#EEF1F6',
  textMuted: '#B9C2D0',
  textSecondary: '#8B94A5',
  textDisabled: '#5D6675',
  textInverse: '#08090C',
  white: '#ffffff',
  black: '#000000',
  panelSurface: '#101318',
};

const clairAuth = {
  authText: '#0F1420',
  authTextMuted: '#3A4252',
  authPlaceholder: '#6B7383',
  authBorder: '#2F6FE0',
  authBorderStrong: '#2458B8',
  authIconBg: '#000000',
  authDivider: 'rgba(15, 20, 32, 0.2)',
};

type AuthColors = typeof clairAuth;

const sombreAuth: AuthColors = {
  authText: '#EEF1F6',
  authTextMuted: '#B9C2D0',
  authPlaceholder: '#8B94A5',
  authBorder: '#4E8CFF',
  authBorderStrong: '#2F6FE0',
  authIconBg: '#000000',
  authDivider: 'rgba(255, 255, 255, 0.2)',
};

const sombreForm = require('../../../assets/themes/sombre/backgrounds/auth-form.png');

export const THEME_REGISTRY: Record<ThemeId, ThemePack> = {
  clair: {
    backgrounds: {
      auth: require('../../../assets/themes/clair/backgrounds/auth-bg.png'),
      authForm: require('../../../assets/themes/clair/backgrounds/auth-form.png'),
      app: require('../../../assets/themes/clair/backgrounds/app-bg.png'),
      card: sombreForm,
    },
    logos: { login: require('../../../assets/themes/clair/logo/logo-vaylo.png') },
    icons: { keypadButton: require('../../../assets/themes/clair/icons/btn-vide.png') },
    meta: { name: 'clair', colors: clairColors, auth: clairAuth },
    colors: { ...clairAuth, keypadIcon: '#2F6FE0', panelSurface: clairColors.panelSurface },
  },
  sombre: {
    backgrounds: {
      auth: require('../../../assets/themes/sombre/backgrounds/auth-bg.png'),
      authForm: sombreForm,
      app: require('../../../assets/themes/sombre/backgrounds/app-bg.png'),
      card: sombreForm,
    },
    logos: { login: require('../../../assets/themes/sombre/logo/logo-vaylo.png') },
    icons: { keypadButton: require('../../../assets/themes/sombre/icons/btn-vide.png') },
    meta: { name: 'sombre', colors: sombreColors, auth: sombreAuth },
    colors: { ...sombreAuth, keypadIcon: '#4E8CFF', panelSurface: sombreColors.panelSurface },
  },
};
