import { Emitter } from '../../server/Emitter';
import type { ChatEvents, Id, SentFrame } from './frames';
import { type CheckedFrame, meaningOf, readFrame } from './readFrame';

/**
 * The one line to the chat back end. Its states:
 *
 *   idle ─connect→ fetching ─token→ opening → open ─welcome→ authenticated
 *                     │                │       │ ←─need_auth─────┤
 *                  no token          close   close             close
 *                     └────────────────┴───────┴──→ waiting ←────┘ ─time is up→ fetching
 *
 * `waiting` grows from 1 to 30 seconds and ends in `idle` after ten attempts without an open
 * socket; the network or the app coming back starts a new series. `disconnect` and a close with
 * code 1000 lead to `idle` for good: only another `connect` leaves it.
 *
 * A line can die without a word: the socket still counts as open and takes every frame. So whatever
 * should be answered is watched, and a socket that stays silent is replaced.
 */
type Line =
  | { state: 'idle' | 'fetching' }
  | { state: 'waiting'; timer: ReturnType<typeof setTimeout> }
  | { state: 'opening' | 'open' | 'authenticated'; socket: ChatSocket };

export type ChatSocket = Pick<
  WebSocket,
  'send' | 'close' | 'onopen' | 'onmessage' | 'onerror' | 'onclose'
> & { readonly readyState: number };

export type SocketToken = { wsUrl: string; token: string; uid: Id | null };

/** What the connection needs from outside. */
export type ChatLine = {
  /** The session's token; nothing when nobody is signed in. */
  readSessionToken: () => Promise<string | null>;
  /** Nothing when the back end refused it or did not answer. */
  fetchWebSocketToken: (sessionToken: string) => Promise<SocketToken | undefined>;
  openSocket: (address: string) => ChatSocket;
};

export type ChatWebSocketConfig = {
  reconnectMaxAttempts: number;
  /** Milliseconds, as all times here. */
  reconnectBaseDelay: number;
  pingInterval: number;
};

const MAX_AUTH_RETRIES = 3;
const LONGEST_DELAY = 30_000;
const RATE_LIMIT_COOLDOWN = 60_000;
const AUTHENTICATION_PATIENCE = 10_000;
const REFRESH_DELAY = 2000;
/** How long a ping may stay without an answer. */
const PING_PATIENCE = 5000;
/** How long a new socket may take to let anybody in: on a slow network that is longer. */
const OPENING_PATIENCE = 20_000;

const NORMAL_CLOSE = 1000;
const SOCKET_IS_OPEN = 1;

const isRateLimit = (text: unknown) => /429|too many requests/i.test(String(text ?? ''));

export class ChatConnection extends Emitter<ChatEvents> {
  readonly #outside: ChatLine;
  readonly #config: ChatWebSocketConfig;
  #line: Line = { state: 'idle' };
  /** Whether somebody asked for the connection and nothing has ended it for good. */
  #isWanted = false;
  /** Ends the waits of `connect` for the authentication. */
  readonly #waits = new Set<(isAuthenticated: boolean) => void>();
  #pings?: ReturnType<typeof setInterval>;
  #watch?: ReturnType<typeof setTimeout>;
  #sessionToken = '';
  #socketToken = '';
  #userId: Id | null = null;
  #reconnectAttempts = 0;
  #authRetryCount = 0;
  #rateLimitRetryUntil = 0;

