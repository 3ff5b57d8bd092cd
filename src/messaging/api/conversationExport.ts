import { MEDIA_BASE } from '../../platform/config';
import type { KeptFile } from '../../platform/facilities';
import { deletePdf, keepPdf, listPdfs, pdfAddress } from '../../platform/keptFiles';
import { KeepPdfError } from '../../platform/keptFilesRequest';
import { authHeaders } from '../../platform/session';
import type { ConversationKind } from '../../server/contracts/retention.ts';

export type ExportedPdfFile = KeptFile;

/** Under the device's Download folder. */
const EXPORT_FOLDER = 'VAYLO/Conversations';

/** A conversation's name as part of a file name. */
const slug = (name: string) =>
  name
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[^A-Za-z0-9]+/g, '_')
    .replace(/^_+|_+$/g, '')
    .slice(0, 40) || 'conversation';

/** `code` tells the cases apart; the message may be the server's own text. */
export class ExportError extends Error {
  readonly code: string;

  constructor(code: string, message = code) {
    super(message);
    this.name = 'ExportError';
    this.code = code;
  }
}

function exportError({ reason, status, message }: KeepPdfError): ExportError {
  if (reason === 'refused')
    return new ExportError(message.slice(0, 120) || `export_http_${status}`);
  if (reason === 'notPdf') return new ExportError('export_not_pdf', message || undefined);
  return new ExportError('export_save_failed');
}

/** Has the back end write and sign a conversation as a PDF; answers where it was kept. */
export async function exportConversationPdf(
  type: ConversationKind,
  target_id: number,
  name: string,
): Promise<string> {
  const query = new URLSearchParams({ type, target_id: String(target_id), format: 'pdf' });
  try {
    return await keepPdf(
      `${MEDIA_BASE}/script_php/download_chat_pdf.php?${query}`,
      await authHeaders(),
      EXPORT_FOLDER,
      `Vaylo_${slug(name)}_${Date.now()}.pdf`,
    );
  } catch (error) {
    throw error instanceof KeepPdfError ? exportError(error) : error;
  }
}

/** The newest first. */
export const listExportedPdf = (): Promise<ExportedPdfFile[]> => listPdfs(EXPORT_FOLDER);

/** A kept PDF's file name. */
export const nameIn = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/** Takes the path that the list or the export gave. */
export const deleteExportedPdf = (path: string): Promise<void> =>
  deletePdf(EXPORT_FOLDER, nameIn(path));

/** Where a PDF view finds the file. */
export const exportedPdfAddress = (path: string): Promise<string> =>
  pdfAddress(EXPORT_FOLDER, nameIn(path));
