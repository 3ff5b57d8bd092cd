import type { Nothing } from '../contract.ts';

/** One movement in somebody's wallet. */
export type CoinTransaction = {
  id: number;
  /** Which way the coins went and why; a purchase in the shop goes out under the thing's name. */
  type: 'sent' | 'received' | 'buy' | 'sell' | 'store';
  /** Above zero whichever way they went. */
  amount: number;
  /** ISO, in UTC. */
  date: string;
  contact?: { name: string };
};

export type CoinWallet = {
  wallet: {
    balance: number;
    balanceEur: number;
    /** Euros for one coin. */
    price: number;
    /** Per cent. */
    change24h: number;
    stats30d: { sent: number; received: number; net: number };
  };
  /** The latest ones. */
  transactions: CoinTransaction[];
};

export type CoinInvoice = {
  id: string;
  label: string;
  /** Shown as it stands. */
  date: string;
  /** Coins; null when something else was bought. */
  amount: number | null;
  direction: 'in' | 'out';
  /** Empty when there is no PDF; otherwise this script serves it. */
  pdfUrl: string;
};

export type CoinInvoices = {
  buy: CoinInvoice[];
  sell: CoinInvoice[];
  donation: { sent: CoinInvoice[]; received: CoinInvoice[] };
};

export type Coins = {
  wallet: { send: Nothing; reply: CoinWallet };
  transactions: {
    send: { page?: number; limit?: number };
    reply: { transactions: CoinTransaction[]; total: number; page: number; limit: number };
  };
  /** Refused with one of four messages that the app translates. */
  send: { send: { recipient: string; amount: number; note?: string }; reply: Nothing };
  invoices: { send: Nothing; reply: { invoices: CoinInvoices } };
  /** Answers the PDF itself. */
  invoice_pdf: { send: { invoice_id: string }; reply: Nothing };
  price: { send: Nothing; reply: { price: number; change24h: number } };
  stats: {
    send: Nothing;
    reply: { marketCap: number; volume24h: number; holders: number; totalTransactions: number };
  };
  history: { send: { days?: number }; reply: { history: { date: string; price: number }[] } };
};
