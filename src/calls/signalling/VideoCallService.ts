import { Emitter } from '../../server/Emitter';
import type { IncomingCallData } from '../../ui/navigation/routes';
import { type CallStep, readFrame } from './frames';

/** The call that rings here, or that was answered here. Calls placed from here aren't recorded. */
export type CallState = { status: 'idle' | 'ringing' | 'connecting'; room: string | null };

type CallEvents = {
  incomingCall: IncomingCallData;
  /** Each with its room. */
  callAccepted: string;
  callDeclined: string;
  /** The caller has given up, or another device of this person has answered. */
  callCanceled: string;
  callEnded: string;
};

export type CallSocket = Pick<
  WebSocket,
  'send' | 'close' | 'onopen' | 'onmessage' | 'onerror' | 'onclose'
>;

export type SocketPass = { wsUrl: string; token: string; userId: number; peerId: string };

/** What the service needs from outside. */
export type CallLine = {
  getSocketToken: () => Promise<SocketPass>;
  answerCall: (room: string, accept: boolean) => Promise<unknown>;
  openSocket: (address: string) => CallSocket;
};

const PING_EVERY = 25_000;
const RECONNECT_AFTER = 5000;

const IDLE: CallState = { status: 'idle', room: null };

const reasonOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

/**
 * Hears of calls while somebody is signed in:
 *
 *   closed -- connect --> asking for a token --> open -- close --> closed, again after 5 s
 *
 * An attempt that got no token ends the series: the network or the app coming back starts a new one.
 */
export class VideoCallService extends Emitter<CallEvents> {
  readonly #outside: CallLine;
  #isWanted = false;
  /** The attempt that waits for its token. */
  #attempt?: object;
  #socket?: CallSocket;
  #pings?: ReturnType<typeof setInterval>;
  #reconnection?: ReturnType<typeof setTimeout>;
  #call = IDLE;
  /** Rooms answered on this device: the word that one of this person's devices took them is ours. */
  readonly #answeredHere = new Set<string>();
  /** Rooms whose call has a screen here: what happens to them always passes. */
  readonly #holds = new Set<{ room: string }>();

  constructor(outside: CallLine) {
    super('[VideoCall]');
    this.#outside = outside;
  }

  /** Answers whether a line is open or being opened; never rejects. */
  async connect(): Promise<boolean> {
    this.#isWanted = true;
    if (this.#attempt || this.#socket) return true;
    clearTimeout(this.#reconnection);
    const attempt = {};
    this.#attempt = attempt;
    try {
      const pass = await this.#outside.getSocketToken();
      // Signed out meanwhile.
      if (this.#attempt !== attempt) return false;
      const address = `${pass.wsUrl}?token=${encodeURIComponent(pass.token)}`;
      this.#listenTo(this.#outside.openSocket(address), pass);
      return true;
    } catch (error) {
      console.warn('[VideoCall] Connect error:', reasonOf(error));
      return false;
    } finally {
      if (this.#attempt === attempt) this.#attempt = undefined;
    }
  }

  /** The network or the app came back. */
  connectAgain() {
    if (this.#isWanted && !this.#socket) void this.connect();
  }

  /** Ends the line and forgets every call, as at sign-out. */
  disconnect() {
    this.#isWanted = false;
    this.#attempt = undefined;
    clearTimeout(this.#reconnection);
    this.#hangUp();
    this.#call = IDLE;
    this.#answeredHere.clear();
  }

  getCallState = (): CallState => this.#call;

  /** Accepts or declines; rejects with the reason when the call can't be answered any more. */
  async answerCall(room: string, accept: boolean) {
    this.#answeredHere.add(room);
    await this.#outside.answerCall(room, accept);
    this.#call = accept ? { status: 'connecting', room } : IDLE;
  }

  /** A ringing or call screen has opened for this room; answers how to say that it has closed. */
  holdRoom(room: string): () => void {
    const hold = { room };
    this.#holds.add(hold);
    return () => {
      this.#holds.delete(hold);
      if (this.#call.room === room && !this.#isHeld(room)) this.#call = IDLE;
    };
  }

  #isHeld = (room: string) => [...this.#holds].some((hold) => hold.room === room);

  #listenTo(socket: CallSocket, { userId, peerId }: SocketPass) {
    this.#socket = socket;
    const send = (frame: object) => socket.send(JSON.stringify(frame));
    let isAnswered = true;

    socket.onopen = () => {
      send({
        action: 'join',
        room: `user_lobby_${userId}`,
        peer_id: peerId,
        platform: 'android',
      });
      this.#pings = setInterval(() => {
        // A line can die without a word: then calls would no longer ring here.
        if (!isAnswered) return this.#lose();
        isAnswered = false;
        send({ action: 'ping' });
      }, PING_EVERY);
    };
    socket.onmessage = ({ data }) => {
      isAnswered = true;
      try {
        const frame = readFrame(data);
        if (frame.kind === 'ping') send({ action: 'pong', id: frame.id });
        if (frame.kind === 'incoming') this.#ring(frame.call);
        if (frame.kind === 'step') this.#follow(frame.step, frame.room);
      } catch (error) {
        console.error('[VideoCall] handleMessage error:', reasonOf(error));
      }
    };
    socket.onerror = () => console.warn('[VideoCall] WebSocket error');
    socket.onclose = () => this.#lose();
  }

  #lose() {
    this.#hangUp();
    clearTimeout(this.#reconnection);
    this.#reconnection = setTimeout(() => void this.connect(), RECONNECT_AFTER);
  }

  /** The old socket can no longer act on the next one. */
  #hangUp() {
    clearInterval(this.#pings);
    const socket = this.#socket;
    this.#socket = undefined;
    if (!socket) return;
    socket.onopen = socket.onmessage = socket.onerror = socket.onclose = null;
    socket.close();
  }

  #ring(call: IncomingCallData) {
    if (!['', 'android', 'all'].includes(call.target_platform ?? '')) return;
    this.#call = { status: 'ringing', room: call.call_room };
    this.emit('incomingCall', call);
  }

  #follow(step: CallStep, room: string) {
    if (step === 'callHandled' && (!room || this.#answeredHere.has(room))) return;
    const isOurs = this.#call.room === null || this.#call.room === room || this.#isHeld(room);
    if (!isOurs) return;
    if (step === 'callAccepted') {
      this.#call = { status: 'connecting', room };
    } else {
      this.#answeredHere.delete(room);
      if (this.#call.room === room) this.#call = IDLE;
    }
    this.emit(step === 'callHandled' ? 'callCanceled' : step, room);
  }
}
