import { useEffect, useEffectEvent, useState } from 'react';
import { useI18n } from '../i18n';
import { failureText } from '../ui/loading/failureText';
import { useLatest } from '../ui/loading/useLatest';
import type { CheckoutMessage } from '../ui/web/checkoutMessage';
import { getWalletErrorKind, WalletError } from './walletFailure';

/** The page on which an order is paid. */
export type OpenedCheckout = {
  /** Without the session's token. */
  address: string;
  /** No real money moves. */
  isTest: boolean;
};

export type CheckoutState<Result> =
  /** Waits for the buyer's first step. */
  | { at: 'gate' }
  | { at: 'loading' }
  | ({ at: 'ready' } & OpenedCheckout)
  | { at: 'processing' }
  | { at: 'success'; result: Result }
  /** `retry` goes on where an answer got lost. */
  | { at: 'error'; text: string; retry?: () => void }
  | { at: 'cancelled' };

type Approval = Extract<CheckoutMessage, { type: 'approved' }>;

type Steps<Result> = {
  /** Creates the order. */
  open: () => Promise<OpenedCheckout>;
  /** Closes the order that the buyer has approved. Repeated, it changes nothing more. */
  capture: (approval: Approval) => Promise<Result>;
  /** Asks something before the first order. */
  hasGate?: boolean;
  /** Whether another answer there mends why the order was refused. */
  mendsAtGate?: (failure: unknown) => boolean;
};

/** The payment service hasn't said yet whether the money came. */
const UNDECIDED = ['payment_silent', 'payment_waiting'];

/**
 * One payment, from its order to its end: loading → ready (the page) → processing → success, with
 * error and cancelled as the other ends. What the page reports moves it on; an approval is captured
 * once, since the page goes away with it.
 */
export function useCheckout<Result>({
  open,
  capture,
  hasGate = false,
  mendsAtGate,
}: Steps<Result>) {
  const { t } = useI18n();
  const latest = useLatest();
  const [state, setState] = useState<CheckoutState<Result>>({ at: hasGate ? 'gate' : 'loading' });

  const fail = (failure: unknown, ownText: string, retry?: () => void) => {
    console.error('Payment error:', failure);
    setState({ at: 'error', text: failureText(failure, ownText), ...(retry && { retry }) });
  };

  const start = async () => {
    const isCurrent = latest.begin();
    setState({ at: 'loading' });
    try {
      const opened = await open();
      if (isCurrent()) setState({ at: 'ready', ...opened });
    } catch (failure) {
      if (!isCurrent()) return;
      if (mendsAtGate?.(failure)) return setState({ at: 'gate' });
      fail(failure, t('screens.paypalPayment.createFailed'));
    }
  };

  const finish = async (approval: Approval) => {
    const isCurrent = latest.begin();
    setState({ at: 'processing' });
    try {
      const result = await capture(approval);
      if (isCurrent()) setState({ at: 'success', result });
    } catch (failure) {
      if (!isCurrent()) return;
      const retry = () => void finish(approval);
      if (getWalletErrorKind(failure) === 'network')
        return setState({ at: 'error', text: t('screens.paypalPayment.noAnswer'), retry });
      const isOpen = failure instanceof WalletError && UNDECIDED.includes(failure.code ?? '');
      fail(failure, t('screens.paypalPayment.errorGeneric'), isOpen ? retry : undefined);
    }
  };

  const onMessage = (message: CheckoutMessage) => {
    if (message.type === 'approved') void finish(message);
    else if (message.type === 'cancelled') setState({ at: 'cancelled' });
    else if (message.type === 'error')
      setState({ at: 'error', text: message.message || t('screens.paypalPayment.errorGeneric') });
    else console.log('PayPal debug:', message.message);
  };

  const startAtOnce = useEffectEvent(() => {
    if (!hasGate) void start();
  });
  useEffect(startAtOnce, []);

  return { state, start, onMessage };
}
