import type { Section } from '../section';

export const troll = {
  sendTo: ['Send to', 'Envoyer à', 'Senden an', 'Invia a', 'Enviar a'],
  noItems: [
    'No effects available',
    'Aucun effet disponible',
    'Keine Effekte verfügbar',
    'Nessun effetto disponibile',
    'No hay efectos disponibles',
  ],
  'categories.shake': ['Shake', 'Secousses', 'Wackeln', 'Scosse', 'Vibrar'],
  'categories.confetti': ['Confetti', 'Confettis', 'Konfetti', 'Coriandoli', 'Confeti'],
  'categories.nudge_voice': ['Sounds', 'Sons', 'Töne', 'Suoni', 'Sonidos'],
  'categories.sprite': ['Characters', 'Personnages', 'Figuren', 'Personaggi', 'Personajes'],
  'categories.visual': ['Visuals', 'Visuels', 'Bildeffekte', 'Effetti visivi', 'Visuales'],
} satisfies Section;
