import { auth } from './auth/area.ts';
import { calendar } from './calendar/area.ts';
import { calls } from './calls/area.ts';
import { chat } from './chat/area.ts';
import { contacts } from './contacts/area.ts';
import type { Area, ScriptAnswers } from './core/area.ts';
import { devices } from './devices/area.ts';
import { live } from './live/area.ts';
import { money } from './money/area.ts';
import { notifications } from './notifications/area.ts';
import { profile } from './profile/area.ts';
import { reals } from './reals/area.ts';
import { site } from './site/area.ts';
import { store } from './store/area.ts';

/** The features, in the order in which their tables and demo data are made. */
export const AREAS: readonly Area[] = [
  auth,
  devices,
  profile,
  money,
  contacts,
  chat,
  calls,
  calendar,
  notifications,
  reals,
  store,
  live,
  site,
];

/** Every script that the app may ask; one that no area answers is missed here by its name. */
export const SCRIPTS: ScriptAnswers = {
  ...auth.scripts,
  ...devices.scripts,
  ...profile.scripts,
  ...money.scripts,
  ...contacts.scripts,
  ...chat.scripts,
  ...calendar.scripts,
  ...notifications.scripts,
  ...calls.scripts,
  ...reals.scripts,
  ...store.scripts,
  ...live.scripts,
};
