const PREFIX = 'vaylo:contact?token=';

/** What the own profile shows as a QR code, and the scanner reads. */
export const contactQrText = (token: string) => `${PREFIX}${token}`;

/**
 * The token in a scanned text: after "token=", as in the profile's code and in web addresses, or
 * alone. Null for any other code.
 */
export function extractToken(text: string): string | null {
  const named = /token=([0-9a-f]{64})/i.exec(text)?.[1];
  if (named) return named;
  const rest = text.toLowerCase().startsWith(PREFIX) ? text.slice(PREFIX.length) : text;
  return /^[0-9a-f]{64}$/i.exec(rest.trim())?.[0] ?? null;
}
