import { WebView } from 'react-native-webview';
import type { WebPageProps } from './facilities';

export function WebPage({
  source,
  onMessage,
  mayOpen = () => true,
  onLoaded,
  onFailed,
  hasStorage = false,
  takesForeignCookies = false,
}: WebPageProps) {
  return (
    <WebView
      source={
        'html' in source
          ? { html: source.html, baseUrl: source.base }
          : { uri: source.address, headers: source.headers }
      }
      // Addresses outside of this list would go to other apps without a question.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => mayOpen(url)}
      // Pages that the script opens by itself aren't asked for above.
      onNavigationStateChange={({ url }) => url && mayOpen(url)}
      onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
      onLoad={onLoaded}
      onError={onFailed}
      onHttpError={onFailed}
      onRenderProcessGone={onFailed}
      // A window that the page opens loads in its place: there is nothing to close it with.
      setSupportMultipleWindows={false}
      javaScriptCanOpenWindowsAutomatically
      domStorageEnabled={hasStorage}
      thirdPartyCookiesEnabled={takesForeignCookies}
      mixedContentMode="never"
      allowFileAccess={false}
      nestedScrollEnabled
      style={{ flex: 1, backgroundColor: 'transparent' }}
    />
  );
}
