import type { Area } from '../core/area.ts';
import { addPages } from './pages.ts';
import { addUpdate } from './update.ts';

/** The product's web site, as far as the app needs it. */
export const site = {
  scripts: {},
  addRoutes: (server) => {
    addPages(server);
    addUpdate(server);
  },
} satisfies Area;
