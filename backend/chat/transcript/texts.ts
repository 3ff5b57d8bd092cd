import type { Texts } from '../../../src/i18n/catalogues/section.ts';

export const TEXTS = {
  title: [
    'Conversation with {name}',
    'Conversation avec {name}',
    'Unterhaltung mit {name}',
    'Conversazione con {name}',
    'Conversación con {name}',
  ],
  group: ['Group {name}', 'Groupe {name}', 'Gruppe {name}', 'Gruppo {name}', 'Grupo {name}'],
  made: [
    'Saved by {name} on {date}. All times: {zone}.',
    'Enregistré par {name} le {date}. Toutes les heures : {zone}.',
    'Gespeichert von {name} am {date}. Alle Zeiten: {zone}.',
    'Salvato da {name} il {date}. Tutti gli orari: {zone}.',
    'Guardado por {name} el {date}. Todas las horas: {zone}.',
  ],
  empty: [
    'There are no messages in this conversation.',
    'Il n’y a aucun message dans cette conversation.',
    'In dieser Unterhaltung gibt es keine Nachrichten.',
    'In questa conversazione non ci sono messaggi.',
    'No hay mensajes en esta conversación.',
  ],
  image: ['Photo', 'Photo', 'Foto', 'Foto', 'Foto'],
  audio: [
    'Voice message',
    'Message vocal',
    'Sprachnachricht',
    'Messaggio vocale',
    'Mensaje de voz',
  ],
  video: ['Video', 'Vidéo', 'Video', 'Video', 'Vídeo'],
  file: ['File: {name}', 'Fichier : {name}', 'Datei: {name}', 'File: {name}', 'Archivo: {name}'],
  // Each page vouches for the messages up to its end, so the last page vouches for all.
  signature: [
    'Page {page} · signed by Vaylo up to here: {signature}',
    'Page {page} · signé par Vaylo jusqu’ici : {signature}',
    'Seite {page} · bis hierher signiert von Vaylo: {signature}',
    'Pagina {page} · firmato da Vaylo fin qui: {signature}',
    'Página {page} · firmado por Vaylo hasta aquí: {signature}',
  ],
} satisfies Record<string, Texts>;
