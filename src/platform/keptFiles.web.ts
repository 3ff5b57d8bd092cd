import { KEPT_FILES } from './browserStorage';
import type { KeptFile } from './facilities';
import { checkPdf, requestPdf, START_LENGTH } from './keptFilesRequest';

/** The browser downloads everything into a folder of the person's choice. */
export const hasNamedFolders = false;

/**
 * A browser doesn't let a page see the person's downloads again. So each PDF is downloaded and
 * kept a second time in the site's private file system, for the app's own list, until the person
 * signs out.
 */
async function openFolder(folder: string): Promise<FileSystemDirectoryHandle> {
  const create = { create: true };
  const root = await navigator.storage.getDirectory();
  const kept = await root.getDirectoryHandle(KEPT_FILES, create);
  return kept.getDirectoryHandle(folder.replaceAll('/', '-') || 'Download', create);
}

async function remember(folder: string, fileName: string, pdf: Blob) {
  const handle = await (await openFolder(folder)).getFileHandle(fileName, { create: true });
  const writer = await handle.createWritable();
  await writer.write(pdf);
  await writer.close();
}

/** Hands a file to the browser's own downloads. */
export function download(pdf: Blob, fileName: string) {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(pdf);
  link.download = fileName;
  link.click();
  // The browser reads the address a moment after the click.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}

export async function keepPdf(
  address: string,
  headers: Record<string, string>,
  folder: string,
  fileName: string,
  form?: Record<string, string>,
): Promise<string> {
  const pdf = await (await requestPdf(address, headers, form)).blob();
  checkPdf(await pdf.slice(0, START_LENGTH).text());
  await remember(folder, fileName, pdf).catch((error: unknown) =>
    console.warn('[KeptFiles] not listed:', error),
  );
  download(pdf, fileName);
  return fileName;
}

export async function listPdfs(folder: string): Promise<KeptFile[]> {
  const found: KeptFile[] = [];
  try {
    for await (const handle of (await openFolder(folder)).values()) {
      const { name, size, lastModified } = await (handle as FileSystemFileHandle).getFile();
      found.push({ path: name, name, size, mtime: lastModified });
    }
  } catch {
    // Private windows have no file system.
  }
  return found.sort((one, other) => other.mtime - one.mtime);
}

export async function deletePdf(folder: string, name: string): Promise<void> {
  await (await openFolder(folder)).removeEntry(name);
}

export async function pdfAddress(folder: string, name: string): Promise<string> {
  const handle = await (await openFolder(folder)).getFileHandle(name);
  const bytes = await (await handle.getFile()).arrayBuffer();
  return URL.createObjectURL(new Blob([bytes], { type: 'application/pdf' }));
}
