import type { Area } from '../core/area.ts';
import { ApiDeviceToken } from './ApiDeviceToken.ts';
import { ApiPresence } from './ApiPresence.ts';
import { ApiProfile } from './ApiProfile.ts';
import { ApiUserProfile } from './ApiUserProfile.ts';
import { addRoutes } from './routes.ts';
import { tables } from './tables.ts';

export const profile = {
  scripts: {
    '/profile/ApiDeviceToken.php': ApiDeviceToken,
    '/profile/ApiPresence.php': ApiPresence,
    '/profile/ApiProfile.php': ApiProfile,
    '/profile/ApiUserProfile.php': ApiUserProfile,
  },
  tables,
  addRoutes,
} satisfies Area;
