/** @jest-environment node */
import { request } from 'node:http';
import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { ACCOUNTS } from '../demo/accounts.ts';
import { ask } from '../testing/ask.ts';
import { signIn } from '../testing/signIn.ts';
import { type Backend, startBackend } from '../testing/startBackend.ts';

let backend: Backend;
let lea: string;
const enter = (name: string) => signIn(backend, { ...ACCOUNTS.lea, email: `${name}@vaylo.test` });

beforeAll(async () => {
  backend = await startBackend();
  lea = await enter('lea');
});
afterAll(() => backend?.stop());

const units = (coins: number) => Math.round(coins * 1e8);
const balance = async (token: string) =>
  units((await backend.get('wallet/ApiVayCoin?action=wallet', token)).body.wallet.balance);

/** The buyer's own steps on the page of the payment service. */
const buyer = (orderId: string, ...steps: string[]) =>
  steps.reduce(
    (done, step) =>
      done.then(() =>
        ask(`${backend.address}/test-payments/buyer/${orderId}/${step}`, { method: 'POST' }),
      ),
    Promise.resolve<unknown>(undefined),
  );

test('10,000 payments by five people at once, with repeats and lost answers, lose and invent nothing', async () => {
  const names = ['lea', 'marco', 'anna', 'sofia', 'camille'] as const;
  const people = await Promise.all(
    names.map(async (name) => {
      const token = await enter(name);
      return { name, token, expected: await balance(token) };
    }),
  );
  const [first] = people as [(typeof people)[number]];
  const before = people.reduce((sum, { expected }) => sum + expected, 0);

  // The same pseudo-random run every time.
  let seed = 7;
  const pick = (below: number) => {
    seed = (seed * 48271) % 2147483647;
    return seed % below;
  };
  const sendOnce = (token: string, key: string, body: object, isLost: boolean) =>
    new Promise<{ success: boolean } | undefined>((resolve, reject) => {
      const sent = request(`${backend.address}/api/wallet/ApiVayCoin.php?action=send`, {
        method: 'POST',
        headers: {
          'content-type': 'application/json',
          authorization: `Bearer ${token}`,
          'idempotency-key': key,
        },
      });
      sent.on('error', (error) => (isLost ? resolve(undefined) : reject(error)));
      sent.on('response', (answer) => {
        const parts: Buffer[] = [];
        answer.on('data', (part) => parts.push(part));
        answer.on('end', () => resolve(JSON.parse(Buffer.concat(parts).toString())));
      });
      sent.end(JSON.stringify(body), () => isLost && setImmediate(() => sent.destroy()));
    });

  let next = 0;
  const work = async () => {
    while (next < 10_000) {
      const key = `press-${next++}`;
      const from = people[pick(people.length)] ?? first;
      const to = people[pick(people.length)] ?? first;
      // Now and then far more than anybody has, or as little as there is.
      const amount = [1e-8, 0.3, 7.25, 40, 5000][pick(5)] ?? 0;
      const body = { recipient: to.name, amount };
      const isLost = pick(10) === 0;
      const answers = await Promise.all([
        sendOnce(from.token, key, body, isLost),
        pick(4) === 0 && sendOnce(from.token, key, body, false),
      ]);
      const known =
        answers.find((answer) => answer) || (await sendOnce(from.token, key, body, false));
      if (known?.success) {
        from.expected -= units(amount);
        to.expected += units(amount);
      }
    }
  };
  await Promise.all(Array.from({ length: 12 }, work));

  const after = await Promise.all(people.map(({ token }) => balance(token)));
  expect(after).toEqual(people.map(({ expected }) => expected));
  expect(after.reduce((sum, one) => sum + one, 0)).toBe(before);
  expect(Math.min(...after)).toBeGreaterThanOrEqual(0);
}, 120_000);

