/**
 * Stands in for the payment service while none is set: the same interface as far as the back end and
 * its checkout pages use it, with a buyer who pays, cancels, is declined or never gets an answer.
 */
import { randomBytes } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import type { Language } from '../../auth/rules.ts';
import { inLanguage } from '../../auth/texts.ts';
import type { Services } from '../../core/services.ts';
import { newToken } from '../../core/sessions.ts';
import { TEST_BUTTONS } from '../texts.ts';
import { buttons } from './buttons.ts';
import { TEST_SERVICE, testKeys } from './paypal.ts';

type Payment = {
  id: string;
  value: string;
  state: 'CREATED' | 'APPROVED' | 'COMPLETED' | 'DECLINED';
};

const shown = ({ id, value, state }: Payment) => ({
  id,
  status: state === 'DECLINED' ? 'APPROVED' : state,
  purchase_units: [
    {
      amount: { currency_code: 'EUR', value },
      ...((state === 'COMPLETED' || state === 'DECLINED') && {
        payments: { captures: [{ status: state }] },
      }),
    },
  ],
});

const STEPS = {
  approve: { from: 'CREATED', to: 'APPROVED' },
  capture: { from: 'APPROVED', to: 'COMPLETED' },
  decline: { from: 'CREATED', to: 'DECLINED' },
} as const;

const PATH = `${TEST_SERVICE}/v2/checkout/orders`;

export function addTestService(server: FastifyInstance, { store }: Services) {
  const tokens = new Set<string>();
  const isKnown = (header = '') => tokens.has(header.replace('Bearer ', ''));
  const find = (id: string) =>
    store.get<Payment>('SELECT * FROM test_payments WHERE id = :id', { id });
  const change = (id: string, step: { from: Payment['state']; to: Payment['state'] }) =>
    store.run('UPDATE test_payments SET state = :to WHERE id = :id AND state = :from', {
      id,
      ...step,
    });

  server.post(`${TEST_SERVICE}/v1/oauth2/token`, ({ headers }, reply) => {
    const keys = Buffer.from(headers.authorization?.replace('Basic ', '') ?? '', 'base64');
    if (keys.toString() !== testKeys()) return reply.code(401).send({ error: 'invalid_client' });
    const access_token = newToken();
    tokens.add(access_token);
    setTimeout(() => tokens.delete(access_token), 60_000).unref();
    return { access_token };
  });

  type Wanted = { purchase_units: [{ amount: { value: string } }] };
  server.post<{ Body: Wanted }>(PATH, ({ headers, body }, reply) => {
    if (!isKnown(headers.authorization)) return reply.code(401).send({});
    const payment = {
      id: randomBytes(9).toString('hex').toUpperCase().slice(0, 17),
      value: body.purchase_units[0].amount.value,
      state: 'CREATED' as const,
    };
    store.run('INSERT INTO test_payments (id, value, state) VALUES (:id, :value, :state)', payment);
    return shown(payment);
  });

  server.get<{ Params: { id: string } }>(`${PATH}/:id`, ({ headers, params }, reply) => {
    const payment = isKnown(headers.authorization) && find(params.id);
    return payment ? shown(payment) : reply.code(404).send({});
  });

  server.post<{ Params: { id: string } }>(`${PATH}/:id/capture`, ({ headers, params }, reply) => {
    if (!isKnown(headers.authorization)) return reply.code(401).send({});
    change(params.id, STEPS.capture);
    const payment = find(params.id);
    return payment ? shown(payment) : reply.code(404).send({});
  });

  // What the buyer does on the service's own pages. Knowing the order is enough: no money moves.
  server.post<{ Params: { id: string; step: keyof typeof STEPS } }>(
    `${TEST_SERVICE}/buyer/:id/:step`,
    ({ params: { id, step } }, reply) => {
      if (!Object.hasOwn(STEPS, step)) return reply.code(404).send({});
      change(id, STEPS[step]);
      const payment = find(id);
      return payment ? shown(payment) : reply.code(404).send({});
    },
  );

  server.get<{ Querystring: { locale?: string } }>(
    `${TEST_SERVICE}/sdk/js`,
    ({ protocol, host, query }, reply) => {
      const language = (String(query.locale).slice(0, 2) || 'en') as Language;
      const texts = Object.fromEntries(
        Object.entries(TEST_BUTTONS).map(([name, text]) => [name, inLanguage(text, language)]),
      );
      const service = `${protocol}://${host}${TEST_SERVICE}`;
      return reply
        .type('text/javascript')
        .send(`(${buttons})(${JSON.stringify(service)}, ${JSON.stringify(texts)});`);
    },
  );
}
