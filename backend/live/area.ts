import type { Area } from '../core/area.ts';
import { ApiCoStream } from './ApiCoStream.ts';
import { ApiLiveStream } from './ApiLiveStream.ts';
import { ApiVayLive } from './ApiVayLive.ts';
import { ApiVayLiveChat } from './ApiVayLiveChat.ts';
import { addDemo } from './demo.ts';
import { addRoutes } from './routes.ts';
import { tables } from './tables.ts';

export const live = {
  scripts: {
    '/live/ApiVayLive.php': ApiVayLive,
    '/live/ApiVayLiveChat.php': ApiVayLiveChat,
    '/live/ApiLiveStream.php': ApiLiveStream,
    '/live/ApiCoStream.php': ApiCoStream,
  },
  tables,
  addRoutes,
  addDemo,
} satisfies Area;
