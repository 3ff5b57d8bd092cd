import { keyValueStore } from '../../platform/keyValueStore';
import { launchLink, onLink } from '../../platform/links';
import { PENDING_INVITE_KEY } from '../../platform/session';
import { navigationRef, openRoute } from '../../ui/navigation/navigate';
import { suppressFooter } from './footerSuppression';
import { readLink } from './readLink';

/** A link that starts the app is here long before the signed-in part has loaded its screens. */
function whenNavigator(isReady: () => boolean, open: () => void) {
  if (isReady()) return open();
  const stop = navigationRef.addListener('state', () => {
    if (!isReady()) return;
    stop();
    open();
  });
}

const isThere = () => navigationRef.isReady();

const isSignedIn = () =>
  isThere() && navigationRef.getRootState()?.routeNames.includes('MainTabs') === true;

function followLink(link: string) {
  const target = readLink(link, Date.now());
  if (!target) return;
  const { route, inviteToken, hidesFooter } = target;
  // Signed out, the navigator has no such route; the contacts screen then finds the invitation here.
  if (inviteToken) keyValueStore.set(PENDING_INVITE_KEY, inviteToken).catch(() => {});
  if (hidesFooter) suppressFooter();
  whenNavigator(isThere, () => openRoute(...route));
}

/** Offers an invitation that was opened signed out, once its person is in. */
export async function openPendingInvitation() {
  const inviteToken = await keyValueStore.get(PENDING_INVITE_KEY).catch(() => null);
  if (!inviteToken) return;
  whenNavigator(isSignedIn, () =>
    openRoute('Talk', { screen: 'AllContacts', params: { inviteToken } }),
  );
}

/** Follows the link that opened the app and every later one; answers how to stop. */
export function initDeepLinks(): () => void {
  launchLink().then(
    (link) => link && followLink(link),
    () => {},
  );
  return onLink(followLink);
}
