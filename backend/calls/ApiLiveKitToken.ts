import type { MediaRoomTokens } from '../../src/server/contracts/calls.ts';
import { type Answers, Refusal } from '../core/script.ts';
import { findPerson, photoUrl } from '../profile/people.ts';
import { roomCode } from './ApiCallInviteJoin.ts';
import { refuseStranger, roomState } from './callRooms.ts';
import { mediaRooms } from './mediaRooms.ts';

/** Lets somebody into a room where they belong, as long as it has a place. */
export const ApiLiveKitToken: Answers<MediaRoomTokens> = {
  GET: {
    input: { room: roomCode },
    run: async ({ input: { room }, caller, services, origin }) => {
      const identity = String(caller.userId);
      refuseStranger(services, room, caller.userId);
      const rooms = await mediaRooms(services).enter();
      const isInside = rooms.participantsOf(room).some((one) => one.identity === identity);
      const { state, max, present } = roomState(services, room);
      const places = { max_participants: max, active_participants: present };
      if (state === 'full' && !isInside)
        throw new Refusal({ error: 'Group call room is full', ...places }, 403);

      const person = findPerson(services, caller.userId);
      const name = person?.pseudo ?? '';
      const photo = photoUrl(origin, person?.photo ?? '');
      const metadata = JSON.stringify({ pseudo: name, photo });
      const token = await rooms.tokenFor({ room, identity, name, metadata, maxParticipants: max });
      const url = origin.replace(/^http/, 'ws');
      return { token, url, room, identity, name, photo, ...places, ice_servers: [] };
    },
  },
};
