import type { Section } from '../section';

export const confirmation = {
  ok: ['OK', 'OK', 'OK', 'OK', 'OK'],
} satisfies Section;
