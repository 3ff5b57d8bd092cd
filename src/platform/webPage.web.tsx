import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { PageSource, WebPageProps } from './facilities';

/**
 * Without "allow-same-origin", which must never be added: the page would read the app's storage,
 * with the session in it.
 */
const SANDBOX = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox';

/** Pressed links wait for an answer; a page has no other way to ask before it goes. */
const GO = 'vaylo-go:';

/** Lets a page talk as it does on the phone. */
const BRIDGE = `<script>{
const tell = (text) => parent.postMessage(text, '*');
window.ReactNativeWebView = { postMessage: (text) => tell(String(text)) };
addEventListener('click', (event) => {
  const link = event.target.closest?.('a[href]');
  if (!link || event.defaultPrevented || !/^https?:/.test(link.href) || link.getAttribute('href').startsWith('#')) return;
  event.preventDefault();
  tell('${GO}' + link.href);
});
addEventListener('message', ({ source, data }) => {
  if (source === parent && String(data).startsWith('${GO}')) location.href = data.slice(${GO.length});
});
}</script>`;

const asAttribute = (text: string) => text.replaceAll('&', '&amp;').replaceAll('"', '&quot;');

/** In front of everything else, which leaves the page in its standards mode. */
const withBridge = (html: string, base: string) =>
  `<!doctype html><base href="${asAttribute(base)}">${BRIDGE}${html}`;

/** A frame can't send headers, so the page is fetched with them and shown from its text. */
async function read(source: PageSource, signal: AbortSignal): Promise<string> {
  if ('html' in source) return withBridge(source.html, source.base);
  const answer = await fetch(source.address, { headers: source.headers, signal });
  if (!answer.ok) throw new Error(`The page answered ${answer.status}`);
  return withBridge(await answer.text(), answer.url);
}

export function WebPage({ source, title, onMessage, mayOpen, onLoaded, onFailed }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [page, setPage] = useState<string>();
  const isPlain = 'address' in source && !source.headers;
  const failed = useEffectEvent(() => onFailed?.());

  // The caller may write the same source anew at every drawing.
  const key = JSON.stringify(source);
  useEffect(() => {
    if (isPlain) return;
    const request = new AbortController();
    read(JSON.parse(key), request.signal).then(setPage, () => request.signal.aborted || failed());
    return () => request.abort();
  }, [key, isPlain]);

  const hear = useEffectEvent(({ source: sender, data }: MessageEvent) => {
    const own = frame.current?.contentWindow;
    if (!own || sender !== own || typeof data !== 'string') return;
    if (!data.startsWith(GO)) return onMessage?.(data);
    if (mayOpen?.(data.slice(GO.length)) ?? true) own.postMessage(data, '*');
  });
  useEffect(() => {
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, []);

  if (!isPlain && page === undefined) return null;
  return (
    <iframe
      ref={frame}
      title={title}
      sandbox={SANDBOX}
      {...(isPlain ? { src: source.address } : { srcDoc: page })}
      onLoad={onLoaded}
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  );
}
