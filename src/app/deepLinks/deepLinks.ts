import { keyValueStore } from '../../platform/keyValueStore';
import { launchLink, onLink } from '../../platform/links';
import { PENDING_INVITE_KEY } from '../../platform/session';
import { navigationRef, openRoute } from '../../ui/navigation/navigate';
import { suppressFooter } from './footerSuppression';
import { readLink } from './readLink';

/** A link that starts the app is here long before the signed-in part has loaded its screens. */
function whenNavigatorIsReady(open: () => void) {
  if (navigationRef.isReady()) return open();
  const stop = navigationRef.addListener('state', () => {
    if (!navigationRef.isReady()) return;
    stop();
    open();
  });
}

function followLink(link: string) {
  const target = readLink(link, Date.now());
  if (!target) return;
  const { route, inviteToken, hidesFooter } = target;
  // Signed out, the navigator has no such route; the contacts screen then finds the invitation here.
  if (inviteToken) keyValueStore.set(PENDING_INVITE_KEY, inviteToken).catch(() => {});
  if (hidesFooter) suppressFooter();
  whenNavigatorIsReady(() => openRoute(...route));
}

/** Follows the link that opened the app and every later one; answers how to stop. */
export function initDeepLinks(): () => void {
  launchLink().then(
    (link) => link && followLink(link),
    () => {},
  );
  return onLink(followLink);
}
