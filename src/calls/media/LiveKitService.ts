import type { LocalAudioTrack, LocalVideoTrack, Room, RoomOptions } from 'livekit-client';
import {
  endCallSound,
  loadLiveKit,
  otherCamera,
  runFrameProcessor,
  setSpeaker,
  startCallSound,
} from '../../platform/mediaRoom';
import { Emitter } from '../../server/Emitter';
import { CallApi } from '../CallApi';
import { captureStream } from './capture';
import type { HandStateMessage } from './flags';
import { type PeopleEvents, RoomPeople } from './RoomPeople';

export type LiveKitCallState = 'idle' | 'connecting' | 'connected' | 'failed' | 'ended';

/** "poor" while a lost line is being replaced. */
export type ConnectionQuality = 'good' | 'poor';

export type LocalMediaState = Readonly<{ micMuted: boolean; camOff: boolean }>;

export type RoomLimits = Readonly<{ active?: number; max?: number }>;

export type JoinOptions = {
  audioOnly?: boolean;
  cameraOn?: boolean;
  /** For lives: the picture goes to many, and effects are drawn into it. */
  lowRes?: boolean;
};

type MediaEvents = PeopleEvents & {
  stateChange: LiveKitCallState;
  localStream: MediaStream | undefined;
  localMediaState: LocalMediaState;
  connectionQuality: ConnectionQuality;
  speaker: boolean;
  error: Error;
};

/** A second press within this time is the same press. */
const TOGGLE_REST = 350;
const FX_PROCESSOR = 'vay_fx_processor';

const reasonOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

/**
 * The app's one room with sound and picture:
 *
 *   idle -- connect --> connecting --> connected -- disconnect, or the room closes --> ended
 *                           |-- a step fails --> failed --> ended
 *
 * A visit lasts from one leave to the next. Leaving first ends the visit and frees everything that
 * belongs to it, and only then waits for the line to close: a join that is under way finds its visit
 * over and stops, and a new one has nothing to lose to the old one's end.
 */
export class LiveKitService extends Emitter<MediaEvents> {
  #visit = {};
  #state: LiveKitCallState = 'idle';
  #room?: Room;
  #localStream?: MediaStream;
  #camera?: LocalVideoTrack;
  #microphone?: LocalAudioTrack;
  readonly #people = new RoomPeople((event, payload) => this.emit(event, payload as never));
  #media: LocalMediaState = { micMuted: false, camOff: false };
  #limits: RoomLimits = {};
  #quality: ConnectionQuality = 'good';
  /** Holds from one call to the next. */
  #isSpeakerOn = true;
  #resting = new Set<'microphone' | 'camera'>();

  constructor() {
    super('[LiveKit]');
  }

  getState = () => this.#state;
  getLocalStream = () => this.#localStream;
  getRemoteStreams = this.#people.getStreams;
  getPeople = this.#people.getPeople;
  getLocalMediaState = () => this.#media;
  getRoomLimits = () => this.#limits;
  getHandStates = this.#people.getHands;
  getMicStates = this.#people.getMics;
  getQuality = () => this.#quality;
  isSpeakerOn = () => this.#isSpeakerOn;
  getLocalParticipantId = () => this.#room?.localParticipant.identity || undefined;

  /** Loads what rooms need, so that a join needn't wait for it. */
  initialize = async () => void (await loadLiveKit());

