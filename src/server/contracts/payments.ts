import type { Nothing } from '../contract.ts';

export type CoinPack = {
  id_abonnement: number;
  nom: string;
  /** Coins. */
  montant: number;
  /** Euros, without the fees of the payment. */
  prix: number;
  description?: string;
};

/** A plan as it is offered, its texts in the language that was asked for. */
export type SubscriptionPlan = {
  id: number;
  planKey: string;
  /** A higher one has all that a lower one has. */
  tierOrder: number;
  name: string;
  label: string;
  /** Shown as it stands. */
  price: string;
  period: string;
  tagline: string;
  features: string[];
  footerNote: string;
  isPopular: boolean;
  ribbon: string;
  /** Sold by contact. */
  isEnterprise: boolean;
  isFree: boolean;
};

export type Offers = {
  vay_coin_packs: { send: Nothing; reply: { packs: CoinPack[]; userSubscription: number } };
  plans: {
    send: { lang: string };
    reply: { plans: SubscriptionPlan[]; currentPlanId: number };
  };
};

type ClientId = {
  send: Nothing;
  reply: { clientId: string; sandbox: boolean; mode: 'live' | 'sandbox'; localhost: boolean };
};

export type PayPalOrder = {
  orderId: string;
  /** Euros, fees included. */
  totalPrice: number;
};

export type CoinCaptureResult = {
  vayCoinsAdded: number;
  newBalance: number;
  message: string;
  invoiceId: number;
};

export type CoinPurchaseRecord = {
  id: number;
  packageName: string;
  status: 'COMPLETED' | 'PENDING' | 'FAILED';
  tokensReceived: number;
  /** Euros. */
  amountPaid: number;
  date: string;
};

export type CoinPayments = {
  get_client_id: ClientId;
  create_order: { send: { pack_id: number }; reply: PayPalOrder };
  capture_order: { send: { order_id: string }; reply: CoinCaptureResult };
  /** Answers a page. What it shows comes from the order, not from the address. */
  checkout_page: { send: { order_id: string; theme?: string }; reply: Nothing };
  /** The order alone decides what is credited; the other fields are what the page reported. */
  finalize_client_capture: {
    send: { order_id: string; pack_id?: number; capture_data?: unknown };
    reply: CoinCaptureResult;
  };
  get_balance: { send: Nothing; reply: { balance: number } };
  history: {
    send: { page?: number; limit?: number };
    reply: {
      transactions: CoinPurchaseRecord[];
      pagination: { page: number; totalPages: number };
    };
  };
};

export type BuyerType = 'particulier' | 'entreprise';

export type PlanPayments = {
  get_client_id: ClientId;
  /** Refused with `vat_format`, `vat_invalid` or `vies_unreachable` as message, or with a text. */
  create_order: {
    send: { id_abonnement: number; buyer_type: BuyerType; vat_number: string };
    reply: PayPalOrder & { planName: string };
  };
  checkout_page: { send: { order_id: string; theme?: string }; reply: Nothing };
  capture: { send: { order_id: string }; reply: { message: string } };
};
