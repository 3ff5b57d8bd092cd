import { Asset } from 'expo-asset';
import { File } from 'expo-file-system';
import type { TablePaper } from './facilities';
import { keepMadePdf } from './keptFiles';
import { paperHtml } from './paperHtml';

/** In points. */
const A4 = { width: 595, height: 842 };

/** The page that is printed can't read files, so the picture travels inside it. */
async function readLogo(logo: number): Promise<string> {
  try {
    const { localUri } = await Asset.fromModule(logo).downloadAsync();
    return localUri ? `data:image/png;base64,${await new File(localUri).base64()}` : '';
  } catch {
    return '';
  }
}

/** Makes a PDF and keeps it in the Download folder; answers where. */
export async function keepPaper(paper: TablePaper, fileName: string): Promise<string> {
  const { printToFileAsync } = await import('expo-print');
  const html = paperHtml(paper, await readLogo(paper.logo));
  const { uri } = await printToFileAsync({ html, ...A4 });
  return keepMadePdf(uri, fileName);
}
