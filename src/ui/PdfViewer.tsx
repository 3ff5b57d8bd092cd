import type { ReactNode } from 'react';
import { Sheet } from './layers/Sheet';
import { useLastValue } from './useLastValue';

type Props = {
  /** A page from `openPdf`; nothing closes the viewer. */
  pdf: { name: string; page: ReactNode } | null;
  onClose: () => void;
};

/** A PDF on the whole screen, where the device shows it inside the app. */
export function PdfViewer({ pdf, onClose }: Props) {
  const shown = useLastValue(pdf);
  return (
    <Sheet visible={!!pdf} onClose={onClose} isFull icon="document-text" title={shown?.name}>
      {shown?.page}
    </Sheet>
  );
}
