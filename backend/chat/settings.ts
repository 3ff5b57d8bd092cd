import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { z } from 'zod';
import type { Chat, ChatSettings, ChatSound } from '../../src/server/contracts/chat.ts';
import type { Answers } from '../core/script.ts';
import type { Services } from '../core/services.ts';

const SOUNDS = JSON.parse(
  readFileSync(join(import.meta.dirname, '../media/audio/message/sounds.json'), 'utf8'),
) as Pick<ChatSettings, 'notification_sounds' | 'call_sounds'>;

type Choice = Omit<ChatSettings, keyof typeof SOUNDS>;

const DEFAULTS: Choice = {
  option_notification_sound: 1,
  option_call_sound: 1,
  option_troll_effects: 1,
  sound_received: 'message_received.mp3',
  sound_sent: 'message_sent.mp3',
  sound_call: 'ringtone_1.mp3',
};

export function readChatSettings({ store }: Services, userId: number): Choice {
  const row = store.get<{ settings: string }>(
    'SELECT settings FROM chat_settings WHERE user_id = :userId',
    { userId },
  );
  return { ...DEFAULTS, ...(JSON.parse(row?.settings ?? '{}') as Partial<Choice>) };
}

/** The settings with the sounds to choose from, which the back end alone knows. */
function withSounds(origin: string, choice: Choice): ChatSettings {
  const complete = (sounds: ChatSound[]) =>
    sounds.map((sound) => ({ ...sound, url: `${origin}${sound.url}` }));
  return {
    ...choice,
    notification_sounds: complete(SOUNDS.notification_sounds),
    call_sounds: complete(SOUNDS.call_sounds),
  };
}

// The app reads a switch as on only when it is the number 1.
const option = z.coerce
  .number()
  .pipe(z.literal([0, 1]))
  .optional();
const sound = (sounds: ChatSound[]) => z.enum(sounds.map(({ name }) => name)).optional();

type Settings = Pick<Chat, 'GET chat_settings' | 'POST chat_settings'>;

export const settings: Answers<Settings> = {
  'GET chat_settings': {
    input: {},
    run: ({ caller, services, origin }) => ({
      settings: withSounds(origin, readChatSettings(services, caller.userId)),
    }),
  },

  'POST chat_settings': {
    input: {
      option_notification_sound: option,
      option_call_sound: option,
      option_troll_effects: option,
      sound_received: sound(SOUNDS.notification_sounds),
      sound_sent: sound(SOUNDS.notification_sounds),
      sound_call: sound(SOUNDS.call_sounds),
    },
    run: ({ input, caller, services, origin }) => {
      const { userId } = caller;
      const sent = Object.entries(input).filter(([, value]) => value !== undefined);
      const choice = { ...readChatSettings(services, userId), ...Object.fromEntries(sent) };
      services.store.run(
        'INSERT OR REPLACE INTO chat_settings (user_id, settings) VALUES (:userId, :settings)',
        { userId, settings: JSON.stringify(choice) },
      );
      return { settings: withSounds(origin, choice) };
    },
  },
};
