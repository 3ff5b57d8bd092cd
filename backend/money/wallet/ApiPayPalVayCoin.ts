import { z } from 'zod';
import type { CoinPayments, CoinPurchaseRecord } from '../../../src/server/contracts/payments.ts';
import { inLanguage } from '../../auth/texts.ts';
import { type Answers, type Call, id, Refusal } from '../../core/script.ts';
import type { Session } from '../../core/sessions.ts';
import { languageOf } from '../../profile/people.ts';
import { checkoutPage } from '../checkoutPage.ts';
import { coinsOf, refuseClosedWallet } from '../ledger.ts';
import { findOrder, type Order, openOrder, settle, settleLost } from '../orders.ts';
import { paymentSettings } from '../payments/paypal.ts';
import { planOf } from '../plans.ts';
import { PACK_DELIVERED, PACK_LOCKED, PACK_TITLE } from '../texts.ts';
import { inPlainWords } from '../trouble.ts';
import { feesOn, findPack, priceOf } from './packs.ts';

/** As the payment service writes them. */
const orderId = z.string().max(40);

const STATES: Record<string, CoinPurchaseRecord['status']> = {
  pending: 'PENDING',
  paid: 'COMPLETED',
  failed: 'FAILED',
};

type AboutOrder = Call<{ order_id: string }, Session>;

const orderOf = ({ input, caller, services }: AboutOrder) =>
  findOrder(services, { payment_id: input.order_id, user_id: caller.userId, kind: 'pack' });

const close = (call: AboutOrder) =>
  inPlainWords(call, async () => {
    const { caller, services } = call;
    const order = await settle(services, orderOf(call));
    const pack = findPack(order.item);
    return {
      vayCoinsAdded: pack?.coins ?? 0,
      newBalance: coinsOf(services, caller.userId),
      message: inLanguage(PACK_DELIVERED, languageOf(call), { name: pack?.name ?? '' }),
      invoiceId: order.invoice ?? 0,
    };
  });

export const ApiPayPalVayCoin: Answers<CoinPayments> = {
  get_client_id: { input: {}, run: paymentSettings },

  create_order: {
    input: { pack_id: id },
    run: (call) =>
      inPlainWords(call, async () => {
        const { input, caller, services } = call;
        refuseClosedWallet(services, caller.userId);
        const language = languageOf(call);
        const pack = findPack(input.pack_id);
        if (!pack || pack.id > planOf(services, caller.userId).limits.coinPacks)
          throw new Refusal({ message: inLanguage(PACK_LOCKED, language) });
        const order = await openOrder(services, {
          user_id: caller.userId,
          language: languageOf(call),
          kind: 'pack',
          item: pack.id,
          title: inLanguage(PACK_TITLE, language, { name: pack.name, coins: pack.coins }),
          price: priceOf(pack),
          fees: feesOn(priceOf(pack)),
        });
        return { orderId: order.payment_id, totalPrice: (order.price + order.fees) / 100 };
      }),
  },

  checkout_page: {
    input: { order_id: orderId, theme: z.string().optional() },
    run: (call) =>
      inPlainWords(call, async () =>
        checkoutPage(orderOf(call), {
          origin: call.origin,
          isLight: call.input.theme === 'light',
          captures: true,
        }),
      ),
  },

  capture_order: { input: { order_id: orderId }, run: close },

  finalize_client_capture: {
    input: { order_id: orderId, pack_id: id.optional(), capture_data: z.unknown().optional() },
    run: close,
  },

  get_balance: {
    input: {},
    run: async ({ caller, services }) => {
      await settleLost(services, caller.userId);
      return { balance: coinsOf(services, caller.userId) };
    },
  },

  history: {
    input: {
      page: z.coerce.number().int().min(1).optional(),
      limit: z.coerce.number().int().min(1).max(100).optional(),
    },
    run: async ({ input: { page = 1, limit = 20 }, caller, services }) => {
      const { store } = services;
      const { userId } = caller;
      await settleLost(services, userId);
      const wanted = "orders WHERE user_id = :userId AND kind = 'pack' AND state <> 'open'";
      const orders = store.all<Order>(
        `SELECT * FROM ${wanted} ORDER BY id DESC LIMIT :limit OFFSET :offset`,
        { userId, limit, offset: (page - 1) * limit },
      );
      return {
        transactions: orders.map((order) => ({
          id: order.id,
          packageName: findPack(order.item)?.name ?? order.title,
          status: STATES[order.state] ?? 'PENDING',
          tokensReceived: order.state === 'failed' ? 0 : (findPack(order.item)?.coins ?? 0),
          amountPaid: (order.price + order.fees) / 100,
          date: new Date(order.created_at).toISOString(),
        })),
        pagination: {
          page,
          totalPages: Math.max(1, Math.ceil(store.count(wanted, { userId }) / limit)),
        },
      };
    },
  },
};
