import type { TextKey } from '../../i18n';
import type { UserSubscription } from '../../platform/userRecord';
import { readTime } from '../../ui/format/dates';

/**
 * Whether a plan opens the wallet. Back ends say so in many ways; one that says nothing leaves it
 * open, since it refuses by itself what isn't allowed.
 */
export function parseWalletAccess(access: unknown): boolean {
  if (access === undefined || access === null) return true;
  if (typeof access === 'string') return !['', '0', 'false'].includes(access.trim().toLowerCase());
  return !!access;
}

export function hasEnded(plan: UserSubscription | undefined, now: number): boolean {
  if (plan?.status === 'inactive') return true;
  const end = readTime(plan?.end_date);
  return end !== null && end < now;
}

const STATUS_TEXTS: Record<string, TextKey> = {
  pending: 'screens.profile.subscription.statusPending',
  in_progress: 'screens.profile.subscription.statusInProgress',
  inactive: 'screens.profile.subscription.statusInactive',
};

export const statusText = (plan: UserSubscription | undefined): TextKey =>
  STATUS_TEXTS[plan?.status ?? ''] ?? 'screens.profile.subscription.statusActive';
