import { useRef } from 'react';
import { type CheckoutMessage, readCheckoutMessage } from './checkoutMessage';
import { useHeadersFor } from './useHeadersFor';
import { WebPageView } from './WebPageView';

type Props = {
  /** Without the token: it travels in a header, and only to the own back end. */
  address: string;
  /** What is paid here, for screen readers. */
  title: string;
  /** Take the page away on an approval, so that one opening pays once. */
  onMessage: (message: CheckoutMessage) => void;
  /** Where a page leads whose buyer turned back: "/payment/cancel". It counts as a cancellation. */
  cancelPath?: string;
  takesForeignCookies?: boolean;
};

/** A payment on a page of the back end, inside the app. */
export function CheckoutPage({
  address,
  title,
  onMessage,
  cancelPath,
  takesForeignCookies,
}: Props) {
  const headers = useHeadersFor(address);
  const isEnded = useRef(false);

  const tell = (message: CheckoutMessage | null) => {
    if (!message || isEnded.current) return;
    // The page may repeat itself before the screen has taken it away.
    isEnded.current = message.type !== 'debug';
    onMessage(message);
  };
  const mayOpen = (next: string) => {
    const isCancelled = !!cancelPath && next.toLowerCase().includes(cancelPath);
    if (isCancelled) tell({ type: 'cancelled' });
    return !isCancelled;
  };

  if (!headers) return null;
  return (
    <WebPageView
      source={{ address, headers }}
      title={title}
      onMessage={(text) => tell(readCheckoutMessage(text))}
      mayOpen={mayOpen}
      hasStorage
      takesForeignCookies={takesForeignCookies}
    />
  );
}
