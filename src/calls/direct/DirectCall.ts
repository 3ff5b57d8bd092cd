import { CallApi, type CallMedia, type CallTarget } from '../CallApi';
import { liveKitService } from '../liveKitService';
import { ringtoneService } from '../ringtoneService';
import { videoCallService } from '../videoCallService';
import {
  type DirectCallEvent,
  type DirectCallState,
  isOver,
  nextCallState,
  roomOf,
} from './callState';

const ESCALATE_AFTER = 15_000;
const ASK_EVERY = 2000;

type Plan = {
  media: CallMedia;
  /** Nobody when the route names none: then nothing starts. */
  userId?: number;
  /** The room of a call that was answered here. */
  answered?: string;
  /** Which of the other person's devices to ring; null when the caller thinks better of it. */
  pickTarget: (userId: number) => Promise<CallTarget | null>;
  /** The caller has thought better of it. */
  onCancelled: () => void;
  onFailure: (error: unknown) => void;
};

/** There is one room with sound and picture, and so one call: a new one ends the one before. */
let current: DirectCall | undefined;

/** One call from its first ring to its end. Screens draw its state and pass on what is pressed. */
export class DirectCall {
  readonly #plan: Plan;
  #state: DirectCallState = { phase: 'idle' };
  readonly #listeners = new Set<() => void>();
  readonly #endings: (() => void)[] = [];
  #freeRoom?: () => void;

  constructor(plan: Plan) {
    this.#plan = plan;
  }

  getState = () => this.#state;

  subscribe = (listener: () => void) => {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  };

  start() {
    const { userId, answered } = this.#plan;
    if (!userId) return;
    current?.hangUp();
    current = this;
    // Whoever is in the room now, a meeting perhaps, hears of its end before this call listens.
    void liveKitService.disconnect();

    const over = (room: string) => this.#take({ type: 'over', room });
    this.#endings.push(
      videoCallService.on('callAccepted', (room) => this.#take({ type: 'accepted', room })),
      videoCallService.on('callDeclined', over),
      videoCallService.on('callCanceled', over),
      videoCallService.on('callEnded', over),
      liveKitService.on('stateChange', (state) => {
        if (state === 'connected') this.#take({ type: 'connected', now: Date.now() });
        // The room has closed under a running call.
        if (state === 'ended' && this.#state.phase === 'connected') this.hangUp();
      }),
    );
    if (answered) this.#take({ type: 'accepted', room: answered });
    else this.#place(userId).catch((error) => this.#fail(error));
  }

  /** Ends the call for both sides, whatever its state; also when its screen closes. */
  hangUp() {
    const room = roomOf(this.#state);
    // Nobody waits for the answer: the back end also notices that the room is empty.
    if (room) CallApi.endCall(room).catch(() => {});
    this.#take({ type: 'over' });
  }

  async #place(userId: number) {
    const { media, pickTarget, onCancelled } = this.#plan;
    this.#take({ type: 'initiating' });
    void liveKitService.initialize().catch(() => {});
    const target = await pickTarget(userId);
    if (isOver(this.#state)) return;
    if (target === null) return onCancelled();
    if (media === 'video') await liveKitService.prepareLocalStream();
    if (isOver(this.#state)) return;
    const room = await CallApi.createDirectCall(userId, media, target);
    if (!room) throw new Error('Missing room code');
    // Hung up while the back end began to ring.
    if (isOver(this.#state)) return void CallApi.endCall(room).catch(() => {});
    this.#take({ type: 'ringing', room });
    if (target && target !== 'all')
      this.#after(ESCALATE_AFTER, async () => {
        if (this.#state.phase !== 'ringing') return;
        const platforms = await CallApi.escalateCall(room, target);
        this.#take({ type: 'escalated', room, platforms });
      });
    // A voice call waits for its line alone.
    if (media === 'video') this.#ask();
  }

  /** The line that tells of the answer may be down: the back end is asked, too. */
  #ask() {
    const timer = setInterval(async () => {
      if (this.#state.phase !== 'ringing') return clearInterval(timer);
      this.#take({ type: 'asked', call: await CallApi.getActiveCall() });
    }, ASK_EVERY);
    this.#endings.push(() => clearInterval(timer));
  }

  #after(ms: number, run: () => void) {
    const timer = setTimeout(run, ms);
    this.#endings.push(() => clearTimeout(timer));
  }

  #take(event: DirectCallEvent) {
    const before = this.#state;
    const now = nextCallState(before, event);
    if (now === before) return;
    this.#state = now;

    const room = roomOf(now);
    if (room && !this.#freeRoom) this.#freeRoom = videoCallService.holdRoom(room);
    if (now.phase === 'ringing' && before.phase !== 'ringing')
      ringtoneService.play().catch(() => {});
    if (before.phase === 'ringing' && now.phase !== 'ringing') ringtoneService.stop();
    if (now.phase === 'connecting') void this.#join(now.room);
    if (isOver(now)) this.#end();
    for (const listener of this.#listeners) listener();
  }

  async #join(room: string) {
    const isVideo = this.#plan.media === 'video';
    try {
      await liveKitService.connect(room, { audioOnly: !isVideo, cameraOn: isVideo });
    } catch (error) {
      // The other side would wait in the room.
      CallApi.endCall(room).catch(() => {});
      this.#fail(error);
    }
  }

  #fail(error: unknown) {
    if (isOver(this.#state)) return;
    this.#take({ type: 'failed' });
    this.#plan.onFailure(error);
  }

  #end() {
    for (const end of this.#endings) end();
    this.#freeRoom?.();
    if (current !== this) return;
    current = undefined;
    void liveKitService.disconnect();
  }
}
