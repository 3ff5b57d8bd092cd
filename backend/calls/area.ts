import type { Area } from '../core/area.ts';
import { ApiCallInviteJoin } from './ApiCallInviteJoin.ts';
import { ApiLiveKitToken } from './ApiLiveKitToken.ts';
import { ApiVideoCall } from './ApiVideoCall.ts';
import { addDemo } from './demo.ts';
import { addRoutes } from './routes.ts';
import { tables } from './tables.ts';

export const calls = {
  scripts: {
    '/live/ApiCallInviteJoin.php': ApiCallInviteJoin,
    '/live/ApiLiveKitToken.php': ApiLiveKitToken,
    '/live/ApiVideoCall.php': ApiVideoCall,
  },
  tables,
  addRoutes,
  addDemo,
} satisfies Area;
