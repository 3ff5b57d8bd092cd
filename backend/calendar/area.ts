import type { Area } from '../core/area.ts';
import { ApiCalendar } from './ApiCalendar.ts';
import { addDemo } from './demo.ts';
import { addRoutes } from './routes.ts';
import { tables } from './tables.ts';

export const calendar = {
  scripts: {
    '/calendar/ApiCalendar.php': ApiCalendar,
  },
  tables,
  addRoutes,
  addDemo,
} satisfies Area;
