import type { TablePaper } from './facilities';

const escapeHtml = (text: string) =>
  text.replace(/[&<>"']/g, (letter) => `&#${letter.charCodeAt(0)};`);

const STYLE = `
  body { margin: 36px; font-family: Arial, sans-serif; color: #111; }
  header { display: flex; align-items: center; margin-bottom: 16px; }
  h1 { flex: 1; margin: 0; font-size: 18px; text-align: center; }
  img { height: 72px; }
  table { width: 100%; border-collapse: collapse; font-size: 12px; }
  th, td { padding: 6px 8px; border: 1px solid #ddd; text-align: left; vertical-align: top; }
  th { background: #f2f4f8; }
  tr { break-inside: avoid; }
  .small { margin-top: 12px; font-size: 11px; color: #666; }
  .total { margin-top: 8px; font-size: 12px; font-weight: bold; }`;

/** `logo` is the picture's address, empty when there is none. */
export function paperHtml(paper: TablePaper, logo: string): string {
  const { title, columns, rows, smallPrint, total } = paper;
  const head = columns.map((name) => `<th>${escapeHtml(name)}</th>`).join('');
  const body = rows
    .map((cells) => cells.map((lines) => `<td>${lines.map(escapeHtml).join('<br>')}</td>`).join(''))
    .map((cells) => `<tr>${cells}</tr>`)
    .join('');
  const picture = logo && `<img src="${escapeHtml(logo)}" alt="">`;
  return `<!doctype html><html><head><meta charset="utf-8"><style>${STYLE}</style></head><body>
<header><h1>${escapeHtml(title)}</h1>${picture}</header>
<table><thead><tr>${head}</tr></thead><tbody>${body}</tbody></table>
<p class="small">${escapeHtml(smallPrint)}</p><p class="total">${escapeHtml(total)}</p>
</body></html>`;
}
