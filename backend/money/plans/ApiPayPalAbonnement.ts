import { z } from 'zod';
import type { PlanPayments } from '../../../src/server/contracts/payments.ts';
import { inLanguage } from '../../auth/texts.ts';
import { type Answers, type Call, id, Refusal } from '../../core/script.ts';
import type { Session } from '../../core/sessions.ts';
import { languageOf } from '../../profile/people.ts';
import { checkoutPage } from '../checkoutPage.ts';
import { findOrder, openOrder, sells, settle } from '../orders.ts';
import { paymentSettings } from '../payments/paypal.ts';
import { findPlan, type Plan, planOf, startPlan } from '../plans.ts';
import { PLAN_HELD, PLAN_STARTED, PLAN_TITLE } from '../texts.ts';
import { inPlainWords } from '../trouble.ts';
import { checkVat } from '../vat.ts';

sells('plan', (services, { user_id, item }) => startPlan(services, user_id, item));

const orderId = z.string().max(40);

const orderOf = ({ input, caller, services }: Call<{ order_id: string }, Session>) =>
  findOrder(services, { payment_id: input.order_id, user_id: caller.userId, kind: 'plan' });

/** Nobody pays for what they have. */
function refuseHeld(call: Call<unknown, Session>, plan: Plan | undefined) {
  const held = planOf(call.services, call.caller.userId);
  if (plan && plan.tier <= held.tier)
    throw new Refusal({ message: inLanguage(PLAN_HELD, languageOf(call), { name: held.name }) });
}

export const ApiPayPalAbonnement: Answers<PlanPayments> = {
  get_client_id: { input: {}, run: paymentSettings },

  create_order: {
    input: {
      id_abonnement: id,
      buyer_type: z.enum(['particulier', 'entreprise']),
      vat_number: z.string().max(40),
    },
    run: (call) =>
      inPlainWords(call, async () => {
        const { input, caller, services } = call;
        const plan = findPlan(input.id_abonnement);
        if (!plan?.price) throw new Refusal({ error: 'unknown_plan' });
        refuseHeld(call, plan);
        const isCompany = input.buyer_type === 'entreprise';
        const vat = isCompany ? await checkVat(services, input.vat_number) : 'valid';
        if (vat !== 'valid') throw new Refusal({ message: vat });
        const order = await openOrder(services, {
          user_id: caller.userId,
          language: languageOf(call),
          kind: 'plan',
          item: plan.id,
          title: inLanguage(PLAN_TITLE, languageOf(call), { name: plan.name }),
          price: plan.price,
          vat_number: isCompany ? input.vat_number.trim().toUpperCase() : '',
        });
        return {
          orderId: order.payment_id,
          totalPrice: order.price / 100,
          planName: plan.name,
        };
      }),
  },

  checkout_page: {
    input: { order_id: orderId, theme: z.string().optional() },
    run: (call) =>
      inPlainWords(call, async () =>
        checkoutPage(orderOf(call), {
          origin: call.origin,
          isLight: call.input.theme === 'light',
          captures: false,
        }),
      ),
  },

  capture: {
    input: { order_id: orderId },
    run: (call) =>
      inPlainWords(call, async () => {
        const order = orderOf(call);
        const plan = findPlan(order.item);
        // Two orders may be open at once, on two phones or after a lost answer.
        if (order.state !== 'paid') refuseHeld(call, plan);
        await settle(call.services, order);
        const name = plan?.name ?? '';
        return { message: inLanguage(PLAN_STARTED, languageOf(call), { name }) };
      }),
  },
};
