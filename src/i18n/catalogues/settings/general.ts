import type { Section } from '../section';

export const general = {
  title: ['Settings', 'Paramètres', 'Einstellungen', 'Impostazioni', 'Ajustes'],
} satisfies Section;
