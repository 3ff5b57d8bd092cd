import type { Section } from '../section';

/** How long ago something was, short enough for the end of a row. */
export const time = {
  now: ['now', "à l'instant", 'jetzt', 'adesso', 'ahora'],
  minutes: ['{{count}} min', '{{count}} min', '{{count}} Min.', '{{count}} min', '{{count}} min'],
  hours: ['{{count}} h', '{{count}} h', '{{count}} Std.', '{{count}} h', '{{count}} h'],
  days: ['{{count}} d', '{{count}} j', '{{count}} T.', '{{count}} g', '{{count}} d'],
} satisfies Section;
