import type { Area } from '../core/area.ts';
import { ApiReals } from './ApiReals.ts';

export const reals = {
  scripts: {
    '/reals/ApiReals.php': ApiReals,
  },
} satisfies Area;
