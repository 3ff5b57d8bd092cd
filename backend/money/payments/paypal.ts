/**
 * What the back end asks of the payment service: its orders interface (v2). Without settings a
 * stand-in answers that this server runs itself (`testService.ts`) and no money moves.
 */
import type { Services } from '../../core/services.ts';
import { PaymentTrouble } from '../trouble.ts';

const {
  PAYPAL_API = '',
  PAYPAL_SDK = '',
  PAYPAL_CLIENT_ID = 'vaylo-test',
  PAYPAL_SECRET = 'vaylo-test-secret',
  PAYPAL_MODE = 'sandbox',
} = process.env;

/** Where the stand-in lives on this server. */
export const TEST_SERVICE = '/test-payments';

export const testKeys = () => [PAYPAL_CLIENT_ID, PAYPAL_SECRET].join(':');

const PATIENCE = 10_000;

/** What the app may know of the settings. */
export const paymentSettings = () => ({
  clientId: PAYPAL_CLIENT_ID,
  mode: PAYPAL_MODE === 'live' ? ('live' as const) : ('sandbox' as const),
  sandbox: PAYPAL_MODE !== 'live',
  localhost: !PAYPAL_API,
});

/** The script that draws the service's buttons on a checkout page. */
export function buttonsScript(origin: string) {
  const script = PAYPAL_SDK || `${origin}${TEST_SERVICE}/sdk/js`;
  return `${script}?client-id=${encodeURIComponent(PAYPAL_CLIENT_ID)}&currency=EUR`;
}

type Capture = { status?: string };

type Answer = {
  id?: string;
  status?: string;
  access_token?: string;
  purchase_units?: {
    amount?: { currency_code?: string; value?: string };
    payments?: { captures?: Capture[] };
  }[];
};

async function send(
  { ownAddress }: Services,
  path: string,
  init: { headers: Record<string, string>; method?: string; body?: string },
): Promise<{ status: number; body: Answer }> {
  try {
    const address = PAYPAL_API || `${ownAddress()}${TEST_SERVICE}`;
    const signal = AbortSignal.timeout(PATIENCE);
    const answer = await fetch(`${address}${path}`, { ...init, signal });
    if (answer.status >= 500) throw new Error(`HTTP ${answer.status}`);
    return { status: answer.status, body: (await answer.json()) as Answer };
  } catch (error) {
    console.error('No answer from the payment service:', error);
    throw new PaymentTrouble('silent');
  }
}

async function ask(services: Services, path: string, request?: { key: string; body: object }) {
  const keys = Buffer.from(`${PAYPAL_CLIENT_ID}:${PAYPAL_SECRET}`).toString('base64');
  const { body } = await send(services, '/v1/oauth2/token', {
    method: 'POST',
    headers: {
      authorization: `Basic ${keys}`,
      'content-type': 'application/x-www-form-urlencoded',
    },
    body: 'grant_type=client_credentials',
  });
  return send(services, path, {
    headers: {
      authorization: `Bearer ${body.access_token}`,
      'content-type': 'application/json',
      // The service answers a repeat with the same key as it did the first time.
      ...(request && { 'paypal-request-id': request.key }),
    },
    ...(request && { method: 'POST', body: JSON.stringify(request.body) }),
  });
}

const decimal = (cents: number) => (cents / 100).toFixed(2);

/** Answers the service's own name for the order. */
export async function openPayment(
  services: Services,
  { cents, title, key }: { cents: number; title: string; key: string },
): Promise<string> {
  const { body } = await ask(services, '/v2/checkout/orders', {
    key,
    body: {
      intent: 'CAPTURE',
      purchase_units: [
        {
          reference_id: key,
          description: title.slice(0, 127),
          amount: { currency_code: 'EUR', value: decimal(cents) },
        },
      ],
    },
  });
  if (!body.id) throw new PaymentTrouble('silent');
  return body.id;
}

/** `approved`: the buyer agreed, and the money has not moved yet. */
export type PaymentState = 'open' | 'approved' | 'paid' | 'declined';

function stateOf({ status, purchase_units }: Answer, cents: number): PaymentState {
  const [unit] = purchase_units ?? [];
  const [capture] = unit?.payments?.captures ?? [];
  if (capture?.status === 'DECLINED') return 'declined';
  if (capture?.status !== 'COMPLETED') return status === 'APPROVED' ? 'approved' : 'open';
  const { currency_code, value } = unit?.amount ?? {};
  const isWhole = currency_code === 'EUR' && Math.round(Number(value) * 100) === cents;
  return isWhole ? 'paid' : 'declined';
}

const orderPath = (paymentId: string) => `/v2/checkout/orders/${encodeURIComponent(paymentId)}`;

export async function readPayment(services: Services, paymentId: string, cents: number) {
  const { body } = await ask(services, orderPath(paymentId));
  return stateOf(body, cents);
}

/** Takes the money of an approved order. Asked twice, it is taken once. */
export async function capturePayment(services: Services, paymentId: string, cents: number) {
  await ask(services, `${orderPath(paymentId)}/capture`, { key: `capture ${paymentId}`, body: {} });
  // A refused capture says little; the order itself says what has become of it.
  return readPayment(services, paymentId, cents);
}
