import type { Area } from '../core/area.ts';
import { ApiStore } from './ApiStore.ts';
import { addDemo } from './demo.ts';
import { tables } from './tables.ts';

export const store = {
  scripts: { '/store/ApiStore.php': ApiStore },
  tables,
  addDemo,
} satisfies Area;
