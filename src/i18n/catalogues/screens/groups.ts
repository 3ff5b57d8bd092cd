import type { Section } from '../section';

export const groups = {
  myGroups: ['My Groups', 'Mes groupes', 'Meine Gruppen', 'I miei gruppi', 'Mis grupos'],
  create: ['Create Group', 'Créer un groupe', 'Gruppe erstellen', 'Crea gruppo', 'Crear grupo'],
  createNew: [
    'Create New Group',
    'Créer un nouveau groupe',
    'Neue Gruppe erstellen',
    'Crea un nuovo gruppo',
    'Crear un nuevo grupo',
  ],
  empty: [
    'No groups yet',
    'Pas encore de groupe',
    'Noch keine Gruppen',
    'Ancora nessun gruppo',
    'Aun no hay grupos',
  ],
  emptyDesc: [
    'Create a group to start chatting',
    'Crée un groupe pour commencer à discuter',
    'Erstelle eine Gruppe und chatte los',
    'Crea un gruppo per iniziare a chattare',
    'Crea un grupo para empezar a chatear',
  ],
  members: [
    '{{count}} members',
    'Membres : {{count}}',
    'Mitglieder: {{count}}',
    'Membri: {{count}}',
    '{{count}} miembros',
  ],
  noMessages: [
    'No messages yet',
    'Pas encore de messages',
    'Noch keine Nachrichten',
    'Ancora nessun messaggio',
    'Aun no hay mensajes',
  ],
  failed: [
    'Failed to load groups',
    'Impossible de charger les groupes',
    'Gruppen konnten nicht geladen werden',
    'Impossibile caricare i gruppi',
    'No se pudieron cargar los grupos',
  ],
  retry: ['Retry', 'Réessayer', 'Erneut versuchen', 'Riprova', 'Reintentar'],
} satisfies Section;
