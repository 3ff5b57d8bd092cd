import { join } from 'node:path';
import { LivePlaylist } from './playlist.ts';

/** A demo live's video runs on for so long after the last player has asked for it. */
const LOOKED_AT_FOR = 15_000;

type Loop = { controller: AbortController; end: NodeJS.Timeout };

/** The pictures of all lives that go on, by room. Nothing of them is ever written to the disk. */
export class Broadcasts {
  readonly #playlists = new Map<string, LivePlaylist>();
  readonly #loops = new Map<string, Loop>();
  readonly #folder: string;

  constructor(folder: string) {
    this.#folder = folder;
  }

  playlist(room: string): LivePlaylist {
    const playlist = this.#playlists.get(room) ?? new LivePlaylist();
    this.#playlists.set(room, playlist);
    return playlist;
  }

  /** Plays a demo live's small video as long as somebody looks. */
  keepLooping(room: string, file: string) {
    const running = this.#loops.get(room);
    if (running) {
      running.end.refresh();
      return;
    }
    const controller = new AbortController();
    const end = setTimeout(() => this.stop(room), LOOKED_AT_FOR).unref();
    this.#loops.set(room, { controller, end });
    // The library for videos takes a moment to load: it comes with the first live that is watched.
    import('./loop.ts')
      .then(({ playLoop }) =>
        playLoop(join(this.#folder, `${file}.mp4`), this.playlist(room), controller.signal),
      )
      .catch((error) => console.error('Playing a demo live', error));
  }

  stop(room: string) {
    const loop = this.#loops.get(room);
    clearTimeout(loop?.end);
    loop?.controller.abort();
    this.#loops.delete(room);
    this.#playlists.delete(room);
  }

  close() {
    for (const room of [...this.#playlists.keys()]) this.stop(room);
  }
}