test('a paid pack is credited once, by its order alone, and also when nobody reports it', async () => {
  const pay = 'wallet/ApiPayPalVayCoin';
  const order = async (pack_id: number) =>
    (await backend.post(`${pay}?action=create_order`, { pack_id }, lea)).body;
  const close = async (order_id: string, token = lea) =>
    (
      await backend.post(
        `${pay}?action=finalize_client_capture`,
        { order_id, pack_id: 8, capture_data: { status: 'COMPLETED', amount: '999.00' } },
        token,
      )
    ).body;
  const start = await balance(lea);

  const { orderId } = await order(1);
  expect((await close(orderId)).success).toBe(false);
  await buyer(orderId, 'approve', 'capture');
  const marco = await enter('marco');
  expect((await close(orderId, marco)).success).toBe(false);
  const [one, other] = await Promise.all([close(orderId), close(orderId)]);
  expect(one).toMatchObject({ success: true, vayCoinsAdded: 5 });
  expect(other.invoiceId).toBe(one.invoiceId);
  expect(await balance(lea)).toBe(start + units(5));

  await buyer((await order(2)).orderId, 'approve', 'capture');
  await buyer((await order(3)).orderId, 'decline');
  await order(3);
  expect(await balance(lea)).toBe(start + units(15));
  const { transactions } = (await backend.get(`${pay}?action=history`, lea)).body;
  expect(transactions.slice(0, 3).map(({ status }: { status: string }) => status)).toEqual([
    'FAILED',
    'COMPLETED',
    'COMPLETED',
  ]);
  expect((await order(10)).success).toBe(false);
});

test('what is bought in the shop is paid once and works at once', async () => {
  const camille = await enter('camille');
  const start = await balance(camille);
  const buy = async (product: object) =>
    (await backend.post('store/ApiStore?action=purchase', product, camille)).body;
  const emojis = async () =>
    (await backend.get('chat/ApiEmoji?action=list&type=purchased', camille)).body.emojis.length;
  expect(await emojis()).toBe(0);
  const pack = { type: 'emoji_pack', pack_name: 'ember' };
  const answers = await Promise.all([buy(pack), buy(pack), buy({ type: 'mask', id: 5 })]);
  expect(answers).toEqual([{ success: true }, { success: true }, { success: true }]);
  expect(await emojis()).toBe(12);
  expect(await balance(camille)).toBe(start - units(4.9));
});

test('a plan opens the wallet at once, closes it when it ends, and is never paid twice', async () => {
  const diego = await enter('diego');
  const pay = 'store/ApiPayPalAbonnement';
  const order = async (buyer_type = 'particulier', vat_number = '') =>
    (
      await backend.post(
        `${pay}?action=create_order`,
        { id_abonnement: 3, buyer_type, vat_number },
        diego,
      )
    ).body;
  const send = async () =>
    (await backend.post('wallet/ApiVayCoin?action=send', { recipient: 'lea', amount: 1 }, diego))
      .body;

  expect((await send()).error).toBe('wallet_team_required');
  const vat = ['12', 'IT12345678200', 'IT12345678300'];
  const refusals = await Promise.all(vat.map((number) => order('entreprise', number)));
  expect(refusals.map(({ message }) => message)).toEqual([
    'vat_format',
    'vat_invalid',
    'vies_unreachable',
  ]);

  const [first, second] = [await order(), await order('entreprise', 'it 12345678901')];
  await buyer(first.orderId, 'approve');
  await buyer(second.orderId, 'approve');
  const capture = async (order_id: string) =>
    (await backend.post(`${pay}?action=capture`, { order_id }, diego)).body.success;
  expect(await capture(first.orderId)).toBe(true);
  expect(await capture(second.orderId)).toBe(false);
  expect(await capture(first.orderId)).toBe(true);
  expect((await send()).success).toBe(true);

  await backend.moveClock(31 * 24 * 3600 * 1000);
  expect((await send()).error).toBe('wallet_team_required');
  const { subscription } = (await backend.get('profile/ApiProfile?action=info', diego)).body.data;
  expect(subscription).toMatchObject({ name: 'Premium', status: 'inactive', wallet_access: false });
});
