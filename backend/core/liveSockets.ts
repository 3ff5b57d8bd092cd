import type { ReceivedFrame } from '../../src/messaging/socket/frames.ts';
import type { Session, Sessions } from './sessions.ts';
import { hashToken, newToken } from './sessions.ts';

export type Socket = {
  readonly readyState: number;
  readonly OPEN: number;
  send: (text: string) => void;
  ping: () => void;
  /** Closes at once, without waiting for the other side. */
  terminate: () => void;
  on: (event: 'message' | 'pong' | 'close', heard: (data: unknown) => void) => void;
};

/** One signed-in connection. `origin` is this server's address as its phone reaches it. */
type Line = { session: Session; origin: string; answered: boolean };

/** Media addresses in a frame must be complete, so a frame is made for the address in use. */
type Frame<Known> = Known | ((origin: string) => Known);

const TOKEN_LASTS = 60_000;

/**
 * The open sockets of signed-in people, so that scripts and other people's sockets reach them by
 * user. A socket is let in with a token that was given to a session: each token works once, soon.
 */
export class LiveSockets<Known extends object = ReceivedFrame> {
  readonly #lines = new Map<Socket, Line>();
  readonly #ofUser = new Map<number, Set<Socket>>();
  readonly #tokens = new Map<string, { session: Session; endsAt: number }>();
  readonly #sessions: Sessions;
  readonly #now: () => number;

  constructor(sessions: Sessions, now: () => number) {
    this.#sessions = sessions;
    this.#now = now;
  }

  issueToken(session: Session): string {
    const token = newToken();
    this.#tokens.set(hashToken(token), { session, endsAt: this.#now() + TOKEN_LASTS });
    return token;
  }

  /** Signs a socket in; answers whose it is, or nothing for a used, old or unknown token. */
  signIn(socket: Socket, token: string, origin: string): number | undefined {
    const hash = hashToken(token);
    const found = this.#tokens.get(hash);
    this.#tokens.delete(hash);
    if (!found || found.endsAt <= this.#now() || !this.#sessions.isOpen(found.session)) return;
    this.remove(socket);
    const { userId } = found.session;
    this.#lines.set(socket, { session: found.session, origin, answered: true });
    const sockets = this.#ofUser.get(userId) ?? new Set();
    this.#ofUser.set(userId, sockets.add(socket));
    return userId;
  }

  /** Whose socket it is; nobody's once its session has ended, even before `sweep` closes it. */
  userOf(socket: Socket): number | undefined {
    const session = this.#lines.get(socket)?.session;
    return session && this.#sessions.isOpen(session) ? session.userId : undefined;
  }

  heardFrom(socket: Socket) {
    const line = this.#lines.get(socket);
    if (line) line.answered = true;
  }

  remove(socket: Socket) {
    const userId = this.#lines.get(socket)?.session.userId;
    this.#lines.delete(socket);
    if (userId === undefined) return;
    const sockets = this.#ofUser.get(userId);
    sockets?.delete(socket);
    if (!sockets?.size) this.#ofUser.delete(userId);
  }

  hasOpen(userId: number) {
    return this.#ofUser.has(userId);
  }

  /** Sends a frame to every socket of a person but `except`; answers whether it reached one. */
  send(userId: number, frame: Frame<Known>, except?: Socket): boolean {
    let reached = false;
    for (const socket of this.#ofUser.get(userId) ?? []) {
      const line = this.#lines.get(socket);
      if (!line || socket === except || socket.readyState !== socket.OPEN) continue;
      if (this.userOf(socket) === undefined) continue;
      socket.send(JSON.stringify(typeof frame === 'function' ? frame(line.origin) : frame));
      reached = true;
    }
    return reached;
  }

  /**
   * Closes sockets whose phone has gone without a word, or whose session has ended, and forgets
   * tokens that nobody used. Called again and again.
   */
  sweep() {
    for (const [socket, line] of this.#lines) {
      if (!line.answered || !this.#sessions.isOpen(line.session)) {
        socket.terminate();
        this.remove(socket);
        continue;
      }
      line.answered = false;
      socket.ping();
    }
    for (const [hash, { endsAt }] of this.#tokens)
      if (endsAt <= this.#now()) this.#tokens.delete(hash);
  }
}
