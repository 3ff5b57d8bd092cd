import type { Area } from '../core/area.ts';
import { ApiNotifications } from './ApiNotifications.ts';
import { addDemo } from './demo.ts';
import { tables } from './tables.ts';

export const notifications = {
  scripts: {
    '/notifications/ApiNotifications.php': ApiNotifications,
  },
  tables,
  addDemo,
} satisfies Area;
