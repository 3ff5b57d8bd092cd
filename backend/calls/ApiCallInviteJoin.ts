import { z } from 'zod';
import type { CallInviteJoin } from '../../src/server/contracts/calls.ts';
import type { Answers } from '../core/script.ts';
import { roomState } from './callRooms.ts';

export const roomCode = z.string().regex(/^[\w-]{1,200}$/);

export const ApiCallInviteJoin: Answers<CallInviteJoin> = {
  GET: {
    input: { room: roomCode },
    run: ({ input, services }) => {
      const { state, max, present } = roomState(services, input.room);
      if (state === 'closed') return { state };
      return { state, max_participants: max, active_participants: present };
    },
  },
};
