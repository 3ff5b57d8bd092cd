import { z } from 'zod';
import { forUser, type Script } from '../core/script.ts';

type Room = { max_participants: number; active_participants: number; ended_at: number };

/** Whether somebody who taps an invitation to a call still finds the room open and a place in it. */
export const ApiCallInviteJoin: Script = {
  GET: forUser({ room: z.string().regex(/^[\w-]{1,200}$/) }, ({ input, services }) => {
    const room = services.store.get<Room>('SELECT * FROM call_rooms WHERE code = :room', input);
    if (!room || room.ended_at) return { success: true, state: 'closed' };
    const { max_participants, active_participants } = room;
    const state = active_participants < max_participants ? 'open' : 'full';
    return { success: true, state, max_participants, active_participants };
  }),
};
