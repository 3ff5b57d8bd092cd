import type { Nothing } from '../contract.ts';

export type LiveAccess = 'public' | 'private' | 'event';

/** A live as discovery lists it. */
export type LiveRoom = {
  room_code: string;
  title: string;
  streamer_id: number;
  streamer_name: string;
  streamer_avatar: string;
  /** A still of the last seconds, without a query: the app adds one to see a new one. */
  thumbnail_url: string;
  viewers: number;
  like_count: number;
  followers: number;
  is_following: boolean;
  /** Empty until a locked room has let the reader in. */
  hls_url: string;
  is_event: boolean;
  /** The event whose ticket opens it. */
  event_id?: number;
  access_type: LiveAccess;
  has_password: boolean;
  is_private: boolean;
  is_phone_stream: boolean;
};

type InRoom = { room_code: string };

export type RoomStats = {
  viewers: number;
  like_count: number;
  /** Coins; for the streamer alone. */
  earnings: number;
  is_active: boolean;
  paused: boolean;
  pause_message: string;
  pause_cta_url: string;
  pause_cta_label: string;
  pause_media_url: string;
  pause_media_type: 'image' | 'spot' | 'video' | '';
  pause_audio_url: string;
  pause_seconds_left: number;
};

export type Lives = {
  list: { send: Nothing; reply: { streams: LiveRoom[] } };
  featured: { send: { limit: number }; reply: { streams: LiveRoom[] } };
  top_streamers: { send: { limit: number }; reply: { streamers: LiveRoom[] } };
  join_check: { send: InRoom & { password: string }; reply: Nothing };
  go_live: {
    send: {
      title: string;
      room_type: string;
      access_type: LiveAccess;
      password: string;
      visibilita: 'pubblico' | 'privato';
      restrizioni_eta: string | number | boolean;
      max_participants: number;
    };
    reply: InRoom & { rtmp_url: string; hls_url: string; server_hostname: string };
  };
  /** One room, or all that the person has open. */
  end_live: { send: Partial<InRoom>; reply: Nothing };
  room_stats: { send: InRoom; reply: RoomStats };
  follow: { send: { streamer_id: number }; reply: { isFollowing: boolean; followers: number } };
  unfollow: { send: { streamer_id: number }; reply: { isFollowing: boolean; followers: number } };
};

export type StreamPlatform = 'youtube' | 'twitch' | 'facebook';

export type StreamCredential = { has_key: boolean; stream_key: string; enabled: boolean };

export type StreamSettings = {
  fps: number;
  /** "1280x720" */
  resolution: string;
  bitrate: number;
  audio_quality: string;
  mic_volume: number;
  game_volume: number;
};

export type LiveStreaming = {
  credentials: {
    send: Nothing;
    reply: { data: Partial<Record<StreamPlatform, StreamCredential>> };
  };
  servers: { send: Nothing; reply: { servers: { hostname: string; status: 'online' }[] } };
  'GET settings': { send: Nothing; reply: { settings: StreamSettings } };
  'POST settings': { send: Partial<StreamSettings>; reply: Nothing };
  /** An empty key is deleted. */
  update_key: { send: { platform: StreamPlatform; stream_key: string }; reply: Nothing };
  set_targets: { send: { platforms: StreamPlatform[] }; reply: Nothing };
};

export type ChatLine = {
  messageId: string;
  type: 'message' | 'donation';
  sender: string;
  message: string;
  avatar: string;
  platform: string;
  is_owner: boolean;
};

export type PinnedLine = Pick<ChatLine, 'messageId' | 'sender' | 'message'>;

export type LiveChat = {
  /** Oldest first; with `since` only what follows that line. */
  history: {
    send: InRoom & { since?: string };
    reply: { messages: ChatLine[]; like_count: number; pinned: PinnedLine | null };
  };
  send: { send: InRoom & { message: string }; reply: { message: ChatLine } };
  like: { send: InRoom & { count: number }; reply: { like_count: number } };
  /** An empty id takes the pin away. */
  pin: { send: InRoom & { messageId: string }; reply: { pinned: PinnedLine | null } };
  donate: { send: InRoom & { amount: number }; reply: { balance: number } };
};

/** What viewers see while the streamer is away. */
export type PauseMode = 'image' | 'spot' | 'video';

export type LivePauses = {
  /**
   * `mark_only` says that the camera stops in a moment. Sent again for the same pause, an empty
   * message and a length of 0 keep what there is.
   */
  pause_live: {
    send: InRoom & {
      mode: PauseMode;
      /** 0 leaves the choice to the back end. */
      asset_id: number;
      message: string;
      duration_sec: number;
      mark_only: boolean;
    };
    reply: Nothing;
  };
  /** With `keep_paused` viewers wait a little longer, until the picture is back. */
  resume_live: { send: InRoom & { keep_paused: boolean }; reply: Nothing };
};
