/** Why a PDF could not be kept. */
export class KeepPdfError extends Error {
  readonly reason: 'refused' | 'notPdf' | 'notSaved';
  /** The HTTP status of the answer. */
  readonly status: number;

  /** `text` came in place of the PDF: often the server's own reason, as it wrote it. */
  constructor(reason: KeepPdfError['reason'], status = 200, text = '') {
    super(text);
    this.name = 'KeepPdfError';
    this.reason = reason;
    this.status = status;
  }
}

/** How much of a file is read to see whether it is a PDF, and kept as the reason if not. */
export const START_LENGTH = 120;

/** Asks for a PDF, with a form where there are fields. Its body has not been read yet. */
export async function requestPdf(
  address: string,
  headers: Record<string, string>,
  form?: Record<string, string>,
): Promise<Response> {
  const response = form
    ? await fetch(address, {
        method: 'POST',
        headers: { ...headers, 'Content-Type': 'application/x-www-form-urlencoded' },
        body: new URLSearchParams(form).toString(),
      })
    : await fetch(address, { headers });
  if (response.status === 200) return response;
  const text = await response.text().catch(() => '');
  throw new KeepPdfError('refused', response.status, text);
}

/** Some servers answer an error page with a status of success. */
export function checkPdf(start: string) {
  if (!start.startsWith('%PDF')) throw new KeepPdfError('notPdf', 200, start);
}
