import { atob, btoa } from './base64';
import { installUrlTypes } from './Url';

const USER_AGENT =
  'Mozilla/5.0 (Linux; Android 14; Vaylo) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/120.0.0.0 Mobile Safari/537.36 VayloApp';

class DOMException extends Error {
  constructor(message = '', name = 'DOMException') {
    super(message);
    this.name = name;
  }
}

function nameUserAgent() {
  const { navigator } = globalThis;
  if (!navigator || navigator.userAgent) return;
  try {
    Object.defineProperty(navigator, 'userAgent', {
      value: USER_AGENT,
      configurable: true,
      writable: true,
    });
  } catch {
    // Nothing of the app reads it; libraries fall back to their own guess.
  }
}

/**
 * Completes the phone's runtime with the web's facilities that libraries expect, before any of them
 * loads. What the runtime has stays as it is. The text codecs need no stand-in: the engine of this
 * React Native always brings both.
 */
export function installShims() {
  const runtime = globalThis as unknown as Record<string, unknown>;
  runtime.DOMException ??= DOMException;
  runtime.atob ??= atob;
  runtime.btoa ??= btoa;
  nameUserAgent();
  installUrlTypes();
}
