import { WebView } from 'react-native-webview';
import { MEDIA_BASE } from './config';

/** YouTube plays only for pages that say where they are, by an address of the secure web. */
const HERE = MEDIA_BASE.replace(/^http:/, 'https:');

const page = (id: string) => `<!doctype html><meta name="viewport" content="width=device-width">
<style>html,body,iframe{margin:0;width:100%;height:100%;border:0;background:#000}</style>
<iframe src="https://www.youtube-nocookie.com/embed/${id}?autoplay=1&playsinline=1&rel=0"
 referrerpolicy="strict-origin-when-cross-origin" allow="autoplay; encrypted-media; fullscreen"></iframe>`;

/** YouTube's own player for a checked video id; it starts at once. */
export function YouTubeFrame({ id }: { id: string; title: string }) {
  return (
    <WebView
      source={{ html: page(id), baseUrl: HERE }}
      allowsInlineMediaPlayback
      allowsFullscreenVideo
      mediaPlaybackRequiresUserAction={false}
      style={{ flex: 1, backgroundColor: '#000' }}
    />
  );
}
