import type { Area } from '../core/area.ts';
import { addDemo } from './demo.ts';
import { checkLedger } from './ledger.ts';
import { tables } from './tables.ts';

export const money = {
  scripts: {},
  tables,
  addRoutes: (_server, services) => checkLedger(services),
  addDemo,
} satisfies Area;
