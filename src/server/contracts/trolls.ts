/** One effect to tease somebody with. */
export type TrollItem = {
  item_id: number;
  title: string;
  description?: string;
  /** The kind of effect, which `composeScene` turns into what is played. */
  effect: string;
  /** "duration_ms=3000;emoji=heart" */
  effect_params?: string;
  /** The sound's address on the media server. */
  audio?: string;
  visual?: { path: string };
  is_seasonal?: boolean | 0 | 1;
};

export type TrollCategory = { action_key: string; items: TrollItem[] };

/** An effect as it is played, titled in the receiver's language. */
export type TrollPayload = {
  client_effect: string;
  effect_params: string;
  title: string;
  audio_path: string;
  visual?: { path: string };
};

export type Trolls = {
  catalog: { send: { locale: string }; reply: { categories: TrollCategory[] } };
  send: {
    send: { to_user_id: number; item_id: number; action_key?: string };
    reply: { inbox_id: number; payload: TrollPayload; sender: { id: number; pseudo: string } };
  };
  inbox: {
    send: { since_id?: number; limit?: number; unread?: number };
    reply: { items: { inbox_id: number; fromUserId: number; payload: TrollPayload }[] };
  };
  ack: { send: { inbox_id: number }; reply: { acknowledged: boolean } };
};
