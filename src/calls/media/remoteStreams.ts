import type { RemoteParticipant, RemoteVideoTrack } from 'livekit-client';

export type RoomPerson = {
  participantId: string;
  participantName?: string;
  participantPhoto?: string;
};

/** Somebody else's camera in the room. */
export type RemoteStreamEntry = RoomPerson & {
  id: string;
  stream: MediaStream;
  track: RemoteVideoTrack;
};

/** Name and photo as the back end wrote them into the room. */
export function readPerson({ metadata, name }: Pick<RemoteParticipant, 'metadata' | 'name'>) {
  try {
    const { pseudo, photo } = JSON.parse(metadata || '{}') as Record<string, unknown>;
    return {
      participantName: (typeof pseudo === 'string' && pseudo) || name,
      participantPhoto: typeof photo === 'string' ? photo : undefined,
    };
  } catch {
    return { participantName: name };
  }
}

/** A camera keeps its place when it comes again under the same id. */
export function withEntry(
  entries: readonly RemoteStreamEntry[],
  entry: RemoteStreamEntry,
): RemoteStreamEntry[] {
  const isKnown = entries.some(({ id }) => id === entry.id);
  return isKnown
    ? entries.map((other) => (other.id === entry.id ? entry : other))
    : [...entries, entry];
}
