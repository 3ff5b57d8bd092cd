import { API_BASE } from '../platform/config';
import type { CoinInvoice } from '../server/contracts/coins.ts';
import type { PdfOnServer } from '../ui/web/RemotePdf';

/** Names of files take no slashes, and phones no other marks. */
const fileNameOf = (label: string, id: string) =>
  `${`${label} ${id}`
    .replace(/[^\p{L}\p{N} .-]+/gu, ' ')
    .replace(/\s+/g, ' ')
    .trim()}.pdf`;

/**
 * An invoice's PDF: at its own address, or with the wallet's script; null when it has none. The
 * session's token is no part of the address.
 */
export function invoicePdf(
  { id, label, pdfUrl }: Pick<CoinInvoice, 'id' | 'label' | 'pdfUrl'>,
  unnamed: string,
): PdfOnServer | null {
  if (!pdfUrl) return null;
  const title = label || unnamed;
  const script = `${API_BASE}/wallet/ApiVayCoin.php?action=invoice_pdf`;
  return {
    title,
    address: /^https?:\/\//.test(pdfUrl)
      ? pdfUrl
      : `${script}&invoice_id=${encodeURIComponent(id)}`,
    fileName: fileNameOf(title, id),
  };
}
