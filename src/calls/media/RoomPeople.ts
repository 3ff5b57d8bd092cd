import type {
  Participant,
  RemoteParticipant,
  RemoteTrack,
  RemoteTrackPublication,
  Room,
  TrackPublication,
} from 'livekit-client';
import type { loadLiveKit } from '../../platform/mediaRoom';
import { playSound, stopSound } from '../../platform/mediaRoom';
import { type Flags, NO_FLAGS, readHand, withFlag, withoutFlag } from './flags';
import { type RemoteStreamEntry, type RoomPerson, readPerson, withEntry } from './remoteStreams';

export type PeopleEvents = {
  /** The others' cameras, in the order in which they came. */
  remoteStreams: readonly RemoteStreamEntry[];
  /** The others in the room, with a camera or without. */
  people: readonly RoomPerson[];
  handStates: Flags;
  micStates: Flags;
};

type Tell = <Name extends keyof PeopleEvents>(event: Name, payload: PeopleEvents[Name]) => void;

/** The own hand and microphone before the room has given the person a name. */
const ME = 'local';

/** Somebody whose microphone comes later counts as heard until then. */
function isMuted(person: Participant): boolean {
  const [microphone] = person.audioTrackPublications.values();
  return microphone?.isMuted ?? false;
}

/** Who is in the room: their cameras, raised hands and microphones. */
export class RoomPeople {
  readonly #tell: Tell;
  #streams: PeopleEvents['remoteStreams'] = [];
  #people: PeopleEvents['people'] = [];
  #hands = NO_FLAGS;
  #mics = NO_FLAGS;

  constructor(tell: Tell) {
    this.#tell = tell;
  }

  getStreams = () => this.#streams;
  getPeople = () => this.#people;
  getHands = () => this.#hands;
  getMics = () => this.#mics;

  setHand = (identity = ME, isRaised: boolean) =>
    this.#setHands(withFlag(this.#hands, identity, isRaised));

  setMic = (identity = ME, isOff: boolean) => this.#setMics(withFlag(this.#mics, identity, isOff));

  hasHand = (identity = ME) => this.#hands[identity] ?? false;

  /** Whoever was there first has hands and microphones too. */
  enter({ localParticipant, remoteParticipants }: Room, isMicMuted: boolean) {
    const me = localParticipant.identity;
    const hasHand = this.hasHand();
    this.#setHands(withFlag(withoutFlag(this.#hands, ME), me, hasHand));
    this.#setMics(withFlag(withoutFlag(this.#mics, ME), me, isMicMuted));
    for (const person of remoteParticipants.values()) this.#meet(person);
  }

  clear() {
    this.#setStreams([]);
    this.#setPeople([]);
    this.#setHands(NO_FLAGS);
    this.#setMics(NO_FLAGS);
  }

  /** What a room that was left still has to say concerns nobody: `isHere` tells. */
  listenTo(
    room: Room,
    { RoomEvent }: Awaited<ReturnType<typeof loadLiveKit>>,
    isHere: () => boolean,
  ) {
    const whileHere =
      <Args extends unknown[]>(listener: (...args: Args) => void) =>
      (...args: Args) => {
        if (isHere()) listener(...args);
      };
    const followMic = whileHere((publication: TrackPublication, person: Participant) => {
      if (publication.kind === 'audio') this.setMic(person.identity, publication.isMuted);
    });
    room
      .on(
        RoomEvent.TrackSubscribed,
        whileHere((track, publication, person) => {
          if (track.kind === 'audio') playSound(track);
          else this.#show(track, publication, person);
        }),
      )
      .on(RoomEvent.TrackUnsubscribed, (track, { trackSid }) => {
        stopSound(track);
        if (isHere()) this.#keepStreams(({ id }) => id !== (trackSid || track.sid));
      })
      .on(
        RoomEvent.ParticipantConnected,
        whileHere((person) => this.#meet(person)),
      )
      .on(
        RoomEvent.ParticipantDisconnected,
        whileHere(({ identity }) => this.#forget(identity)),
      )
      .on(RoomEvent.TrackPublished, followMic)
      .on(RoomEvent.TrackMuted, followMic)
      .on(RoomEvent.TrackUnmuted, followMic)
      .on(
        RoomEvent.ActiveSpeakersChanged,
        // Whoever speaks has been given the word.
        whileHere((speakers) => {
          for (const { identity } of speakers) this.setHand(identity, false);
        }),
      )
      .on(
        RoomEvent.DataReceived,
        whileHere((payload, sender) => {
          const isRaised = readHand(payload, sender?.identity);
          if (sender && isRaised !== undefined) this.setHand(sender.identity, isRaised);
        }),
      );
  }

  #meet(person: RemoteParticipant) {
    const { identity } = person;
    const others = this.#people.filter(({ participantId }) => participantId !== identity);
    this.#setPeople([...others, { participantId: identity, ...readPerson(person) }]);
    this.setMic(identity, isMuted(person));
  }

  #forget(identity: string) {
    const isOther = ({ participantId }: RoomPerson) => participantId !== identity;
    this.#keepStreams(isOther);
    this.#setPeople(this.#people.filter(isOther));
    this.#setHands(withoutFlag(this.#hands, identity));
    this.#setMics(withoutFlag(this.#mics, identity));
  }

  #show(track: RemoteTrack, { trackSid }: RemoteTrackPublication, person: RemoteParticipant) {
    const entry = {
      id: trackSid || track.sid || `${person.identity}-${Date.now()}`,
      stream: new MediaStream([track.mediaStreamTrack]),
      track: track as RemoteStreamEntry['track'],
      participantId: person.identity,
      ...readPerson(person),
    };
    this.#setStreams(withEntry(this.#streams, entry));
  }

  #keepStreams(isKept: (entry: RemoteStreamEntry) => boolean) {
    const kept = this.#streams.filter(isKept);
    if (kept.length < this.#streams.length) this.#setStreams(kept);
  }

  #setStreams(streams: PeopleEvents['remoteStreams']) {
    this.#streams = streams;
    this.#tell('remoteStreams', streams);
  }

  #setPeople(people: PeopleEvents['people']) {
    this.#people = people;
    this.#tell('people', people);
  }

  #setHands(hands: Flags) {
    if (hands === this.#hands) return;
    this.#hands = hands;
    this.#tell('handStates', hands);
  }

  #setMics(mics: Flags) {
    if (mics === this.#mics) return;
    this.#mics = mics;
    this.#tell('micStates', mics);
  }
}
