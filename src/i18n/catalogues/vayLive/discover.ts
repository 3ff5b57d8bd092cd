import type { Section } from '../section';

export const discover = {
  watch: ['Watch now', 'Regarder', 'Jetzt ansehen', 'Guarda ora', 'Ver ahora'],
  eventsRow: [
    'Ticketed events',
    'Événements avec billet',
    'Events mit Ticket',
    'Eventi con ticket',
    'Eventos con entrada',
  ],
  topRow: ['Top streamers', 'Top streamers', 'Top-Streamer', 'Top streamer', 'Top streamers'],
} satisfies Section;
