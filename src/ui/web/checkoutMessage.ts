/** What a checkout page of the back end reports. */
export type CheckoutMessage =
  | { type: 'approved'; orderId: string; captureData: unknown }
  | { type: 'cancelled' }
  | { type: 'error'; message: string }
  | { type: 'debug'; message: string };

const textOf = (value: unknown) => (typeof value === 'string' ? value : '');

/** Reads a page's message; null for texts that mean nothing, and for an approval without its order. */
export function readCheckoutMessage(text: string): CheckoutMessage | null {
  let said: Record<string, unknown> | null;
  try {
    said = JSON.parse(text);
  } catch {
    return null;
  }
  const message = textOf(said?.message);
  switch (said?.type) {
    case 'PAYMENT_APPROVED': {
      const orderId = textOf(said.orderId) || textOf(said.orderID);
      return orderId ? { type: 'approved', orderId, captureData: said.captureData ?? null } : null;
    }
    case 'PAYMENT_CANCELLED':
      return { type: 'cancelled' };
    case 'PAYMENT_ERROR':
      return { type: 'error', message };
    case 'PAYMENT_DEBUG':
      return { type: 'debug', message };
    default:
      return null;
  }
}
