import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import type { Script } from './core/script.ts';
import type { Services } from './core/services.ts';
import type { Tables } from './core/store.ts';

/**
 * The areas of the interface, in the order in which their tables and demo data are made. An area
 * is a folder with one module per endpoint script (`auth/ApiLogin.ts` answers
 * `/api/auth/ApiLogin.php`) and, where it needs them:
 * - `tables.ts` with `tables`: its tables,
 * - `routes.ts` with `addRoutes`: sockets, pages and files beside the scripts,
 * - `demo.ts` with `addDemo`: what a new data folder starts with.
 */
const AREAS = ['auth', 'profile', 'contacts', 'chat', 'calendar', 'notifications', 'live', 'reals'];

/** Scripts outside `/api`, under `/script_php`. */
const PAGE_SCRIPTS = 'script_php';

export type Area = {
  name: string;
  scripts: Map<string, Script>;
  tables?: Tables;
  addRoutes?: (server: FastifyInstance, services: Services) => void | Promise<void>;
  addDemo?: (services: Services) => void | Promise<void>;
};

export async function loadAreas(): Promise<Area[]> {
  const areas: Area[] = [];
  for (const name of [...AREAS, PAGE_SCRIPTS]) {
    const folder = join(import.meta.dirname, name);
    const area: Area = { name, scripts: new Map() };
    const prefix = name === PAGE_SCRIPTS ? '/script_php' : `/api/${name}`;
    for (const file of readdirSync(folder)) {
      const module = /^([A-Za-z_]+)\.ts$/.exec(file)?.[1];
      if (!module) continue;
      const exported = (await import(`./${name}/${file}`)) as Record<string, unknown>;
      if (module === 'tables') area.tables = exported.tables as Tables;
      else if (module === 'routes') area.addRoutes = exported.addRoutes as Area['addRoutes'];
      else if (module === 'demo') area.addDemo = exported.addDemo as Area['addDemo'];
      else if (exported[module] && (module.startsWith('Api') || name === PAGE_SCRIPTS))
        area.scripts.set(`${prefix}/${module}.php`, exported[module] as Script);
    }
    areas.push(area);
  }
  return areas;
}
