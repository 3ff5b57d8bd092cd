import type { Section } from '../section';

export const groupChat = {
  placeholder: [
    'Type a message...',
    'Écris un message...',
    'Nachricht schreiben...',
    'Scrivi un messaggio...',
    'Escribe un mensaje...',
  ],
  empty: [
    'No messages yet',
    'Pas encore de messages',
    'Noch keine Nachrichten',
    'Ancora nessun messaggio',
    'Aun no hay mensajes',
  ],
  emptyDesc: [
    'Be the first to say something!',
    'Écris le premier message !',
    'Schreib die erste Nachricht!',
    'Scrivi il primo messaggio!',
    'Escribe el primer mensaje!',
  ],
  members: [
    'Group Members',
    'Membres du groupe',
    'Gruppenmitglieder',
    'Membri del gruppo',
    'Miembros del grupo',
  ],
  owner: ['Owner', 'Propriétaire', 'Inhaber', 'Proprietario', 'Propietario'],
  admin: ['Admin', 'Admin', 'Admin', 'Admin', 'Admin'],
  me: ['Me', 'Moi', 'Ich', 'Io', 'Yo'],
  unknown: ['Unknown', 'Inconnu', 'Unbekannt', 'Sconosciuto', 'Desconocido'],
  newMessages: ['new messages', 'à lire', 'ungelesen', 'da leggere', 'sin leer'],
  callRoomFull: ['Room full', 'Salle pleine', 'Raum voll', 'Sala piena', 'Sala llena'],
  notMember: [
    'You are not a member of this group',
    'Tu ne fais pas partie de ce groupe',
    'Du bist kein Mitglied dieser Gruppe',
    'Non fai parte di questo gruppo',
    'No eres miembro de este grupo',
  ],
  places: ['Seats', 'Places', 'Plätze', 'Posti', 'Plazas'],
} satisfies Section;
