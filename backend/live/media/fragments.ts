import type { LivePlaylist } from './playlist.ts';

/**
 * Cuts a fragmented MP4, arriving in pieces of any size, into what HLS serves: `ftyp` + `moov` is
 * the initialisation, each `moof` + `mdat` a segment. Nothing is decoded or written anew.
 */
export class FragmentCutter {
  readonly #playlist: LivePlaylist;
  #pieces: Buffer[] = [];
  #length = 0;
  #head: Buffer[] = [];
  #timescales = new Map<number, number>();
  #publication = 0;

  constructor(playlist: LivePlaylist) {
    this.#playlist = playlist;
  }

  push(piece: Buffer) {
    this.#pieces.push(piece);
    this.#length += piece.length;
    for (;;) {
      if (this.#length < 8) return;
      const head = this.#pieces[0]?.length ?? 0;
      const size = (head < 8 ? this.#join() : (this.#pieces[0] as Buffer)).readUInt32BE(0);
      if (size < 8) throw new Error('not a fragmented MP4');
      if (this.#length < size) return;
      const all = this.#join();
      this.#pieces = [all.subarray(size)];
      this.#length -= size;
      this.#box(all.subarray(0, size));
    }
  }

  #join(): Buffer {
    const [only] = this.#pieces;
    if (only && this.#pieces.length === 1) return only;
    const all = Buffer.concat(this.#pieces);
    this.#pieces = [all];
    return all;
  }

  #box(box: Buffer) {
    const type = box.toString('latin1', 4, 8);
    if (type === 'ftyp' || type === 'moof') this.#head = [box];
    else if (type === 'moov') {
      this.#timescales = timescales(box);
      this.#publication = this.#playlist.begin(Buffer.concat([...this.#head, box]));
    } else if (type === 'mdat' && this.#head[0])
      this.#playlist.add(
        this.#publication,
        Buffer.concat([...this.#head, box]),
        duration(this.#head[0], this.#timescales),
      );
  }
}

function* boxes(parent: Buffer, from = 8) {
  for (let at = from; at + 8 <= parent.length; ) {
    const size = parent.readUInt32BE(at);
    if (size < 8) return;
    yield { type: parent.toString('latin1', at + 4, at + 8), box: parent.subarray(at, at + size) };
    at += size;
  }
}

const child = (parent: Buffer, type: string) => {
  for (const { type: found, box } of boxes(parent)) if (found === type) return box;
  throw new Error(`no ${type} in the MP4`);
};

function timescales(moov: Buffer) {
  const found = new Map<number, number>();
  for (const { type, box } of boxes(moov)) {
    if (type !== 'trak') continue;
    const header = child(box, 'tkhd');
    const media = child(child(box, 'mdia'), 'mdhd');
    found.set(header.readUInt32BE(header[8] ? 28 : 20), media.readUInt32BE(media[8] ? 28 : 20));
  }
  return found;
}

/** Seconds of the fragment's longest track. */
function duration(moof: Buffer, timescales: Map<number, number>) {
  let longest = 0;
  for (const { type, box } of boxes(moof)) {
    if (type !== 'traf') continue;
    const header = child(box, 'tfhd');
    const flags = header.readUInt32BE(8);
    const before = 16 + (flags & 1 ? 8 : 0) + (flags & 2 ? 4 : 0);
    const usual = flags & 8 ? header.readUInt32BE(before) : 0;
    let units = 0;
    for (const { type, box: run } of boxes(box)) {
      if (type !== 'trun') continue;
      const runFlags = run.readUInt32BE(8);
      const count = run.readUInt32BE(12);
      const first = 16 + (runFlags & 1 ? 4 : 0) + (runFlags & 4 ? 4 : 0);
      const step = 4 * [0x100, 0x200, 0x400, 0x800].filter((flag) => runFlags & flag).length;
      for (let i = 0; i < count; i++)
        units += runFlags & 0x100 ? run.readUInt32BE(first + i * step) : usual;
    }
    longest = Math.max(longest, units / (timescales.get(header.readUInt32BE(12)) ?? 1));
  }
  return longest;
}
