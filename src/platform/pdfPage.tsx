import Pdf from 'react-native-pdf';
import type { PdfPageProps } from './facilities';

export function PdfPage({ address, headers, onLoaded, onFailed }: PdfPageProps) {
  return (
    <Pdf
      source={{ uri: address, headers, cache: false }}
      trustAllCerts={false}
      onLoadComplete={onLoaded}
      onError={onFailed}
      // The viewer says that it loads.
      renderActivityIndicator={() => <></>}
      style={{ flex: 1, backgroundColor: 'transparent' }}
    />
  );
}
