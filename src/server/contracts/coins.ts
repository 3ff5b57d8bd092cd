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
