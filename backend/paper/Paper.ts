import { join } from 'node:path';
import { inflateSync } from 'node:zlib';
import PDFDocument from 'pdfkit';

const MARGIN = 50;
const FOOTER = 30;
const LINE = 1.35;

const font = (file: string) => join(import.meta.dirname, 'fonts', file);
const FONTS = { text: font('text.ttf'), bold: font('bold.ttf'), emoji: font('emoji.ttf') };

export const INK = '#1b1f27';
export const PALE = '#6b7280';
export const LINK = '#2563eb';

export type Style = { size?: number; bold?: boolean; colour?: string; indent?: number };

type Piece = { text: string; font: keyof typeof FONTS | 'drawn'; width: number };

/** What the PDF library knows of a picture; its types leave it out. */
type Picture = {
  width: number;
  height: number;
  /** How the camera was held; above 4 the picture lies on its side and is drawn upright. */
  orientation?: number;
  /** Its place in the document, as soon as there is one. */
  obj?: { end: () => void } | null;
  /** Only a PNG has this. */
  image?: { imgData: Uint8Array };
};

const MOST_PIXEL_BYTES = 128 * 1024 * 1024;

/** A PNG is unpacked in memory, and a small forged one can claim to hold gigabytes. */
function checkPixels({ width, height, image }: Picture) {
  if (!image) return;
  if (width * height * 4 > MOST_PIXEL_BYTES) throw new Error('Too many pixels');
  inflateSync(image.imgData, { maxOutputLength: MOST_PIXEL_BYTES });
}

/** The emoji font has a glyph for each emoji by itself, none for what joins or colours them. */
const JOINERS = /[\u200d\ufe0e\ufe0f\u20e3]|\p{Emoji_Modifier}/gu;
/** It has no flags either: the two letters of the country stand for them. */
const FLAG_LETTERS = /\p{Regional_Indicator}/gu;

const printable = (text: string) =>
  text
    .replace(JOINERS, '')
    .replace(FLAG_LETTERS, (sign) =>
      String.fromCharCode((sign.codePointAt(0) ?? 0) - 0x1f1e6 + 'A'.charCodeAt(0)),
    );
const EMOJI = /((?![©®™])\p{Extended_Pictographic}|[\u{f0000}-\u{ffffd}])/u;

/** A sign that no font has, for a picture that `addSign` has given it. */
export const signOf = (number: number) => String.fromCodePoint(0xf0000 + number);

/** How much of its line's size a drawn sign takes. */
const DRAWN = 1.35;

/**
 * Sets text on A4 pages, from top to bottom. It breaks lines itself, because a line may need two
 * fonts and because every page must be signed before the next one begins.
 */
export class Paper {
  readonly pdf: PDFKit.PDFDocument;
  readonly #footer: (page: number) => string;
  readonly #drawn = new Map<string, Picture>();
  #page = 0;
  #y = MARGIN;

  constructor(title: string, footer: (page: number) => string) {
    this.#footer = footer;
    this.pdf = new PDFDocument({
      size: 'A4',
      margin: 0,
      autoFirstPage: false,
      info: { Title: title, Author: 'Vaylo' },
    });
    for (const [name, file] of Object.entries(FONTS)) this.pdf.registerFont(name, file);
    this.#turnPage();
  }

