import type { Section } from '../section';

export const status = {
  success: ['Success', "C'est fait", 'Erledigt', 'Fatto', 'Exito'],
  error: ['Error', 'Erreur', 'Fehler', 'Errore', 'Error'],
} satisfies Section;
