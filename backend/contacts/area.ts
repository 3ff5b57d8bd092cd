import type { Area } from '../core/area.ts';
import { ApiContacts } from './ApiContacts.ts';
import { addDemo } from './demo.ts';
import { addRoutes } from './routes.ts';
import { tables } from './tables.ts';

export const contacts = {
  scripts: {
    '/contacts/ApiContacts.php': ApiContacts,
  },
  tables,
  addRoutes,
  addDemo,
} satisfies Area;
