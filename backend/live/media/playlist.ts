/** One live room's HLS stream, kept in memory: the last segments and the playlist that lists them. */
export class LivePlaylist {
  static readonly window = 6;
  /** Segments that left the playlist stay readable for players that are behind. */
  static readonly kept = 12;
  readonly #segments: Segment[] = [];
  readonly #inits = new Map<number, Buffer>();
  #publication = 0;
  /** Never falls, not even when the back end starts again: a phone's player gives up on that. */
  #next = Math.floor(Date.now() / 1000);
  #targetDuration: number;

  constructor(targetDuration = 2) {
    this.#targetDuration = targetDuration;
  }

  /** A publisher begins, or returns after a pause. The newest wins over one that lost its network. */
  begin(init: Buffer) {
    this.#publication += 1;
    this.#inits.set(this.#publication, init);
    return this.#publication;
  }

  add(publication: number, data: Buffer, duration: number) {
    if (publication !== this.#publication) return;
    this.#segments.push({ number: this.#next++, publication, data, duration });
    if (this.#segments.length > LivePlaylist.kept) this.#segments.shift();
    const oldest = this.#segments[0]?.publication ?? 0;
    for (const publication of this.#inits.keys())
      if (publication < oldest) this.#inits.delete(publication);
  }

  /** Undefined until there is something to play. */
  text() {
    const last = this.#segments.at(-1);
    // What came before a pause is left out: a player that starts now must not show it.
    const listed = this.#segments
      .slice(-LivePlaylist.window)
      .filter(({ publication }) => publication === last?.publication);
    if (!last || !listed[0]) return undefined;
    const lines = [
      '#EXTM3U',
      '#EXT-X-VERSION:7',
      // A recorder that was not told otherwise makes a key frame, and so a segment, every 100 pictures.
      `#EXT-X-TARGETDURATION:${Math.max(this.#targetDuration, ...listed.map(({ duration }) => Math.round(duration)))}`,
      `#EXT-X-MEDIA-SEQUENCE:${listed[0].number}`,
      `#EXT-X-DISCONTINUITY-SEQUENCE:${last.publication}`,
      `#EXT-X-MAP:URI="init-${last.publication}.mp4"`,
      ...listed.flatMap(({ number, duration }) => [
        `#EXTINF:${duration.toFixed(3)},`,
        `${number}.m4s`,
      ]),
    ];
    return `${lines.join('\n')}\n`;
  }

  file(name: string) {
    const number = Number.parseInt(name.replace('init-', ''), 10);
    return name.startsWith('init-')
      ? this.#inits.get(number)
      : this.#segments.find((segment) => segment.number === number)?.data;
  }

  get bytes() {
    return this.#segments.reduce((sum, { data }) => sum + data.length, 0);
  }
}

type Segment = { number: number; publication: number; data: Buffer; duration: number };
