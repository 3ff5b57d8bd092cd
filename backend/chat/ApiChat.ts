import type { Script } from '../core/script.ts';
import { direct } from './direct.ts';
import { groups } from './groups/groups.ts';
import { groupMessages } from './groups/messages.ts';
import { moderation } from './groups/moderation.ts';
import { settings } from './settings.ts';

export const ApiChat: Script = {
  ...direct,
  ...settings,
  ...groups,
  ...groupMessages,
  ...moderation,
};
