import type { Area } from '../core/area.ts';
import { ApiCallInviteJoin } from './ApiCallInviteJoin.ts';
import { addDemo } from './demo.ts';
import { tables } from './tables.ts';

export const calls = {
  scripts: {
    '/live/ApiCallInviteJoin.php': ApiCallInviteJoin,
  },
  tables,
  addDemo,
} satisfies Area;
