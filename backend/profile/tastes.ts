import type { Texts } from '../../src/i18n/catalogues/section.ts';
import type { Language } from '../auth/rules.ts';
import { inLanguage } from '../auth/texts.ts';
import type { Profile } from './profiles.ts';

/** What people can prefer, by the numbers under which their preferences are kept. */
const TASTES: Record<string, { name: Texts; color: string }> = {
  1: { name: ['Travel', 'Voyage', 'Reisen', 'Viaggi', 'Viajes'], color: '#0ea5e9' },
  2: { name: ['Cooking', 'Cuisine', 'Kochen', 'Cucina', 'Cocina'], color: '#f97316' },
  3: { name: ['Music', 'Musique', 'Musik', 'Musica', 'Música'], color: '#d946ef' },
  4: { name: ['Sport', 'Sport', 'Sport', 'Sport', 'Deporte'], color: '#22c55e' },
  5: {
    name: ['Photography', 'Photographie', 'Fotografie', 'Fotografia', 'Fotografía'],
    color: '#eab308',
  },
  6: {
    name: ['Technology', 'Technologie', 'Technik', 'Tecnologia', 'Tecnología'],
    color: '#3b82f6',
  },
  7: { name: ['Nature', 'Nature', 'Natur', 'Natura', 'Naturaleza'], color: '#84cc16' },
  8: { name: ['Design', 'Design', 'Design', 'Design', 'Diseño'], color: '#ec4899' },
};

/** Somebody's preferences as others see them, the strongest first, each out of 10. */
export const tastesOf = (
  { preferences = {}, preference_ring_colors: ring = [] }: Profile,
  language: Language,
) =>
  Object.values(preferences)
    .filter(({ id_categorie, enabled }) => enabled && TASTES[id_categorie])
    .sort((one, other) => other.note - one.note)
    .map(({ id_categorie: id, note }, place) => ({
      id,
      name: inLanguage(TASTES[id]?.name ?? ['', '', '', '', ''], language),
      value: Math.round(note / 10),
      color: ring[place] ?? TASTES[id]?.color ?? '#334155',
    }));
