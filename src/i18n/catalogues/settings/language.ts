import type { Section } from '../section';

export const language = {
  title: ['Language', 'Langue', 'Sprache', 'Lingua', 'Idioma'],
  select: [
    'Choose language',
    'Choisir la langue',
    'Sprache wählen',
    'Scegli la lingua',
    'Elegir idioma',
  ],
} satisfies Section;
