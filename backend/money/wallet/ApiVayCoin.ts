import { z } from 'zod';
import type { Coins } from '../../../src/server/contracts/coins.ts';
import { hasBlocked } from '../../contacts/blocks.ts';
import { type Answers, Refusal } from '../../core/script.ts';
import { DAY } from '../../core/time.ts';
import {
  coinsOf,
  countMovements,
  movementsOf,
  toCoins,
  totalsOf,
  toUnits,
  transfer,
} from '../ledger.ts';
import { shownMovement } from '../movements.ts';
import { settleLost } from '../orders.ts';
import { invoicesOf } from './invoices.ts';

/** A coin is worth one euro and always has been. */
const PRICE = 1;
const CHANGE = 0;

const LATEST = 10;

/** The app has texts for exactly these messages. */
const refuse = (message: string) => new Refusal({ message });

export const ApiVayCoin: Answers<Coins> = {
  // Open to everybody: who has no plan for it still sees what rests there.
  wallet: {
    input: {},
    run: async ({ caller: { userId }, services }) => {
      await settleLost(services, userId);
      const balance = coinsOf(services, userId);
      const { sent, received } = totalsOf(services, userId, 30);
      return {
        wallet: {
          balance,
          balanceEur: balance * PRICE,
          price: PRICE,
          change24h: CHANGE,
          stats30d: {
            sent: toCoins(sent),
            received: toCoins(received),
            net: toCoins(received - sent),
          },
        },
        transactions: movementsOf(services, userId, LATEST).map(shownMovement),
      };
    },
  },

  transactions: {
    input: {
      page: z.coerce.number().int().min(1).optional(),
      limit: z.coerce.number().int().min(1).max(200).optional(),
    },
    run: ({ input: { page = 1, limit = 20 }, caller: { userId }, services }) => ({
      transactions: movementsOf(services, userId, limit, (page - 1) * limit).map(shownMovement),
      total: countMovements(services, userId),
      page,
      limit,
    }),
  },

  send: {
    input: {
      recipient: z.string().max(200),
      amount: z.coerce.number(),
      note: z.string().max(500).optional(),
    },
    run: ({ input, caller: { userId }, key, services }) => {
      const recipient = services.store.get<{ id: number }>(
        'SELECT id FROM users WHERE pseudo = :pseudo AND confirmed = 1',
        { pseudo: input.recipient.trim() },
      );
      if (!recipient || hasBlocked(services, recipient.id, userId))
        throw refuse('Recipient not found');
      if (recipient.id === userId) throw refuse('Cannot send to yourself');
      transfer(services, {
        from: userId,
        to: recipient.id,
        amount: toUnits(input.amount),
        kind: 'send',
        reference: key,
        about: input.note,
      });
    },
  },

  invoices: {
    input: {},
    run: (call) => ({ invoices: invoicesOf(call) }),
  },

  invoice_pdf: {
    input: { invoice_id: z.string().max(20) },
    run: async (call) => {
      // Only those who open an invoice wait for the PDF library.
      const { invoicePdf } = await import('./invoicePdf.ts');
      return invoicePdf(call);
    },
  },

  price: { input: {}, run: () => ({ price: PRICE, change24h: CHANGE }) },

  stats: {
    input: {},
    run: ({ services: { store, now } }) => {
      const sum = (what: string, rows: string, params = {}) =>
        store.get<{ sum: number }>(`SELECT coalesce(sum(${what}), 0) AS sum FROM ${rows}`, params)
          ?.sum ?? 0;
      const today = Math.floor(now() / DAY);
      return {
        marketCap: toCoins(sum('balance', 'coin_balances WHERE account > 0')) * PRICE,
        volume24h: toCoins(sum('sent', 'coin_days WHERE day = :today', { today })) * PRICE,
        holders: store.count('coin_balances WHERE account > 0 AND balance > 0'),
        totalTransactions: store.count('coin_transfers'),
      };
    },
  },

  history: {
    input: { days: z.coerce.number().int().min(1).max(365).optional() },
    run: ({ input: { days = 7 }, services }) => ({
      history: Array.from({ length: days }, (_, index) => ({
        date: new Date(services.now() - (days - 1 - index) * DAY).toISOString().slice(0, 10),
        price: PRICE,
      })),
    }),
  },
};
