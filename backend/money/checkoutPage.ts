import type { Language } from '../auth/rules.ts';
import { inLanguage } from '../auth/texts.ts';
import { euros } from './euros.ts';
import type { Order } from './orders.ts';
import { buttonsScript, paymentSettings } from './payments/paypal.ts';
import { CHECKOUT } from './texts.ts';

const LOCALES: Record<Language, string> = {
  en: 'en_GB',
  fr: 'fr_FR',
  de: 'de_DE',
  it: 'it_IT',
  es: 'es_ES',
};

const MARKS: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

const html = (text: string) => text.replace(/[&<>"]/g, (mark) => MARKS[mark] ?? '');

/** A value inside a script of the page; no text can end the script. */
const inScript = (value: unknown) => JSON.stringify(value).replaceAll('<', '\\u003c');

type Shown = {
  origin: string;
  isLight: boolean;
  /** Whether the page itself takes the money once the buyer agrees, or leaves that to the app. */
  captures: boolean;
};

/**
 * The page on which an order is paid, shown inside the app. It tells the app how it went through
 * `ReactNativeWebView`, and nothing else: it holds no token and may do nothing in the buyer's name.
 */
export function checkoutPage(order: Order, { origin, isLight, captures }: Shown) {
  const { language } = order;
  const text = (name: keyof typeof CHECKOUT) => html(inLanguage(CHECKOUT[name], language));
  const row = (name: string, cents: number, kind = '') =>
    `<div class="row ${kind}"><span>${html(name)}</span><b>${euros(cents, language)}</b></div>`;
  const script = `${buttonsScript(origin)}&locale=${LOCALES[language]}`;

  const page = `<!doctype html>
<html lang="${language}" class="${isLight ? 'light' : 'dark'}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${html(order.title)}</title>
<style>
  :root { --text: #f9fafb; --pale: #a5b0c2; --card: #111627; --line: rgba(255,255,255,.08); --gold: #e3be63; }
  .light { --text: #0f1420; --pale: #5b6474; --card: #fff; --line: rgba(15,23,42,.09); --gold: #7d5f14; }
  * { box-sizing: border-box; margin: 0; }
  body { font: 16px/22px system-ui, sans-serif; color: var(--text); background: transparent; padding: 16px; }
  .card { background: var(--card); border: 1px solid var(--line); border-radius: 16px; padding: 16px; }
  h1 { font-size: 18px; line-height: 24px; padding-bottom: 8px; }
  .row { display: flex; justify-content: space-between; gap: 16px; padding: 10px 0; color: var(--pale); }
  .row b { font-weight: 600; color: var(--text); font-variant-numeric: tabular-nums; white-space: nowrap; }
  .total { border-top: 1px solid var(--line); padding-bottom: 0; font-weight: 600; color: var(--text); }
  .total b { font-size: 20px; color: var(--gold); }
  #buttons { padding-top: 16px; min-height: 120px; }
  .note { padding-top: 12px; font-size: 14px; line-height: 20px; color: var(--pale); text-align: center; }
</style>
</head>
<body>
<section class="card">
  <h1>${html(order.title)}</h1>
  ${row(inLanguage(CHECKOUT.price, language), order.price)}
  ${order.fees ? row(inLanguage(CHECKOUT.fees, language), order.fees) : ''}
  ${row(inLanguage(CHECKOUT.total, language), order.price + order.fees, 'total')}
</section>
<div id="buttons"></div>
${paymentSettings().localhost ? `<p class="note">${text('test')}</p>` : ''}
<script>
  const tell = (message) => window.ReactNativeWebView?.postMessage(JSON.stringify(message));
  const fail = (reason) => {
    tell({ type: 'PAYMENT_DEBUG', message: String(reason) });
    tell({ type: 'PAYMENT_ERROR', message: ${inScript(inLanguage(CHECKOUT.failed, language))} });
  };
</script>
<script src="${html(script)}" onerror="fail('The buttons did not load')"></script>
<script>
  window.paypal?.Buttons({
    createOrder: () => ${inScript(order.payment_id)},
    onApprove: async ({ orderID }, { order }) => {
      const captureData = ${captures ? 'await order.capture()' : 'null'};
      tell({ type: 'PAYMENT_APPROVED', orderId: orderID, captureData });
    },
    onCancel: () => tell({ type: 'PAYMENT_CANCELLED' }),
    onError: fail,
  }).render('#buttons');
</script>
</body>
</html>`;
  return new Response(page, {
    headers: { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' },
  });
}
