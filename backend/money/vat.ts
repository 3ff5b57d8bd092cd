import type { FastifyInstance } from 'fastify';
import type { Services } from '../core/services.ts';

/** The European Union's register of VAT numbers; without a setting a stand-in of this server. */
const { VIES_API = '' } = process.env;

const STAND_IN = '/test-vies';
const PATIENCE = 10_000;

/** Country and number, as the register takes them. */
const PARTS = /^([A-Z]{2})([0-9A-Z+*]{2,12})$/;

export type VatAnswer = 'valid' | 'vat_format' | 'vat_invalid' | 'vies_unreachable';

export async function checkVat({ ownAddress }: Services, vatNumber: string): Promise<VatAnswer> {
  const [, countryCode, number] = PARTS.exec(vatNumber.toUpperCase().replace(/[\s.-]/g, '')) ?? [];
  if (!countryCode) return 'vat_format';
  try {
    const answer = await fetch(`${VIES_API || ownAddress() + STAND_IN}/check-vat-number`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ countryCode, vatNumber: number }),
      signal: AbortSignal.timeout(PATIENCE),
    });
    const { valid } = (await answer.json()) as { valid?: unknown };
    if (typeof valid !== 'boolean') return 'vies_unreachable';
    return valid ? 'valid' : 'vat_invalid';
  } catch {
    return 'vies_unreachable';
  }
}

/** Knows every number but those that end like the register's own test numbers. */
export function addTestRegister(server: FastifyInstance) {
  server.post<{ Body: { vatNumber?: string } }>(`${STAND_IN}/check-vat-number`, ({ body }) => {
    const number = body.vatNumber ?? '';
    if (number.endsWith('300')) return { errorWrappers: [{ error: 'SERVICE_UNAVAILABLE' }] };
    return { valid: !number.endsWith('200') };
  });
}
