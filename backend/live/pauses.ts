import type { RoomStats } from '../../src/server/contracts/live.ts';
import type { Services } from '../core/services.ts';
import { SECOND } from '../core/time.ts';
import type { Live } from './lives.ts';

/** What a pause keeps in its live's row; media are paths on this server. */
export type Pause = {
  message: string;
  media: string;
  media_type: RoomStats['pause_media_type'];
  audio: string;
  cta_url: string;
  cta_label: string;
  ends_at: number;
};

type Shown = Omit<RoomStats, 'viewers' | 'like_count' | 'earnings' | 'is_active'>;

/** The pause as viewers see it. It stays until the streamer is back, even when its time is over. */
export function readPause({ now }: Services, origin: string, { pause }: Live): Shown {
  const kept: Pause | undefined = pause ? JSON.parse(pause) : undefined;
  const complete = (path: string | undefined) => (path ? `${origin}${path}` : '');
  return {
    paused: !!kept,
    pause_message: kept?.message ?? '',
    pause_cta_url: kept?.cta_url ?? '',
    pause_cta_label: kept?.cta_label ?? '',
    pause_media_url: complete(kept?.media),
    pause_media_type: kept?.media_type ?? '',
    pause_audio_url: complete(kept?.audio),
    pause_seconds_left: kept ? Math.max(0, Math.ceil((kept.ends_at - now()) / SECOND)) : 0,
  };
}

export const setPause = ({ store }: Services, room: string, pause: Pause | null) =>
  store.run('UPDATE lives SET pause = :pause WHERE room = :room', {
    room,
    pause: pause && JSON.stringify(pause),
  });
