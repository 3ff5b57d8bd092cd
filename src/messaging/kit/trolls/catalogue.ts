import type { TrollCategory } from '../../../server/contracts/trolls.ts';

/** Offered while the back end's own catalogue can't be read. */
export const DEFAULT_TROLLS: TrollCategory[] = [
  {
    action_key: 'shake',
    items: [
      {
        item_id: 1,
        title: 'Shake!',
        description: 'Shake their screen',
        effect: 'shake',
        effect_params: 'duration_ms=1000;intensity=medium',
      },
    ],
  },
  {
    action_key: 'confetti',
    items: [
      {
        item_id: 2,
        title: 'Confetti',
        description: 'Celebrate with confetti',
        effect: 'confetti',
        effect_params: 'duration_ms=3000;count=100',
      },
      {
        item_id: 3,
        title: 'Hearts',
        description: 'Rain of hearts',
        effect: 'confetti',
        effect_params: 'duration_ms=3000;emoji=heart;count=50',
      },
    ],
  },
  {
    action_key: 'nudge_voice',
    items: [
      {
        item_id: 4,
        title: 'Applause',
        description: 'Standing ovation',
        effect: 'nudge_voice',
        audio: 'applause.wav',
      },
      {
        item_id: 5,
        title: 'Bell',
        description: 'Ding ding!',
        effect: 'nudge_voice',
        audio: 'bell.wav',
      },
    ],
  },
];

export const TROLL_EFFECT_ICONS: Record<string, string> = {
  shake: '📳',
  confetti: '🎉',
  nudge_voice: '🔊',
  sprite: '👻',
  visual: '✨',
};

/** For a category's key, or an item's effect. */
export const trollIcon = (key: string): string => TROLL_EFFECT_ICONS[key] ?? '🎯';
