import type { TextKey, Translate } from '../i18n';
import type { CircleId, CircleType } from '../server/contracts/contacts';
import type { IconName } from '../ui/icons/Icon';
import { makeStyles, type Theme } from '../ui/theme';

type CircleChoice = { id: CircleId; icon: IconName; label: TextKey };

/** The circles that a new contact can be filed in. */
export const CIRCLE_CHOICES: readonly CircleChoice[] = [
  { id: 1, icon: 'people', label: 'screens.contacts.circles.friend' },
  { id: 2, icon: 'home', label: 'screens.contacts.circles.family' },
  { id: 3, icon: 'briefcase', label: 'screens.contacts.circles.work' },
  { id: 4, icon: 'ellipsis-horizontal', label: 'screens.contacts.circles.other' },
];

const OTHER_CIRCLE: CircleId = 4;
const ORVIN_COLOR = '#00E5FF';

export const CIRCLE_COLORS = ({ colors, assets }: Theme) => ({
  circles: {
    1: colors.success,
    2: colors.primary,
    3: colors.info,
    4: '#A855F7',
  } satisfies Record<CircleId, string>,
  none: assets.colors.authTextMuted,
  orvin: ORVIN_COLOR,
});

export type CircleColors = ReturnType<typeof CIRCLE_COLORS>;

export const useCircleColors = makeStyles(CIRCLE_COLORS);

export const colorOfCircle = ({ circles, none }: CircleColors, id?: number | null): string =>
  circles[id as CircleId] ?? none;

/** A six-digit colour as the background behind text of the same colour. */
export const tint = (color: string) => `${color}20`;

/** The server names the built-in circles in French or English; any other name is shown as it comes. */
const KNOWN_NAMES = new Map<string, TextKey>([
  ['ami', 'screens.talk.circles.friends'],
  ['friends', 'screens.talk.circles.friends'],
  ['famille', 'screens.talk.circles.family'],
  ['family', 'screens.talk.circles.family'],
  ['travail', 'screens.talk.circles.work'],
  ['work', 'screens.talk.circles.work'],
  ['autre', 'screens.talk.circles.other'],
  ['other', 'screens.talk.circles.other'],
]);

/** A circle's name as people read it. */
export function circleNameLabel(t: Translate, name: string): string {
  const key = KNOWN_NAMES.get(name.toLowerCase());
  return key ? t(key) : name;
}

/** A circle's name; empty when the server doesn't know the circle. */
export function getTypeLabel(t: Translate, types: readonly CircleType[], id: number): string {
  return circleNameLabel(
    t,
    types.find(({ id_type_cercle }) => id_type_cercle === id)?.type_cercle ?? '',
  );
}

/** The badge under a contact's name. People without a circle are named like circle 4, but muted. */
export function circleBadge(
  t: Translate,
  colors: CircleColors,
  types: readonly CircleType[],
  contact: { id_type_cercle?: number | null; is_orvin: boolean },
): { label: string; color: string } {
  if (contact.is_orvin) return { label: t('screens.talk.orvinAssistant'), color: colors.orvin };
  const { id_type_cercle: id } = contact;
  return {
    label: getTypeLabel(t, types, id || OTHER_CIRCLE),
    color: colorOfCircle(colors, id),
  };
}
