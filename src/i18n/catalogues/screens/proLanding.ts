import type { Section } from '../section';

export const proLanding = {
  book: [
    'Book a meeting',
    'Prendre rendez-vous',
    'Termin buchen',
    'Prenota appuntamento',
    'Reservar una cita',
  ],
  portfolio: ['Portfolio', 'Portfolio', 'Portfolio', 'Portfolio', 'Portafolio'],
  services: ['Services', 'Services', 'Leistungen', 'Servizi', 'Servicios'],
  more: ['Details ›', 'Détails ›', 'Details ›', 'Dettagli ›', 'Detalles ›'],
} satisfies Section;
