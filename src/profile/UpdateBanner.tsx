import { lazy, Suspense, useEffect, useState } from 'react';
import { isAndroid } from '../platform/device';
import { checkForUpdate, dismissUpdate, type UpdateCheckResult } from './update/UpdateService';

const UpdateFlowModal = lazy(async () => ({
  default: (await import('./update/UpdateFlowModal')).UpdateFlowModal,
}));

type Offer = Exclude<UpdateCheckResult, { state: 'none' }>;

/** Asks once per start whether there is a newer build, and offers or demands it. */
export function UpdateBanner() {
  const [offer, setOffer] = useState<Offer | null>(null);
  useEffect(() => {
    if (!isAndroid) return;
    let isCurrent = true;
    checkForUpdate().then(
      (result) => {
        if (!isCurrent || result.state === 'none') return;
        if (result.state === 'forced' || !result.dismissed) setOffer(result);
      },
      () => {},
    );
    return () => {
      isCurrent = false;
    };
  }, []);
  if (!offer) return null;
  return (
    <Suspense>
      <UpdateFlowModal
        manifest={offer.manifest}
        forced={offer.state === 'forced'}
        onLater={() => void dismissUpdate(offer.manifest.latestCode)}
        onClose={() => setOffer(null)}
      />
    </Suspense>
  );
}
