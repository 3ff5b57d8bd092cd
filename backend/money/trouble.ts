import { inLanguage } from '../auth/texts.ts';
import { type Call, Refusal } from '../core/script.ts';
import type { Session } from '../core/sessions.ts';
import { languageOf } from '../profile/people.ts';
import { PAYMENT_TROUBLE } from './texts.ts';

/** Why an order couldn't be opened or closed. */
export class PaymentTrouble extends Error {
  readonly reason: keyof typeof PAYMENT_TROUBLE;

  constructor(reason: PaymentTrouble['reason']) {
    super(reason);
    this.reason = reason;
  }
}

/** The app shows these refusals as they are, so they come in the buyer's language. */
export async function inPlainWords<Result>(
  call: Call<unknown, Session>,
  work: () => Promise<Result>,
) {
  try {
    return await work();
  } catch (error) {
    if (!(error instanceof PaymentTrouble)) throw error;
    const message = inLanguage(PAYMENT_TROUBLE[error.reason], languageOf(call));
    throw new Refusal({ error: `payment_${error.reason}`, message });
  }
}
