/**
 * The browser can't hand `vaylo://` links to a page, so they come as the query parameter `link`.
 * The invitation page of the web site is the app itself. Either is taken out of the address bar at
 * once: it may hold an invitation, and a reload must not follow it again.
 */
const takeLaunchLink = () => {
  const { pathname, search } = window.location;
  const link =
    pathname === '/i.php' ? `vaylo://invite${search}` : new URLSearchParams(search).get('link');
  if (link) window.history.replaceState(window.history.state, '', '/');
  return link;
};

const launched = takeLaunchLink();

export const launchLink = async (): Promise<string | null> => launched;

/** A page gets no links while it runs. */
export const onLink = (_callback: (link: string) => void) => () => {};

export async function openAddress(address: string): Promise<boolean> {
  if (!/^(https?:\/\/|mailto:)/i.test(address)) return false;
  window.open(address, '_blank', 'noopener,noreferrer');
  return true;
}

/** Site settings can't be opened by a page. */
export const openAppSettings = async () => {};
