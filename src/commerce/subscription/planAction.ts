import type { SubscriptionPlan } from '../../server/contracts/payments.ts';

/** What the end of a plan's card offers. There is no way down: a lower plan offers nothing. */
export type PlanAction = 'current' | 'contact' | 'upgrade' | null;

export function planAction(
  plan: SubscriptionPlan,
  plans: readonly SubscriptionPlan[],
  currentPlanId: number,
): PlanAction {
  if (plan.id === currentPlanId) return 'current';
  if (plan.isEnterprise) return 'contact';
  const tier = plans.find(({ id }) => id === currentPlanId)?.tierOrder ?? -1;
  return !plan.isFree && (plan.tierOrder ?? 0) > tier ? 'upgrade' : null;
}
