import type { Chat } from '../../src/server/contracts/chat.ts';
import type { GroupModeration, Groups } from '../../src/server/contracts/groups.ts';
import type { Answers } from '../core/script.ts';
import { direct } from './direct.ts';
import { groups } from './groups/groups.ts';
import { groupMessages } from './groups/messages.ts';
import { moderation } from './groups/moderation.ts';
import { settings } from './settings.ts';

export const ApiChat: Answers<Chat & Groups & GroupModeration> = {
  ...direct,
  ...settings,
  ...groups,
  ...groupMessages,
  ...moderation,
};
