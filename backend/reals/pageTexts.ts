import type { Texts } from '../../src/i18n/catalogues/section.ts';

export const PAGE_TEXTS = {
  open: [
    'Open in Vaylo',
    'Ouvrir dans Vaylo',
    'In Vaylo öffnen',
    'Apri in Vaylo',
    'Abrir en Vaylo',
  ],
  likes: ['Likes', "J'aime", 'Gefällt mir', 'Mi piace', 'Me gusta'],
  comments: ['Comments', 'Commentaires', 'Kommentare', 'Commenti', 'Comentarios'],
  gone: [
    "This Real isn't here, or not for everybody.",
    "Ce Real n'est plus là, ou n'est pas public.",
    'Dieses Real gibt es nicht mehr, oder es ist nicht öffentlich.',
    'Questo Real non è più qui, o non è pubblico.',
    'Este Real ya no está aquí o no es público.',
  ],
} satisfies Record<string, Texts>;
