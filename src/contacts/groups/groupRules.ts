import type { Translate } from '../../i18n';
import { plainText } from '../../messaging/plainText';
import type { GroupRecord, GroupRole } from '../../server/contracts/groups';
import { formatClock, formatter } from '../../ui/format/dates';
import { parseGroupCallInvite } from './chat/callInvite';

/** Highest rank first. */
export const GROUP_ROLE_ORDER: readonly GroupRole[] = ['owner', 'admin', 'moderator', 'member'];

const rankOf = (role: GroupRole) => GROUP_ROLE_ORDER.indexOf(role);

/** Nobody acts on a rank equal to their own or above it. */
export const canModerate = (own: GroupRole, target: GroupRole) =>
  rankOf(own) >= 0 && rankOf(target) > rankOf(own) && own !== 'member';

export const canPromote = (own: GroupRole, target: GroupRole) =>
  own === 'owner' && (target === 'member' || target === 'moderator');

export const canDemote = (own: GroupRole, target: GroupRole) =>
  own === 'owner' && (target === 'admin' || target === 'moderator');

export const accentOf = ({ theme_enabled, theme_primary }: GroupRecord): string | null =>
  theme_enabled && theme_primary ? theme_primary : null;

const LONGEST_PREVIEW = 40;

/** A group's last message on one line, in words. */
export function lastMessageText({ last_message, last_message_media }: GroupRecord, t: Translate) {
  if (last_message_media === 'image') return t('common.labels.photo');
  if (last_message_media === 'audio') return t('screens.conversation.voiceTitle');
  if (!last_message) return t('screens.groups.noMessages');
  const invite = parseGroupCallInvite(last_message);
  if (invite) return t(`screens.call.${invite.mode}`);
  const text = plainText(last_message);
  return text.length > LONGEST_PREVIEW ? `${text.slice(0, LONGEST_PREVIEW)}...` : text;
}

const DAY = 86_400_000;
const formatWeekday = formatter({ weekday: 'short' });
const formatMonthDay = formatter({ month: 'short', day: 'numeric' });

/** A time within a day, then "Yesterday", the weekday, and at last the date. */
export function lastMessageDate(date: string, now: number, t: Translate): string {
  const time = new Date(date).getTime();
  if (!time) return '';
  const age = Math.floor((now - time) / DAY);
  if (age === 0) return formatClock(time);
  if (age === 1) return t('screens.conversation.yesterday');
  return age < 7 ? formatWeekday(time) : formatMonthDay(time);
}
