import type { Section } from '../section';

export const privacy = {
  title: ['Privacy', 'Confidentialité', 'Privatsphäre', 'Privacy', 'Privacidad'],
} satisfies Section;
