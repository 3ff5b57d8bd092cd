import { API_BASE } from '../platform/config';

/** A checkout page of the back end; the session's token is no part of its address. */
export function checkoutAddress(script: string, fields: Record<string, string>) {
  const query = Object.entries({ action: 'checkout_page', ...fields });
  return `${API_BASE}${script}?${query
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&')}`;
}
