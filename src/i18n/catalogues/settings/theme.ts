import type { Section } from '../section';

export const theme = {
  title: ['Theme', 'Thème', 'Design', 'Tema', 'Tema'],
  dark: ['Dark', 'Sombre', 'Dunkel', 'Scuro', 'Oscuro'],
  light: ['Light', 'Clair', 'Hell', 'Chiaro', 'Claro'],
} satisfies Section;
