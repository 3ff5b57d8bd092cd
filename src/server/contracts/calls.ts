/** Whether somebody who taps an invitation to a call still finds the room open and a place in it. */
export type CallInviteJoin = {
  GET: {
    send: { room: string };
    reply: {
      /** "closed" and "full" refuse; any other state can be joined. */
      state: string;
      max_participants?: number;
      active_participants?: number;
    };
  };
};
