import type { SubscriptionPlan } from '../../server/contracts/payments.ts';
import { planAction } from './planAction';

const plan = (id: number, tierOrder: number, more: Partial<SubscriptionPlan> = {}) =>
  ({ id, tierOrder, isFree: false, isEnterprise: false, ...more }) as SubscriptionPlan;

const plans = [
  plan(1, 0, { isFree: true }),
  plan(2, 1),
  plan(3, 2),
  plan(4, 3),
  plan(5, 4, { isEnterprise: true }),
];

test.each([
  [1, ['current', 'upgrade', 'upgrade', 'upgrade', 'contact']],
  [3, [null, null, 'current', 'upgrade', 'contact']],
  [5, [null, null, null, null, 'current']],
  [0, [null, 'upgrade', 'upgrade', 'upgrade', 'contact']],
])('whoever has plan %i is offered %j', (current, offered) => {
  expect(plans.map((one) => planAction(one, plans, current))).toEqual(offered);
});