  /** Takes camera and microphone before there is a room; the next join uses them. */
  async prepareLocalStream({ audioOnly = false, cameraOn = true }: JoinOptions = {}) {
    if (this.#localStream) return;
    const visit = this.#visit;
    const stream = await captureStream(!audioOnly && cameraOn);
    if (this.#visit !== visit || this.#localStream) {
      for (const track of stream.getTracks()) track.stop();
      return;
    }
    this.#localStream = stream;
    // What was switched off before there was anything to switch.
    for (const track of stream.getAudioTracks()) track.enabled = !this.#media.micMuted;
    for (const track of stream.getVideoTracks()) track.enabled = !this.#media.camOff;
    this.#setMedia({
      micMuted: this.#media.micMuted || !stream.getAudioTracks().length,
      camOff: this.#media.camOff || !stream.getVideoTracks().length,
    });
    this.emit('localStream', stream);
  }

  /** Answers whether the person is in the room; not when they left meanwhile. Rejects on failure. */
  async connect(code: string, options: JoinOptions = {}): Promise<boolean> {
    if (this.#room) void this.disconnect();
    const visit = this.#visit;
    const isOver = () => this.#visit !== visit;
    try {
      this.#setState('connecting');
      const [liveKit, pass] = await Promise.all([loadLiveKit(), CallApi.getLiveKitToken(code)]);
      if (isOver()) return false;
      if (!pass.token || !pass.url) throw new Error('LiveKit token error');
      this.#limits = { active: pass.active_participants, max: pass.max_participants };
      await this.prepareLocalStream(options);
      if (isOver()) return false;

      const room = new liveKit.Room(roomOptions(liveKit, options.lowRes));
      this.#room = room;
      this.#listenTo(room, liveKit);
      await startCallSound().catch(() => {});
      const rtcConfig = pass.ice_servers?.length ? { iceServers: pass.ice_servers } : undefined;
      await room.connect(pass.url, pass.token, { rtcConfig });
      if (isOver()) return false;
      this.#people.enter(room, this.#media.micMuted);
      await this.#publish(room, liveKit);
      if (isOver()) return false;
      void this.#routeSound(this.#isSpeakerOn);
      this.#setState('connected');
      return true;
    } catch (error) {
      if (isOver()) return false;
      this.#setState('failed');
      const failure = error instanceof Error ? error : new Error(String(error));
      this.emit('error', failure);
      await this.disconnect();
      throw failure;
    }
  }

  async disconnect() {
    const room = this.#room;
    this.#endVisit();
    await room?.disconnect().catch(() => {});
  }

  /** Answers whether the microphone is muted now. Before a join it decides how the person joins. */
  async toggleMute(): Promise<boolean> {
    if (!this.#mayToggle('microphone')) return this.#media.micMuted;
    const micMuted = !this.#media.micMuted;
    try {
      if (micMuted) await this.#microphone?.mute();
      else await this.#microphone?.unmute();
      for (const track of this.#localStream?.getAudioTracks() ?? []) track.enabled = !micMuted;
      this.#setMedia({ ...this.#media, micMuted });
      this.#people.setMic(this.getLocalParticipantId(), micMuted);
    } catch (error) {
      console.error('[LiveKit] toggleMute failed:', reasonOf(error));
    }
    return this.#media.micMuted;
  }

  /** Answers whether the camera is off now. The others then receive a black picture. */
  async toggleVideo(): Promise<boolean> {
    if (!this.#mayToggle('camera')) return this.#media.camOff;
    const camOff = !this.#media.camOff;
    for (const track of this.#localStream?.getVideoTracks() ?? []) track.enabled = !camOff;
    this.#setMedia({ ...this.#media, camOff });
    return camOff;
  }

  /** Turns to the next camera, where there is one. */
  async switchCamera() {
    const visit = this.#visit;
    const stream = this.#localStream;
    const current = stream?.getVideoTracks()[0];
    if (!stream || !current) return;
    const next = await otherCamera(current);
    if (!next) return;
    if (this.#visit !== visit) return next.stop();
    await this.#camera?.replaceTrack(next, true);
    next.enabled = !this.#media.camOff;
    this.#localStream = new MediaStream([...stream.getAudioTracks(), next]);
    this.emit('localStream', this.#localStream);
  }

  /** Answers whether the loudspeaker is on now. */
  async toggleSpeaker(): Promise<boolean> {
    const isOn = !this.#isSpeakerOn;
    if (await this.#routeSound(isOn)) {
      this.#isSpeakerOn = isOn;
      this.emit('speaker', isOn);
    }
    return this.#isSpeakerOn;
  }

  /** Lets masks and backgrounds be drawn into the own picture; false where nothing can draw them. */
  setVideoFxProcessorEnabled(isEnabled: boolean): boolean {
    const camera = this.#localStream?.getVideoTracks()[0];
    if (!camera) return false;
    // Once there it stays: without masks and backgrounds it changes nothing.
    if (!isEnabled) return true;
    try {
      return runFrameProcessor(camera, FX_PROCESSOR);
    } catch (error) {
      console.warn('[LiveKit] Failed to toggle native FX processor:', reasonOf(error));
      return false;
    }
  }

  async setLocalHandRaised(raised: boolean): Promise<boolean> {
    const participantId = this.getLocalParticipantId();
    this.#people.setHand(participantId, raised);
    if (participantId) {
      const message: HandStateMessage = {
        type: 'hand_state',
        participantId,
        raised,
        ts: Date.now(),
      };
      const payload = new TextEncoder().encode(JSON.stringify(message));
      await this.#room?.localParticipant
        .publishData(payload, { reliable: true })
        .catch((error) => console.warn('[LiveKit] Failed to publish hand state:', reasonOf(error)));
    }
    return raised;
  }

  toggleLocalHandRaised = () =>
    this.setLocalHandRaised(!this.#people.hasHand(this.getLocalParticipantId()));

  /** Frees all that belongs to the visit, at once. */
  #endVisit() {
    this.#visit = {};
    const hadRoom = this.#room !== undefined;
    for (const track of this.#localStream?.getTracks() ?? []) track.stop();
    this.#room = undefined;
    if (this.#localStream) {
      this.#localStream = undefined;
      this.emit('localStream', undefined);
    }
    this.#camera = undefined;
    this.#microphone = undefined;
    this.#limits = {};
    this.#resting.clear();
    this.#people.clear();
    this.#setMedia({ micMuted: false, camOff: false });
    this.#setQuality('good');
    if (hadRoom)
      endCallSound().catch((error) => console.warn('[LiveKit] Audio reset:', reasonOf(error)));
    this.#setState('ended');
  }

  async #publish(room: Room, { LocalVideoTrack, LocalAudioTrack, Track }: LiveKitClient) {
    const [camera] = this.#localStream?.getVideoTracks() ?? [];
    const [microphone] = this.#localStream?.getAudioTracks() ?? [];
    const { localParticipant } = room;
    if (camera) {
      this.#camera = new LocalVideoTrack(camera, undefined, true);
      // The library switches a track on as it takes it, a moment after that line.
      await new Promise((resolve) => setTimeout(resolve, 0));
      camera.enabled = !this.#media.camOff;
      const source = Track.Source.Camera;
      await localParticipant.publishTrack(this.#camera, {
        name: 'camera',
        simulcast: true,
        source,
      });
    }
    if (microphone && this.#room === room) {
      this.#microphone = new LocalAudioTrack(microphone, undefined, true);
      if (this.#media.micMuted) await this.#microphone.mute();
      const source = Track.Source.Microphone;
      await localParticipant.publishTrack(this.#microphone, { name: 'microphone', source });
    }
  }

  #listenTo(room: Room, liveKit: LiveKitClient) {
    const { RoomEvent } = liveKit;
    const isHere = () => this.#room === room;
    const setQuality = (quality: ConnectionQuality) => () => {
      if (isHere()) this.#setQuality(quality);
    };
    this.#people.listenTo(room, liveKit, isHere);
    room
      .on(RoomEvent.Reconnecting, setQuality('poor'))
      .on(RoomEvent.SignalReconnecting, setQuality('poor'))
      .on(RoomEvent.Reconnected, setQuality('good'))
      .on(RoomEvent.Disconnected, () => {
        // A failed join ends by itself.
        if (isHere() && this.#state === 'connected') this.#endVisit();
      });
  }

  #mayToggle(what: 'microphone' | 'camera') {
    if (this.#resting.has(what)) return false;
    this.#resting.add(what);
    setTimeout(() => this.#resting.delete(what), TOGGLE_REST);
    return true;
  }

  async #routeSound(isSpeakerOn: boolean) {
    try {
      await setSpeaker(isSpeakerOn);
      return true;
    } catch (error) {
      console.error('[LiveKit] Speaker route:', reasonOf(error));
      return false;
    }
  }

  #setState(state: LiveKitCallState) {
    this.#state = state;
    this.emit('stateChange', state);
  }

  #setMedia(media: LocalMediaState) {
    this.#media = media;
    this.emit('localMediaState', media);
  }

  #setQuality(quality: ConnectionQuality) {
    this.#quality = quality;
    this.emit('connectionQuality', quality);
  }
}

type LiveKitClient = Awaited<ReturnType<typeof loadLiveKit>>;

function roomOptions({ VideoPresets }: LiveKitClient, isLow = false): RoomOptions {
  const { h180, h360, h540, h720 } = VideoPresets;
  return {
    adaptiveStream: true,
    dynacast: true,
    // One connection for each direction: rooms that know no other way refuse the rest first.
    singlePeerConnection: false,
    videoCaptureDefaults: { resolution: (isLow ? h540 : h720).resolution, facingMode: 'user' },
    publishDefaults: {
      simulcast: true,
      videoSimulcastLayers: isLow ? [h180, h360] : [h360, h720],
      videoCodec: 'vp8',
    },
  };
}
