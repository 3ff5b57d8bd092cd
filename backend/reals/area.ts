import type { Area } from '../core/area.ts';
import { ApiReals } from './ApiReals.ts';
import { addDemo } from './demo.ts';
import { addRoutes } from './routes.ts';
import { tables } from './tables.ts';

export const reals = {
  scripts: {
    '/reals/ApiReals.php': ApiReals,
  },
  tables,
  addRoutes,
  addDemo,
} satisfies Area;
