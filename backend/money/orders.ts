/**
 * What is bought for euros: one order for each press of "buy", from its page to its delivery.
 *
 * A feature says once what a paid order brings (`sells`), opens orders (`openOrder`), shows their
 * page (`checkoutPage`) and closes them when the page reports an approval (`settle`). Price and goods
 * are the order's own: nothing that a page or the app says about money counts. An order delivers
 * once, however often it is closed, and one whose end got lost is found again by `settleLost`.
 */
import { randomUUID } from 'node:crypto';
import type { Language } from '../auth/rules.ts';
import type { Services } from '../core/services.ts';
import { DAY } from '../core/time.ts';
import { capturePayment, openPayment, type PaymentState, readPayment } from './payments/paypal.ts';
import { PaymentTrouble } from './trouble.ts';

export type Order = {
  id: number;
  /** What the payment service calls it. */
  payment_id: string;
  user_id: number;
  kind: string;
  /** What is bought, as its kind names it. */
  item: number;
  title: string;
  /** That of its page and its invoice. */
  language: Language;
  /** Euro cents; the buyer pays both. */
  price: number;
  fees: number;
  /** Empty for private people. */
  vat_number: string;
  /** `pending`: the buyer agreed, and the money is on its way. */
  state: 'open' | 'pending' | 'paid' | 'failed';
  /** Invoices are numbered without gaps, so only a paid order has one. */
  invoice: number | null;
  created_at: number;
};

type Deliver = (services: Services, order: Order) => void;

const deliveries = new Map<string, Deliver>();

/** What the buyer gets for a paid order of this kind. It happens with the payment or not at all. */
export const sells = (kind: string, deliver: Deliver) => void deliveries.set(kind, deliver);

type NewOrder = Pick<Order, 'user_id' | 'language' | 'kind' | 'item' | 'title' | 'price'> &
  Partial<Pick<Order, 'fees' | 'vat_number'>>;

export async function openOrder(services: Services, wanted: NewOrder): Promise<Order> {
  const { fees = 0, vat_number = '', ...order } = wanted;
  const cents = order.price + fees;
  const payment_id = await openPayment(services, { cents, title: order.title, key: randomUUID() });
  services.store.run(
    `INSERT INTO orders
       (payment_id, user_id, language, kind, item, title, price, fees, vat_number, created_at)
     VALUES (:payment_id, :user_id, :language, :kind, :item, :title, :price, :fees, :vat_number,
       :now)`,
    { ...order, payment_id, fees, vat_number, now: services.now() },
  );
  return findOrder(services, { ...order, payment_id });
}

/** Only its buyer finds it, and only where things of its kind are sold. */
export function findOrder(
  { store }: Services,
  { payment_id, user_id, kind }: Pick<Order, 'payment_id' | 'user_id' | 'kind'>,
): Order {
  const order = store.get<Order>(
    `SELECT * FROM orders
     WHERE payment_id = :payment_id AND user_id = :user_id AND kind = :kind`,
    { payment_id, user_id, kind },
  );
  if (!order) throw new PaymentTrouble('unknown');
  return order;
}

/** Takes the money if that hasn't happened yet, and delivers; or says why not. */
export async function settle(services: Services, order: Order): Promise<Order> {
  if (order.state === 'paid') return order;
  const cents = order.price + order.fees;
  const found = await readPayment(services, order.payment_id, cents);
  const state =
    found === 'approved' ? await capturePayment(services, order.payment_id, cents) : found;
  const noted = note(services, order, state);
  if (noted.state !== 'paid')
    throw new PaymentTrouble(noted.state === 'failed' ? 'declined' : 'waiting');
  return noted;
}

const STATES = { open: 'open', approved: 'pending', paid: 'paid', declined: 'failed' } as const;

function note(services: Services, known: Order, payment: PaymentState) {
  const { store } = services;
  return store.transaction(() => {
    // Somebody else may have closed it while the payment service was asked.
    const order = findOrder(services, known);
    if (order.state === 'paid') return order;
    store.run(
      `UPDATE orders SET state = :state, invoice = CASE WHEN :state = 'paid'
         THEN (SELECT coalesce(max(invoice), 1000) + 1 FROM orders) END
       WHERE id = :id`,
      { id: order.id, state: STATES[payment] },
    );
    const noted = findOrder(services, known);
    if (noted.state === 'paid') deliveries.get(noted.kind)?.(services, noted);
    return noted;
  });
}

/** How long a lost end is looked for, and how long a screen waits for that. */
const LOOKED_FOR = 3 * DAY;
const PATIENCE = 2500;

/**
 * Delivers what was paid while the app heard nothing of it: its answer got lost, or the person left.
 * No money is taken here: whoever agreed and then gave up may have bought it another way.
 */
export async function settleLost(services: Services, userId: number) {
  const { store, now } = services;
  const orders = store.all<Order>(
    `SELECT * FROM orders WHERE user_id = :userId AND state IN ('open', 'pending')
       AND created_at > :since ORDER BY id DESC LIMIT 10`,
    { userId, since: now() - LOOKED_FOR },
  );
  if (!orders.length) return;
  const looking = orders.map(async (order) =>
    note(services, order, await readPayment(services, order.payment_id, order.price + order.fees)),
  );
  let end: NodeJS.Timeout | undefined;
  const patience = new Promise((resolve) => {
    end = setTimeout(resolve, PATIENCE);
  });
  await Promise.race([Promise.allSettled(looking), patience]);
  clearTimeout(end);
}