  get #right() {
    return this.pdf.page.width - MARGIN;
  }

  #turnPage() {
    this.#sign();
    this.pdf.addPage();
    this.#page++;
    this.#y = MARGIN;
  }

  #sign() {
    if (!this.#page) return;
    this.pdf.font('text').fontSize(7).fillColor(PALE);
    this.pdf.text(this.#footer(this.#page), MARGIN, this.pdf.page.height - FOOTER, {
      lineBreak: false,
    });
  }

  /** Begins a new page unless so much height is left on this one. */
  need(height: number) {
    if (this.#y + height > this.pdf.page.height - FOOTER - 20) this.#turnPage();
  }

  space(height: number) {
    this.#y += height;
  }

  hasSign(sign: string) {
    return this.#drawn.has(sign);
  }

  /** From now on this picture stands in the text for the sign. */
  addSign(sign: string, png: Uint8Array) {
    // @ts-expect-error openImage is documented, but missing in the types.
    this.#drawn.set(sign, this.pdf.openImage(png) as Picture);
  }

  #set({ text, font }: Piece, x: number, size: number, colour: string) {
    const picture = this.#drawn.get(text);
    if (font === 'drawn') {
      if (!picture) return;
      // @ts-expect-error an opened picture is accepted, which the types don't know
      this.pdf.image(picture, x, this.#y - size * 0.1, { height: size * DRAWN * 0.9 });
      return;
    }
    this.pdf.font(font).fontSize(size).fillColor(colour);
    // The emoji font stands higher on the line than the others.
    const y = this.#y + (font === 'emoji' ? size * 0.12 : 0);
    this.pdf.text(text, x, y, { lineBreak: false });
  }

  write(text: string, { size = 10, bold = false, colour = INK, indent = 0 }: Style = {}) {
    const left = MARGIN + indent;
    for (const paragraph of printable(text).split('\n'))
      for (const line of this.#lines(paragraph, this.#right - left, size, bold ? 'bold' : 'text')) {
        this.need(size * LINE);
        let x = left;
        for (const piece of line) {
          this.#set(piece, x, size, colour);
          x += piece.width;
        }
        this.#y += size * LINE;
      }
  }

  /** A name at the left and its value at the right, as a line of an invoice. */
  row(name: string, value: string, { size = 10, bold = false, colour = INK }: Style = {}) {
    this.need(size * LINE);
    this.pdf
      .font(bold ? 'bold' : 'text')
      .fontSize(size)
      .fillColor(colour);
    const x = this.#right - this.pdf.widthOfString(value);
    this.pdf.text(value, x, this.#y, { lineBreak: false });
    const [line = []] = this.#lines(printable(name), x - MARGIN - 12, size, bold ? 'bold' : 'text');
    let left = MARGIN;
    for (const piece of line) {
      this.#set(piece, left, size, colour);
      left += piece.width;
    }
    this.#y += size * LINE;
  }

  /** A thin line across the page, with a text in its middle when there is one. */
  divide(text = '') {
    this.need(60);
    this.#y += 10;
    this.pdf.font('bold').fontSize(9).fillColor(PALE);
    const width = this.pdf.widthOfString(text);
    const gap = text ? width / 2 + 10 : 0;
    const middle = this.pdf.page.width / 2;
    const height = this.#y + 6;
    for (const [from, to] of [
      [MARGIN, middle - gap],
      [middle + gap, this.#right],
    ] as const)
      this.pdf
        .moveTo(from, height)
        .lineTo(to, height)
        .lineWidth(0.5)
        .strokeColor('#d1d5db')
        .stroke();
    if (text) this.pdf.text(text, middle - width / 2, this.#y, { lineBreak: false });
    this.#y += 22;
  }

  /** Answers whether the file could be drawn: phones also send pictures that a PDF can't hold. */
  draw(path: string, indent: number, largest: number): boolean {
    let picture: Picture | undefined;
    try {
      // @ts-expect-error openImage is documented, but missing in the types.
      picture = this.pdf.openImage(path) as Picture;
      checkPixels(picture);
      const { width, height, orientation = 1 } = picture;
      const [across, down] = orientation > 4 ? [height, width] : [width, height];
      const scale = Math.min(1, largest / across, largest / down);
      this.need(down * scale + 6);
      this.pdf.image(path, MARGIN + indent, this.#y + 2, { width: across * scale });
      this.#y += down * scale + 6;
      return true;
    } catch {
      // The document would wait for the rest of a broken picture and never end.
      picture?.obj?.end();
      return false;
    }
  }

  end() {
    this.#sign();
    this.pdf.end();
  }

  #measure(text: string, size: number, font: Piece['font']): Piece {
    if (font === 'drawn') return { text, font, width: size * DRAWN };
    this.pdf.font(font).fontSize(size);
    return { text, font, width: this.pdf.widthOfString(text) };
  }

  /** Words with the blank after them, emoji by themselves; longer words than a line are cut. */
  #pieces(text: string, room: number, size: number, font: Piece['font']): Piece[] {
    return text.split(EMOJI).flatMap((part, index) => {
      if (index % 2) return [this.#measure(part, size, this.#drawn.has(part) ? 'drawn' : 'emoji')];
      return (part.match(/\S+\s*|\s+/g) ?? []).flatMap((word) => {
        const piece = this.#measure(word, size, font);
        if (piece.width <= room) return [piece];
        return (word.match(/.{1,30}/gsu) ?? []).map((cut) => this.#measure(cut, size, font));
      });
    });
  }

  #lines(text: string, room: number, size: number, font: Piece['font']): Piece[][] {
    const lines: Piece[][] = [[]];
    let used = 0;
    for (const piece of this.#pieces(text, room, size, font)) {
      const line = lines.at(-1) ?? [];
      const last = line.at(-1);
      if (used + piece.width > room && last) {
        lines.push([piece]);
        used = piece.width;
        continue;
      }
      if (last?.font === piece.font && piece.font !== 'drawn') {
        last.text += piece.text;
        last.width += piece.width;
      } else line.push(piece);
      used += piece.width;
    }
    return lines;
  }
}
