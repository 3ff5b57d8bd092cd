import type { TextKey, Translate } from '../../i18n';
import type { UserSubscription } from '../../platform/userRecord';
import { formatter, readTime } from '../../ui/format/dates';

const formatEnglish = formatter({ day: 'numeric', month: 'short', year: 'numeric' });

/** "May 12, 1990", whatever the language. */
export function formatDate(text: string | undefined): string {
  const time = readTime(text);
  return time === null ? text || 'N/A' : formatEnglish(time, 'en-US');
}

const STATUS: Record<string, TextKey> = {
  pending: 'screens.profile.subscription.statusPending',
  in_progress: 'screens.profile.subscription.statusInProgress',
  inactive: 'screens.profile.subscription.statusInactive',
};

/** A plan that doesn't say how it stands runs. */
export const getSubscriptionStatusText = (t: Translate, plan: UserSubscription | undefined) =>
  t(STATUS[plan?.status ?? ''] ?? 'screens.profile.subscription.statusActive');

export function getSubscriptionEndDateText(t: Translate, plan: UserSubscription | undefined) {
  if (plan?.end_date) return formatDate(plan.end_date);
  return t(
    plan?.status === 'in_progress'
      ? 'screens.profile.subscription.endDateInProgress'
      : 'screens.profile.subscription.endDateUnknown',
  );
}
