import { Directory, File, Paths } from 'expo-file-system';
import { androidApiLevel } from './device';
import type { KeptFile } from './facilities';
import { checkPdf, KeepPdfError, requestPdf, START_LENGTH } from './keptFilesRequest';
import { requestPermissions } from './permissions';

/** Public: the person finds the files here with any other app, also after removing this one. */
const DOWNLOAD = 'file:///storage/emulated/0/Download';

/** From Android 11 on every app may write there; below it the person has to allow it. */
const FREE_SINCE = 30;

/** The person finds each folder by its name. */
export const hasNamedFolders = true;

const pathOf = ({ uri }: File) => decodeURIComponent(uri.replace('file://', ''));

/** `name` may have come from a list: it must not lead out of the folder. */
const fileIn = (folder: string, name: string) => new File(DOWNLOAD, folder, Paths.basename(name));

/** Creates what is missing. Only a folder that exists can be asked whether the app may write. */
function openFolder(folder: string): Directory {
  let directory = new Directory(DOWNLOAD);
  for (const name of folder.split('/').filter(Boolean)) directory = directory.createDirectory(name);
  return directory;
}

/** Writes the answer piece by piece, so that a large PDF never stands in memory. */
async function write(response: Response, file: File) {
  file.create({ overwrite: true });
  const handle = file.open();
  try {
    const reader = response.body?.getReader();
    for (let part = await reader?.read(); part?.value; part = await reader?.read())
      await handle.writeBytes(part.value);
    handle.offset = 0;
    checkPdf(new TextDecoder().decode(handle.readBytesSync(START_LENGTH)));
  } finally {
    handle.close();
  }
}

async function checkMayWrite() {
  if (androidApiLevel >= FREE_SINCE) return;
  const granted = await requestPermissions(['files']).catch(() => []);
  if (granted.length === 0) throw new KeepPdfError('notSaved');
}

async function moveTo(folder: string, file: File) {
  try {
    await file.move(openFolder(folder), { overwrite: true });
  } catch (error) {
    console.warn('[KeptFiles] not moved:', error);
    throw new KeepPdfError('notSaved');
  }
}

function detailsOf(file: File) {
  try {
    const { size = 0, modificationTime: mtime = 0 } = file.info();
    return { size, mtime };
  } catch {
    return { size: 0, mtime: 0 };
  }
}

/**
 * Keeps a PDF in a folder under Download ("" for Download itself) and answers its path. A file of
 * the same name is replaced. The system lists what is written there in its file and download apps
 * by itself.
 *
 * Rejects with `KeepPdfError`, or with the failure of the request when no answer came.
 */
export async function keepPdf(
  address: string,
  headers: Record<string, string>,
  folder: string,
  fileName: string,
  form?: Record<string, string>,
): Promise<string> {
  await checkMayWrite();
  const response = await requestPdf(address, headers, form);
  // Its name is the final one already: moving it into a folder keeps the name.
  const file = new File(Paths.cache, fileName);
  try {
    await write(response, file);
    await moveTo(folder, file);
    return pathOf(file);
  } catch (error) {
    if (file.exists) file.delete();
    throw error;
  }
}

/** Keeps a PDF that was made on the device, in the place of one of the same name. */
export async function keepMadePdf(uri: string, fileName: string): Promise<string> {
  await checkMayWrite();
  const file = new File(uri);
  // Left over where an earlier one couldn't be moved.
  const leftOver = new File(file.parentDirectory, fileName);
  if (leftOver.exists) leftOver.delete();
  file.rename(fileName);
  await moveTo('', file);
  return pathOf(file);
}

/** The PDFs of a folder, whoever wrote them, the newest first. */
export async function listPdfs(folder: string): Promise<KeptFile[]> {
  try {
    return openFolder(folder)
      .list()
      .filter((entry): entry is File => entry instanceof File && /\.pdf$/i.test(entry.name))
      .map((file) => ({ path: pathOf(file), name: file.name, ...detailsOf(file) }))
      .sort((one, other) => other.mtime - one.mtime);
  } catch {
    return [];
  }
}

export async function deletePdf(folder: string, name: string): Promise<void> {
  fileIn(folder, name).delete();
}

/** Where a view finds a kept PDF. */
export const pdfAddress = async (folder: string, name: string): Promise<string> =>
  fileIn(folder, name).uri;
