let link: string | null | undefined;

/**
 * The browser can't hand `vaylo://` links to a page, so they come as the query parameter `link`.
 * The invitation page of the web site is the app itself. Either is taken out of the address bar: it
 * may hold an invitation, and a reload must not follow it again. Only the latest entry of the
 * history can be rewritten, so this has to happen before the app adds another one.
 */
export function takeLaunchLink(): string | null {
  if (link === undefined) {
    const { pathname, search } = window.location;
    link =
      pathname === '/i.php' ? `vaylo://invite${search}` : new URLSearchParams(search).get('link');
    if (link) window.history.replaceState(window.history.state, '', '/');
  }
  return link;
}
