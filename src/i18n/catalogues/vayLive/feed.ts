import type { Section } from '../section';

export const feed = {
  follow: ['Follow', 'Suivre', 'Folgen', 'Segui', 'Seguir'],
  following: ['Following', 'Suivi', 'Gefolgt', 'Seguito', 'Siguiendo'],
  ranking: ['Ranking', 'Classement', 'Rang', 'Classifica', 'Clasificación'],
  'tiers.bronze': ['Bronze', 'Bronze', 'Bronze', 'Bronzo', 'Bronce'],
  'tiers.silver': ['Silver', 'Argent', 'Silber', 'Argento', 'Plata'],
  'tiers.gold': ['Gold', 'Or', 'Gold', 'Oro', 'Oro'],
  'tiers.platinum': ['Platinum', 'Platine', 'Platin', 'Platino', 'Platino'],
  'tiers.diamond': ['Diamond', 'Diamant', 'Diamant', 'Diamante', 'Diamante'],
  gatePassword: [
    'Enter password',
    'Saisir le mot de passe',
    'Passwort eingeben',
    'Inserisci la password',
    'Introducir contraseña',
  ],
  gateEvent: [
    'Event · ticket required',
    'Événement · billet requis',
    'Event · Ticket nötig',
    'Evento · serve il ticket',
    'Evento · se requiere ticket',
  ],
  eventTitle: ['Event', 'Événement', 'Event', 'Evento', 'Evento'],
  eventMsg: [
    'Event live: a ticket is required. Buy it in the Events section (Vay-Coin).',
    "Live réservé aux détenteurs d'un billet. Achète le tien dans la rubrique Événements (Vay-Coin).",
    'Für dieses Live-Event brauchst du ein Ticket. Du bekommst es im Bereich Events (Vay-Coin).',
    'Questa diretta è un evento: serve un ticket. Compralo nella sezione Eventi (Vay-Coin).',
    'Directo-evento: se requiere un ticket. Cómpralo en la sección Eventos (Vay-Coin).',
  ],
} satisfies Section;
