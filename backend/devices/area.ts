import type { Area } from '../core/area.ts';
import { ApiDeviceLink } from './ApiDeviceLink.ts';
import { addRoutes } from './routes.ts';
import { tables } from './tables.ts';

export const devices = {
  scripts: { '/auth/ApiDeviceLink.php': ApiDeviceLink },
  tables,
  addRoutes,
} satisfies Area;
