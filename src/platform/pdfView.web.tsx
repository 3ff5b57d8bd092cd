import { useEffect } from 'react';
import type { OpenedPdf } from './facilities';

/** Phone browsers have no viewer of their own: their frames would stay empty. */
export async function openPdf(address: string): Promise<OpenedPdf> {
  if (navigator.pdfViewerEnabled) return { page: <Page address={address} /> };
  URL.revokeObjectURL(address);
  return 'nowhere';
}

function Page({ address }: { address: string }) {
  useEffect(() => () => URL.revokeObjectURL(address), [address]);
  return (
    <iframe
      src={address}
      title="PDF"
      style={{ flex: 1, width: '100%', border: 0, borderRadius: 12, backgroundColor: '#fff' }}
    />
  );
}
