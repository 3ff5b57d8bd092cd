import { Asset } from 'expo-asset';
import type { jsPDF } from 'jspdf';
import type { TablePaper } from './facilities';
import { download } from './keptFiles';

/** In points. */
const PAGE = { width: 595, height: 842, margin: 36 };
const LOGO = 54;
const PADDING = 6;
const LINE = 14;
const WIDTH = PAGE.width - 2 * PAGE.margin;
/** The share of the width that each column takes. */
const COLUMNS = [0.2, 0.3, 0.5];

/** The PDF's own fonts hold the letters of Western languages only. */
const IS_WESTERN = /^[\u0020-\u007e\u00a0-\u00ff–—‘’“”…€•]*$/;

const PICTURE_SCALE = 3;

/** Any other text is drawn by the browser, with its own fonts, and goes in as a picture. */
function drawText(pdf: jsPDF, text: string, x: number, y: number) {
  if (IS_WESTERN.test(text)) return pdf.text(text, x, y);
  const canvas = document.createElement('canvas');
  const context = canvas.getContext('2d');
  if (!context) return;
  const size = pdf.getFontSize();
  const font = `${size * PICTURE_SCALE}px Arial, sans-serif`;
  context.font = font;
  canvas.width = Math.ceil(context.measureText(text).width) || 1;
  canvas.height = Math.ceil(size * PICTURE_SCALE * 1.4);
  context.font = font;
  context.fillText(text, 0, size * PICTURE_SCALE);
  const [width, height] = [canvas.width / PICTURE_SCALE, canvas.height / PICTURE_SCALE];
  pdf.addImage(canvas, 'PNG', x, y - size, width, height);
}

async function drawHead(pdf: jsPDF, { title, logo }: TablePaper) {
  const { margin, width } = PAGE;
  const { uri } = Asset.fromModule(logo);
  const picture = new Image();
  picture.src = uri;
  // The paper is worth having without it.
  await picture.decode().then(
    () => pdf.addImage(picture, 'PNG', width - margin - LOGO, margin, LOGO, LOGO),
    () => {},
  );
  pdf.setFont('helvetica', 'bold').setFontSize(16);
  const room = WIDTH - LOGO;
  const left = margin + Math.max(0, (room - pdf.getTextWidth(title)) / 2);
  drawText(pdf, title, left, margin + LOGO / 2 + 5);
}

/** A table over as many pages as it needs; answers where it ends. */
function drawTable(pdf: jsPDF, { columns, rows }: TablePaper, top: number): number {
  const { margin, height } = PAGE;
  let y = top;
  const drawRow = (cells: readonly (readonly string[])[], isHead: boolean) => {
    pdf.setFont('helvetica', isHead ? 'bold' : 'normal').setFontSize(10);
    const texts = cells.map((lines, column) =>
      lines.flatMap((line): string[] =>
        pdf.splitTextToSize(line, WIDTH * (COLUMNS[column] ?? 0) - 2 * PADDING),
      ),
    );
    // A row longer than a page goes on over the next ones.
    const most = Math.floor((height - 2 * margin - 2 * PADDING) / LINE);
    for (let from = 0; from === 0 || texts.some((lines) => lines.length > from); from += most) {
      const parts = texts.map((lines) => lines.slice(from, from + most));
      const high = Math.max(1, ...parts.map(({ length }) => length)) * LINE + PADDING;
      if (y + high > height - margin) {
        pdf.addPage();
        y = margin;
      }
      let x = margin;
      for (const [column, lines] of parts.entries()) {
        const wide = WIDTH * (COLUMNS[column] ?? 0);
        pdf
          .setDrawColor('#dddddd')
          .setFillColor(isHead ? '#f2f4f8' : '#ffffff')
          .rect(x, y, wide, high, 'FD');
        for (const [line, text] of lines.entries())
          drawText(pdf, text, x + PADDING, y + 13 + line * LINE);
        x += wide;
      }
      y += high;
    }
  };
  drawRow(
    columns.map((name) => [name]),
    true,
  );
  for (const cells of rows) drawRow(cells, false);
  return y;
}

/** Makes a PDF and hands it to the browser's downloads; answers its name. */
export async function keepPaper(paper: TablePaper, fileName: string): Promise<string> {
  const { jsPDF: Pdf } = await import('jspdf');
  const pdf = new Pdf({ unit: 'pt', format: 'a4' });
  pdf.setProperties({ title: paper.title });
  await drawHead(pdf, paper);
  let y = drawTable(pdf, paper, PAGE.margin + LOGO + 12) + 20;
  if (y > PAGE.height - PAGE.margin - 20) {
    pdf.addPage();
    y = PAGE.margin + 12;
  }
  pdf.setFont('helvetica', 'normal').setFontSize(9).setTextColor('#666666');
  drawText(pdf, paper.smallPrint, PAGE.margin, y);
  pdf.setFont('helvetica', 'bold').setFontSize(11).setTextColor('#111111');
  drawText(pdf, paper.total, PAGE.margin, y + 18);
  download(pdf.output('blob'), fileName);
  return fileName;
}
