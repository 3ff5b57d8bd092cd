import { UpdateBanner } from '../profile/UpdateBanner';
import { ErrorBoundary } from '../ui/ErrorBoundary';
import { NotificationsOnboarding } from './onboarding/NotificationsOnboarding';
import { PushBootstrap } from './presence/PushBootstrap';

/** Runs beside whatever screen is shown; one piece that fails takes nothing else with it. */
export function BackgroundPieces() {
  return (
    <>
      <ErrorBoundary label="UpdateBanner">
        <UpdateBanner />
      </ErrorBoundary>
      <ErrorBoundary label="NotificationsOnboarding">
        <NotificationsOnboarding />
      </ErrorBoundary>
      <ErrorBoundary label="PushBootstrap">
        <PushBootstrap />
      </ErrorBoundary>
    </>
  );
}