  constructor(outside: ChatLine, config: Partial<ChatWebSocketConfig> = {}) {
    super('[ChatWS]');
    this.#outside = outside;
    this.#config = {
      reconnectMaxAttempts: 10,
      reconnectBaseDelay: 1000,
      pingInterval: 30_000,
      ...config,
    };
  }

  /** Answers whether the line is open; never rejects. A second call meanwhile answers false. */
  async connect(): Promise<boolean> {
    if (this.#isOpen) {
      console.log('[ChatWS] Already connected');
      return true;
    }
    if (this.#isConnecting) {
      console.log('[ChatWS] Connection in progress...');
      return false;
    }
    if (this.#reconnectAttempts >= this.#config.reconnectMaxAttempts) this.#reconnectAttempts = 0;
    this.#isWanted = true;
    return this.#attempt();
  }

  /** The network or the app came back: whoever waits for the line needn't wait any longer. */
  startNewSeries() {
    if (!this.#isWanted) return;
    this.#reconnectAttempts = 0;
    if (this.#isOpen) return this.#ping();
    if (this.#isConnecting) return;
    this.#hangUp();
    if (this.#rateLimitRetryUntil > Date.now()) this.#scheduleReconnect();
    else void this.#attempt();
  }

  /** Closes the line for good. */
  disconnect() {
    this.#isWanted = false;
    this.#hangUp();
    this.#endWaits(false);
    console.log('[ChatWS] Disconnected');
  }

  /** A new token and a new socket, at most three times between two authentications. */
  async refreshAndReconnect() {
    if (this.#authRetryCount >= MAX_AUTH_RETRIES) {
      console.warn('[ChatWS] Max auth retries reached, stopping reconnection');
      this.disconnect();
      return;
    }
    const round = ++this.#authRetryCount;
    console.log(
      `[ChatWS] Refreshing token and reconnecting (attempt ${round}/${MAX_AUTH_RETRIES})...`,
    );
    this.disconnect();
    const idle = this.#line;
    await new Promise((resolve) => setTimeout(resolve, REFRESH_DELAY * round));
    if (this.#line === idle) await this.connect();
  }

  /** Answers whether the frame left. Frames are never kept for later. */
  send(frame: SentFrame): boolean {
    if (!this.#isOpen) {
      console.warn('[ChatWS] Cannot send: socket not open');
      return false;
    }
    try {
      this.#socket?.send(JSON.stringify(frame));
      return true;
    } catch (error) {
      console.error('[ChatWS] Send error:', error);
      return false;
    }
  }

  isConnected(): boolean {
    return this.#isOpen && this.#line.state === 'authenticated';
  }

  /** The signed-in person as the back end names them; nobody before the first connection. */
  getCurrentUserId(): Id | null {
    return this.#userId;
  }

  get #socket(): ChatSocket | undefined {
    return 'socket' in this.#line ? this.#line.socket : undefined;
  }

  get #isOpen(): boolean {
    return this.#socket?.readyState === SOCKET_IS_OPEN;
  }

  /** A socket that nobody waits for any more hangs: a new one takes its place. */
  get #isConnecting(): boolean {
    const { state } = this.#line;
    return state === 'fetching' || (state === 'opening' && this.#waits.size > 0);
  }

  #ping() {
    this.send({ action: 'ping' });
    this.#watch ??= this.#expectAnswer(PING_PATIENCE);
  }

  /** Whatever comes is an answer. */
  #expectAnswer(patience: number) {
    return setTimeout(() => {
      console.warn('[ChatWS] No answer: replacing the socket');
      this.#hangUp();
      this.#scheduleReconnect();
    }, patience);
  }

  #stopWatching() {
    clearTimeout(this.#watch);
    this.#watch = undefined;
  }

  /** Leaves whatever the line was doing. The old socket can no longer act on the next one. */
  #hangUp() {
    clearInterval(this.#pings);
    this.#stopWatching();
    if (this.#line.state === 'waiting') clearTimeout(this.#line.timer);
    const socket = this.#socket;
    this.#line = { state: 'idle' };
    if (!socket) return;
    socket.onopen = socket.onmessage = socket.onerror = null;
    socket.onclose = ({ code, reason }) => this.emit('disconnected', { code, reason });
    socket.close(NORMAL_CLOSE, 'User disconnect');
  }

  async #attempt(): Promise<boolean> {
    this.#hangUp();
    const fetching: Line = { state: 'fetching' };
    this.#line = fetching;
    // Whoever calls `disconnect` meanwhile must not find a socket open afterwards.
    const isOver = () => this.#line !== fetching;
    try {
      const sessionToken = await this.#outside.readSessionToken();
      if (isOver()) return false;
      if (!sessionToken) {
        console.error('[ChatWS] No user token found');
        this.#isWanted = false;
        this.#line = { state: 'idle' };
        return false;
      }
      this.#sessionToken = sessionToken;
      const reply = await this.#outside.fetchWebSocketToken(this.#sessionToken);
      if (isOver()) return false;
      if (reply) {
        this.#keepToken(reply);
        console.log('[ChatWS] Connecting to:', reply.wsUrl);
        this.#listenTo(
          this.#outside.openSocket(`${reply.wsUrl}&token=${encodeURIComponent(reply.token)}`),
        );
        return this.#waitForAuthentication();
      }
    } catch (error) {
      console.error('[ChatWS] Connection error:', error);
      if (isOver()) return false;
    }
    // Without a socket no close will ever come to plan the next attempt.
    this.#line = { state: 'idle' };
    this.#scheduleReconnect();
    return false;
  }

  #keepToken({ token, uid }: SocketToken) {
    this.#socketToken = token;
    this.#userId = uid;
  }

  #waitForAuthentication(): Promise<boolean> {
    return new Promise((resolve) => {
      const end = (isAuthenticated: boolean) => {
        clearTimeout(timer);
        this.#waits.delete(end);
        resolve(isAuthenticated);
      };
      const timer = setTimeout(() => {
        console.error('[ChatWS] Connection timeout');
        end(false);
      }, AUTHENTICATION_PATIENCE);
      this.#waits.add(end);
    });
  }

  #endWaits(isAuthenticated: boolean) {
    for (const end of [...this.#waits]) end(isAuthenticated);
  }

  #listenTo(socket: ChatSocket) {
    this.#line = { state: 'opening', socket };
    this.#watch = this.#expectAnswer(OPENING_PATIENCE);

    socket.onopen = () => {
      console.log('[ChatWS] Socket opened');
      this.#line = { state: 'open', socket };
      this.#reconnectAttempts = 0;
      this.#authRetryCount = 0;
      this.#rateLimitRetryUntil = 0;
      this.emit('connected', { userId: this.#userId });
      clearInterval(this.#pings);
      this.#pings = setInterval(() => this.#ping(), this.#config.pingInterval);
    };

    socket.onmessage = ({ data }) => {
      this.#stopWatching();
      let frame: CheckedFrame;
      try {
        frame = readFrame(data);
      } catch (error) {
        console.error('[ChatWS] Error parsing message:', error);
        return;
      }
      this.#handleMessage(frame, socket);
    };

    socket.onerror = (error) => {
      if (isRateLimit((error as { message?: string }).message)) this.#markRateLimited();
      console.error('[ChatWS] Socket error:', error);
      this.emit('error', { error });
    };

    socket.onclose = ({ code, reason }) => {
      if (isRateLimit(reason)) this.#markRateLimited();
      console.log('[ChatWS] Socket closed:', code, reason);
      clearInterval(this.#pings);
      this.#stopWatching();
      this.#line = { state: 'idle' };
      if (code === NORMAL_CLOSE) {
        this.#isWanted = false;
        this.#endWaits(false);
      }
      this.emit('disconnected', { code, reason });
      this.#scheduleReconnect();
    };
  }

  #handleMessage(frame: CheckedFrame, socket: ChatSocket) {
    const meaning = meaningOf(frame);
    console.log('[ChatWS] Message received:', frame.action);
    switch (meaning) {
      case 'authenticated':
        this.#line = { state: 'authenticated', socket };
        this.#authRetryCount = 0;
        this.emit('authenticated', { userId: this.#userId });
        this.#endWaits(true);
        break;
      case 'need_auth':
        if (frame.action !== meaning)
          console.warn('[ChatWS] Bridge auth error:', frame.error || frame.reason);
        this.#line = { state: 'open', socket };
        void this.#sendAuthToken(socket);
        break;
      case 'ping':
        this.send({ action: 'pong', id: frame.id });
        break;
      case 'nothing':
        break;
      case 'unknown':
        console.log('[ChatWS] Unhandled action:', frame.action);
        break;
      case 'server_error':
        console.warn('[ChatWS] Server error:', frame.message || JSON.stringify(frame));
        this.emit(meaning, frame);
        break;
      default:
        // `readFrame` checked the fields; which of them an event has, its type says.
        this.emit(meaning, frame as never);
    }
  }

  /** Shows the back end a fresh token on the open socket. */
  async #sendAuthToken(socket: ChatSocket) {
    if (this.#authRetryCount >= MAX_AUTH_RETRIES) {
      console.warn('[ChatWS] Max in-band auth attempts reached, giving up');
      this.emit('auth_failed', { message: 'Authentication failed' });
      this.disconnect();
      return;
    }
    this.#authRetryCount++;
    const reply = await this.#outside.fetchWebSocketToken(this.#sessionToken);
    // A late answer must not name the previous person on a new line.
    if (this.#socket !== socket) return;
    if (reply) this.#keepToken(reply);
    this.send({ action: 'auth', token: this.#socketToken });
  }

  #scheduleReconnect() {
    if (!this.#isWanted || this.#line.state !== 'idle') return;
    const { reconnectMaxAttempts, reconnectBaseDelay } = this.#config;
    if (this.#reconnectAttempts >= reconnectMaxAttempts) {
      console.log('[ChatWS] Max reconnect attempts reached');
      return;
    }
    const delay = Math.max(
      Math.min(reconnectBaseDelay * 2 ** this.#reconnectAttempts, LONGEST_DELAY),
      this.#rateLimitRetryUntil - Date.now(),
    );
    console.log(`[ChatWS] Reconnecting in ${delay}ms (attempt ${this.#reconnectAttempts + 1})`);
    const timer = setTimeout(() => {
      this.#reconnectAttempts++;
      void this.#attempt();
    }, delay);
    this.#line = { state: 'waiting', timer };
  }

  #markRateLimited() {
    const until = Date.now() + RATE_LIMIT_COOLDOWN;
    if (until <= this.#rateLimitRetryUntil) return;
    this.#rateLimitRetryUntil = until;
    console.warn('[ChatWS] Rate limited by server (429), applying reconnect cooldown 60s');
  }
}
