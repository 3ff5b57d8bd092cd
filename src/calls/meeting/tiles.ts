import type { RemoteVideoTrack } from 'livekit-client';
import type { RemoteStreamEntry, RoomPerson } from '../media/remoteStreams';

export type MeetingTile = {
  id: string;
  participantId: string;
  name: string;
  photo?: string;
  isLocal: boolean;
  /** None for people without a camera. */
  stream?: MediaStream;
  track?: RemoteVideoTrack;
};

const ME = 'local';

type Room = {
  localStream: MediaStream | undefined;
  remoteStreams: readonly RemoteStreamEntry[];
  people: readonly RoomPerson[];
  /** The own name in the room; none before the join. */
  myId?: string;
  myName: string;
  myPhoto?: string;
  /** What somebody without a name is called. */
  unnamed: string;
};

/**
 * Everybody in the room: oneself, then the cameras in the order in which they came, then those who
 * have none. Nobody may listen without being seen to be there.
 */
export function tilesOf(room: Room): MeetingTile[] {
  const { localStream, remoteStreams, people, myId = ME, myName, myPhoto, unnamed } = room;
  const isShown = (person: RoomPerson) =>
    remoteStreams.some(({ participantId }) => participantId === person.participantId);
  const others: (RoomPerson & Partial<RemoteStreamEntry>)[] = [
    ...remoteStreams,
    ...people.filter((person) => !isShown(person)),
  ];
  const me: MeetingTile = {
    id: ME,
    participantId: myId,
    name: myName,
    photo: myPhoto,
    isLocal: true,
    stream: localStream?.getVideoTracks().length ? localStream : undefined,
  };
  return [
    ...(localStream ? [me] : []),
    ...others.map(({ id, participantId, participantName, participantPhoto, stream, track }) => ({
      id: id ?? participantId,
      participantId,
      name: participantName || unnamed,
      photo: participantPhoto,
      isLocal: false,
      stream,
      track,
    })),
  ];
}

/** The large tile: the chosen one while it is there, else the first of the others, else oneself. */
export const focusOf = (tiles: readonly MeetingTile[], chosen: string | null) =>
  tiles.find(({ id }) => id === chosen) ?? tiles.find(({ isLocal }) => !isLocal) ?? tiles[0];
