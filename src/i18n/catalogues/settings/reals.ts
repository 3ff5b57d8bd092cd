import type { Section } from '../section';

export const reals = {
  title: ['Reals', 'Reals', 'Reals', 'Reals', 'Reals'],
  blockedCreators: [
    'Blocked creators',
    'Créateurs bloqués',
    'Blockierte Creator',
    'Creator bloccati',
    'Creadores Bloqueados',
  ],
  hiddenPosts: [
    'Hidden posts',
    'Publications masquées',
    'Ausgeblendete Beiträge',
    'Post nascosti',
    'Posts Ocultos',
  ],
} satisfies Section;
