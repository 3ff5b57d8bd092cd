import type { Section } from '../section';

export const blockedCreators = {
  title: [
    'Blocked creators',
    'Créateurs bloqués',
    'Blockierte Creator',
    'Creator bloccati',
    'Creadores Bloqueados',
  ],
  unknownUser: [
    'Unknown user',
    'Utilisateur inconnu',
    'Unbekannte Person',
    'Utente sconosciuto',
    'Usuario Desconocido',
  ],
  blockedOn: ['Blocked on', 'Bloqué le', 'Blockiert am', 'Bloccato il', 'Bloqueado el'],
  unblock: ['Unblock', 'Débloquer', 'Freigeben', 'Sblocca', 'Desbloquear'],
  emptyTitle: [
    'No blocked creators',
    'Aucun créateur bloqué',
    'Keine blockierten Creator',
    'Nessun creator bloccato',
    'Ningún creador bloqueado',
  ],
  emptyText: [
    'Creators you block will appear here.',
    'Les créateurs que tu bloques apparaîtront ici.',
    'Creator, die du blockierst, erscheinen hier.',
    'I creator che blocchi appariranno qui.',
    'Los creadores que bloquees aparecerán aquí.',
  ],
} satisfies Section;
