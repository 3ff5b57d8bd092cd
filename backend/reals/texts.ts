import type { Texts } from '../../src/i18n/catalogues/section.ts';

export const WRONG_FILE: Texts = [
  'Please choose a photo (JPEG, PNG, WebP or GIF) or a video (MP4, MOV or WebM).',
  'Choisis une photo (JPEG, PNG, WebP ou GIF) ou une vidéo (MP4, MOV ou WebM).',
  'Bitte wähle ein Foto (JPEG, PNG, WebP oder GIF) oder ein Video (MP4, MOV oder WebM).',
  'Scegli una foto (JPEG, PNG, WebP o GIF) o un video (MP4, MOV o WebM).',
  'Elige una foto (JPEG, PNG, WebP o GIF) o un vídeo (MP4, MOV o WebM).',
];

export const LIMIT_REACHED: Texts = [
  'You have created {count}/{limit} Reals this week.',
  'Tu as créé {count}/{limit} Reals cette semaine.',
  'Du hast diese Woche {count}/{limit} Reals erstellt.',
  'Hai creato {count}/{limit} Reals questa settimana.',
  'Has creado {count}/{limit} Reals esta semana.',
];
