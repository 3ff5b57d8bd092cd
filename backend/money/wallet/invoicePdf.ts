import { Readable } from 'node:stream';
import { findAccount } from '../../auth/accounts.ts';
import { inLanguage } from '../../auth/texts.ts';
import { type Call, Refusal } from '../../core/script.ts';
import type { Session } from '../../core/sessions.ts';
import { INK, LINK, PALE, Paper } from '../../paper/Paper.ts';
import { languageOf } from '../../profile/people.ts';
import type { Profile } from '../../profile/profiles.ts';
import { euros } from '../euros.ts';
import { toCoins } from '../ledger.ts';
import { paymentSettings } from '../payments/paypal.ts';
import { CHECKOUT, INVOICE } from '../texts.ts';
import { dayFormat, type Gift, giftLabel, giftsOf, paidOrders } from './invoices.ts';

type Row = [name: string, value: string];

/** Coins with all of their decimals, as the wallet shows them. */
const exact = (coins: number) => `${coins.toFixed(8)} VYC`;

/** The PDF of one of somebody's own invoices: a number for a purchase, "G" and one for a present. */
export function invoicePdf(call: Call<{ invoice_id: string }, Session>): Response {
  const { input, services, caller } = call;
  const { userId } = caller;
  const account = findAccount(services, userId);
  const [, isGift, number] = /^(G?)(\d+)$/.exec(input.invoice_id) ?? [];
  const [order] = isGift || !number ? [] : paidOrders(services, userId, Number(number));
  const language = order?.language ?? languageOf(call);
  const say = (text: keyof typeof INVOICE, values = {}) =>
    inLanguage(INVOICE[text], language, values);

  function write(title: string, at: number, people: string[], rows: Row[], total: Row) {
    const paper = new Paper(title, () => `Vaylo · ${title}`);
    paper.write('Vaylo', { bold: true, size: 13, colour: LINK });
    paper.space(30);
    paper.write(title, { bold: true, size: 22 });
    paper.write(dayFormat(language)(at), { colour: PALE });
    paper.space(20);
    for (const line of people) paper.write(line, { size: 11 });
    paper.space(10);
    paper.divide();
    for (const [name, value] of rows) {
      paper.row(name, value, { size: 11, colour: INK });
      paper.space(8);
    }
    paper.divide();
    paper.row(...total, { size: 14, bold: true });
    return paper;
  }

  function ofPurchase() {
    if (!order) throw new Refusal({ error: 'unknown_invoice' }, 404);
    const buyer = JSON.parse(account?.profile ?? '{}') as Profile;
    const { prenom, nom, num_rue, type_rue, rue, cp, ville, pays } = buyer;
    const people = [
      [prenom, nom].filter(Boolean).join(' ') || account?.pseudo,
      [num_rue, type_rue, rue].filter(Boolean).join(' '),
      [cp, ville].filter(Boolean).join(' '),
      pays,
      order.vat_number && say('vat', { number: order.vat_number }),
    ].filter((line): line is string => !!line);
    const rows: Row[] = [[order.title, euros(order.price, language)]];
    if (order.fees) rows.push([inLanguage(CHECKOUT.fees, language), euros(order.fees, language)]);
    const paper = write(say('title', { number }), order.created_at, people, rows, [
      inLanguage(CHECKOUT.total, language),
      euros(order.price + order.fees, language),
    ]);
    paper.space(16);
    paper.write(say('paid', { payment: order.payment_id }), { colour: PALE });
    if (paymentSettings().localhost)
      paper.write(inLanguage(CHECKOUT.test, language), { colour: PALE });
    return paper;
  }

  function ofGift() {
    const [gift] = (['sent', 'received'] as const).flatMap((which): Gift[] =>
      giftsOf(services, userId, which, Number(number)),
    );
    if (!gift) throw new Refusal({ error: 'unknown_invoice' }, 404);
    const coins = toCoins(Math.abs(gift.amount));
    const people = [say('from', { name: gift.giver }), say('to', { name: gift.receiver })];
    return write(
      say('gift', { number }),
      gift.at,
      people,
      [[giftLabel(gift, language), exact(coins)]],
      [say('worth'), euros(Math.round(coins * 100), language)],
    );
  }

  const paper = isGift ? ofGift() : ofPurchase();
  const body = Readable.toWeb(paper.pdf) as ReadableStream;
  paper.end();
  return new Response(body, {
    headers: { 'content-type': 'application/pdf', 'cache-control': 'no-store' },
  });
}
