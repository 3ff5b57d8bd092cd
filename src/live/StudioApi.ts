import { ApiError, scriptClient } from '../server/client';
import type { Lives } from '../server/contracts/live.ts';

/** The refusal's code says what to do: "subscription_required" leads to the plans. */
const lives = scriptClient('/live/ApiVayLive.php', ({ ok, body }) => {
  if (!ok || !body.success) throw new ApiError(body.message ?? '', { code: body.error });
});
const pauses = scriptClient('/live/ApiCoStream.php');

export const StudioApi = {
  goLive: (live: Lives['go_live']['send'], key: string) => lives.write('go_live', live, { key }),
  /** Never fails towards the caller: whoever leaves doesn't wait. */
  endLive: async (room_code: string) => {
    await lives.write('end_live', { room_code }).catch(() => {});
  },
  pause: (room_code: string, message: string, duration_sec: number) =>
    pauses.write('pause_live', {
      room_code,
      mode: 'image',
      asset_id: 0,
      message,
      duration_sec,
      mark_only: false,
    }),
  resume: (room_code: string) => pauses.write('resume_live', { room_code, keep_paused: false }),
};
