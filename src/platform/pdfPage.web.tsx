import { useEffect, useEffectEvent, useState } from 'react';
import type { PdfPageProps } from './facilities';
import { checkPdf, requestPdf, START_LENGTH } from './keptFilesRequest';

async function fetchPdf(address: string, headers: Record<string, string>): Promise<string> {
  // Phone browsers have no viewer of their own: their frames would stay empty.
  if (!navigator.pdfViewerEnabled) throw new Error('No PDF viewer');
  const bytes = await (await requestPdf(address, headers)).arrayBuffer();
  checkPdf(new TextDecoder().decode(bytes.slice(0, START_LENGTH)));
  return URL.createObjectURL(new Blob([bytes], { type: 'application/pdf' }));
}

export function PdfPage({ address, headers, onLoaded, onFailed }: PdfPageProps) {
  const [page, setPage] = useState<string>();
  const show = useEffectEvent((shown: string) => {
    setPage(shown);
    onLoaded();
  });
  const fail = useEffectEvent(onFailed);
  const token = headers.Authorization;
  useEffect(() => {
    let isCurrent = true;
    let made: string | undefined;
    fetchPdf(address, token ? { Authorization: token } : {}).then(
      (fetched) => {
        made = fetched;
        if (isCurrent) show(fetched);
        else URL.revokeObjectURL(fetched);
      },
      () => isCurrent && fail(),
    );
    return () => {
      isCurrent = false;
      if (made) URL.revokeObjectURL(made);
    };
  }, [address, token]);
  if (!page) return null;
  return (
    <iframe
      src={page}
      title="PDF"
      style={{ flex: 1, width: '100%', border: 0, backgroundColor: '#fff' }}
    />
  );
}
