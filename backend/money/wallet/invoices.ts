import type { CoinInvoice, CoinInvoices } from '../../../src/server/contracts/coins.ts';
import type { Language } from '../../auth/rules.ts';
import { inLanguage } from '../../auth/texts.ts';
import type { Call } from '../../core/script.ts';
import type { Services } from '../../core/services.ts';
import type { Session } from '../../core/sessions.ts';
import { languageOf } from '../../profile/people.ts';
import { KINDS, type Kind, toCoins, type Units } from '../ledger.ts';
import type { Order } from '../orders.ts';
import { GIFT } from '../texts.ts';
import { findPack } from './packs.ts';

const MOST = 200;

export type Gift = {
  id: number;
  /** Below zero for the giver. */
  amount: Units;
  kind: Kind;
  giver: string;
  receiver: string;
  at: number;
};

const PRESENTS = Object.entries(KINDS)
  .filter(([, isPresent]) => isPresent)
  .map(([kind]) => `'${kind satisfies string as Kind}'`)
  .join();

/**
 * Presents as one of the two sees them. `CROSS JOIN` keeps the database from beginning with all
 * transfers of the house in place of this person's latest.
 */
export const giftsOf = ({ store }: Services, userId: number, which: 'sent' | 'received', id = 0) =>
  store.all<Gift>(
    `SELECT t.id, e.amount, t.kind, giver.pseudo AS giver, receiver.pseudo AS receiver, t.at
     FROM coin_entries e CROSS JOIN coin_transfers t ON t.id = e.transfer_id
     CROSS JOIN users giver ON giver.id = t.payer
     CROSS JOIN users receiver ON receiver.id = t.payee
     WHERE e.account = :userId AND t.kind IN (${PRESENTS}) AND (:id = 0 OR t.id = :id)
       AND e.amount ${which === 'sent' ? '<' : '>'} 0
     ORDER BY e.transfer_id DESC LIMIT ${MOST}`,
    { userId, id },
  );

export const paidOrders = ({ store }: Services, userId: number, invoice = 0) =>
  store.all<Order>(
    `SELECT * FROM orders WHERE user_id = :userId AND state = 'paid'
       AND (:invoice = 0 OR invoice = :invoice)
     ORDER BY invoice DESC LIMIT ${MOST}`,
    { userId, invoice },
  );

/** Where a present was given, when not in the wallet itself. */
const PLACES: Partial<Record<Kind, string>> = { real_gift: 'Real', live_gift: 'Live' };

export const giftLabel = ({ amount, kind, giver, receiver }: Gift, language: Language) => {
  const text = amount < 0 ? GIFT.sent : GIFT.received;
  const label = inLanguage(text, language, { name: amount < 0 ? receiver : giver });
  const place = PLACES[kind];
  return place ? `${label} · ${place}` : label;
};

/** Making a format takes longer than using it on hundreds of rows. */
export const dayFormat = (language: Language) =>
  new Intl.DateTimeFormat(language === 'en' ? 'en-GB' : language, { dateStyle: 'medium' }).format;

export function invoicesOf(call: Call<unknown, Session>): CoinInvoices {
  const { services, caller } = call;
  const { userId } = caller;
  const language = languageOf(call);
  const dayOf = dayFormat(language);
  const pdf = { pdfUrl: 'invoice_pdf' };

  const bought = (order: Order): CoinInvoice => ({
    id: String(order.invoice),
    label: order.title,
    date: dayOf(order.created_at),
    amount: order.kind === 'pack' ? (findPack(order.item)?.coins ?? null) : null,
    direction: 'in',
    ...pdf,
  });

  const given = (gift: Gift): CoinInvoice => ({
    id: `G${gift.id}`,
    label: giftLabel(gift, language),
    date: dayOf(gift.at),
    amount: toCoins(Math.abs(gift.amount)),
    direction: gift.amount < 0 ? 'out' : 'in',
    ...pdf,
  });

  return {
    buy: paidOrders(services, userId).map(bought),
    sell: [],
    donation: {
      sent: giftsOf(services, userId, 'sent').map(given),
      received: giftsOf(services, userId, 'received').map(given),
    },
  };
}
