import type { Area } from '../core/area.ts';
import { ApiChat } from './ApiChat.ts';
import { ApiEmoji } from './ApiEmoji.ts';
import { ApiTroll } from './ApiTroll.ts';
import { ApiWebSocketToken } from './ApiWebSocketToken.ts';
import { addDemo } from './demo.ts';
import { ephemeral_settings } from './ephemeral_settings.ts';
import { addRoutes } from './routes.ts';
import { tables } from './tables.ts';
import { download_chat_pdf } from './transcript/download_chat_pdf.ts';

export const chat = {
  scripts: {
    '/chat/ApiChat.php': ApiChat,
    '/chat/ApiEmoji.php': ApiEmoji,
    '/chat/ApiTroll.php': ApiTroll,
    '/chat/ApiWebSocketToken.php': ApiWebSocketToken,
    '/script_php/download_chat_pdf.php': download_chat_pdf,
    '/script_php/ephemeral_settings.php': ephemeral_settings,
  },
  tables,
  addRoutes,
  addDemo,
} satisfies Area;
