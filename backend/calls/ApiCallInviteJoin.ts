import { z } from 'zod';
import type { CallInviteJoin } from '../../src/server/contracts/calls.ts';
import type { Answers } from '../core/script.ts';

type Room = { max_participants: number; active_participants: number; ended_at: number };

/** Whether somebody who taps an invitation to a call still finds the room open and a place in it. */
export const ApiCallInviteJoin: Answers<CallInviteJoin> = {
  GET: {
    input: { room: z.string().regex(/^[\w-]{1,200}$/) },
    run: ({ input, services }) => {
      const room = services.store.get<Room>('SELECT * FROM call_rooms WHERE code = :room', input);
      if (!room || room.ended_at) return { state: 'closed' };
      const { max_participants, active_participants } = room;
      const state = active_participants < max_participants ? 'open' : 'full';
      return { state, max_participants, active_participants };
    },
  },
};
