import type { Section } from '../section';

export const hiddenPosts = {
  title: [
    'Hidden posts',
    'Publications masquées',
    'Ausgeblendete Beiträge',
    'Post nascosti',
    'Posts Ocultos',
  ],
  untitledPost: [
    'Untitled post',
    'Publication sans titre',
    'Beitrag ohne Titel',
    'Post senza titolo',
    'Post sin título',
  ],
  unknownAuthor: [
    'Unknown author',
    'Auteur inconnu',
    'Unbekannter Autor',
    'Autore sconosciuto',
    'Autor Desconocido',
  ],
  hiddenOn: ['Hidden on', 'Masquée le', 'Ausgeblendet am', 'Nascosto il', 'Oculto el'],
  unhide: ['Unhide', 'Réafficher', 'Einblenden', 'Mostra', 'Mostrar'],
  emptyTitle: [
    'No hidden posts',
    'Aucune publication masquée',
    'Keine ausgeblendeten Beiträge',
    'Nessun post nascosto',
    'Ningún post oculto',
  ],
  emptyText: [
    'Posts you hide will appear here.',
    'Les publications que tu masques apparaîtront ici.',
    'Beiträge, die du ausblendest, erscheinen hier.',
    'I post che nascondi appariranno qui.',
    'Los posts que ocultes aparecerán aquí.',
  ],
} satisfies Section;
