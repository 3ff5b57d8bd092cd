import type { TextKey } from '../../built/catalogues/keys';

export const ROOM_TYPES = [
  'gaming',
  'music',
  'charity',
  'creative',
  'education',
  'esports',
  'events',
  'fitness',
  'talkshows',
] as const;

/** Age ratings with the two colours of their tile and that of their sign. */
export const PEGI = [
  { id: 'pegi3', label: '3', colors: ['#8ED15A', '#5BA52C'], ink: '#0c2105' },
  { id: 'pegi7', label: '7', colors: ['#4FA22B', '#256E14'], ink: '#f1ffe9' },
  { id: 'pegi12', label: '12', colors: ['#9BCB35', '#E7C61E'], ink: '#142206' },
  { id: 'pegi16', label: '16', colors: ['#F0962A', '#0F0903'], ink: '#ffffff' },
  { id: 'pegi18', label: '18', colors: ['#E23B3B', '#120404'], ink: '#ffffff' },
  { id: 'pegi!', label: '!', colors: ['#F0962A', '#0F0903'], ink: '#ffffff' },
] as const;

export type StudioForm = {
  title: string;
  roomType: (typeof ROOM_TYPES)[number];
  pegi: (typeof PEGI)[number]['id'];
  access: 'public' | 'private';
  password: string;
};

export const NEW_FORM: StudioForm = {
  title: '',
  roomType: 'gaming',
  pegi: 'pegi7',
  access: 'public',
  password: '',
};

/** What still has to be filled in, by the text that says so. */
export function missing({ title, access, password }: StudioForm): TextKey | null {
  if (!title.trim()) return 'vayLive.studio.alert.enterTitle';
  if (access === 'private' && !password.trim()) return 'vayLive.studio.alert.setPassword';
  return null;
}

/** "75:03", "100:00": minutes don't wrap. */
export function clock(ms: number) {
  const seconds = Math.max(0, Math.floor(ms / 1000));
  return [Math.floor(seconds / 60), seconds % 60]
    .map((part) => String(part).padStart(2, '0'))
    .join(':');
}
