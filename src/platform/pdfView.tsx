import { Directory, File, Paths } from 'expo-file-system';
import type { OpenedPdf } from './facilities';

const TYPE = { mimeType: 'application/pdf' };

/**
 * Hands a PDF to the system's viewer. Other apps may read only what lies in the app's own folders,
 * so it gets a copy there; the copy stays until the next one, since the viewer reads on by itself.
 */
export async function openPdf(address: string): Promise<OpenedPdf> {
  const folder = new Directory(Paths.cache, 'shown');
  if (folder.exists) folder.delete();
  folder.create();
  const copy = new File(folder, Paths.basename(address));
  await new File(address).copy(copy);
  if (!(await copy.canPreview(TYPE))) return 'nowhere';
  await copy.preview(TYPE);
  return 'elsewhere';
}
