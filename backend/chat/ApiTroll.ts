import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { z } from 'zod';
import type { Trolls } from '../../src/server/contracts/trolls.ts';
import { areApart } from '../contacts/blocks.ts';
import { type Answers, id, Refusal } from '../core/script.ts';
import { findPerson } from '../profile/people.ts';
import { readChatSettings } from './settings.ts';

type Texts = Record<string, string>;

type Item = {
  item_id: number;
  title: Texts;
  description: Texts;
  effect: string;
  effect_params: string;
  audio?: string;
  visual?: { path: string };
  is_seasonal: 0 | 1;
};

const { categories: CATEGORIES } = JSON.parse(
  readFileSync(join(import.meta.dirname, '../media/troll/catalog.json'), 'utf8'),
) as { categories: { action_key: string; items: Item[] }[] };

const ITEMS = CATEGORIES.flatMap(({ items }) => items);

const inLanguage = (texts: Texts, language: string) => texts[language] ?? texts.en ?? '';

const media = (origin: string, { audio, visual }: Item) => ({
  ...(audio && { audio: `${origin}${audio}` }),
  ...(visual && { visual: { path: `${origin}${visual.path}` } }),
});

/** An effect as it is played, titled in the receiver's language. */
function payload(origin: string, item: Item, language: string) {
  const { audio = '', visual } = media(origin, item);
  return {
    client_effect: item.effect,
    effect_params: item.effect_params,
    title: inLanguage(item.title, language),
    audio_path: audio,
    ...(visual && { visual }),
  };
}

export const ApiTroll: Answers<Trolls> = {
  catalog: {
    input: { locale: z.string().default('en') },
    run: ({ input, origin }) => ({
      categories: CATEGORIES.map(({ action_key, items }) => ({
        action_key,
        items: items.map((item) => ({
          ...item,
          title: inLanguage(item.title, input.locale),
          description: inLanguage(item.description, input.locale),
          ...media(origin, item),
        })),
      })),
    }),
  },

  send: {
    input: { to_user_id: id, item_id: id, action_key: z.string().optional() },
    run: ({ input, caller, origin, services }) => {
      const { userId } = caller;
      const { to_user_id, item_id } = input;
      const item = ITEMS.find((one) => one.item_id === item_id);
      const receiver = findPerson(services, to_user_id);
      if (!item || !receiver || to_user_id === userId || areApart(services, userId, to_user_id))
        throw new Refusal({ error: 'This effect cannot be sent' });
      const inbox = services.store.run(
        `INSERT INTO trolls (sender_id, receiver_id, item_id, sent_at)
       VALUES (:userId, :to_user_id, :item_id, :now)`,
        { userId, to_user_id, item_id, now: services.now() },
      );
      if (readChatSettings(services, to_user_id).option_troll_effects)
        services.sockets.send(to_user_id, (address) => ({
          action: 'troll_inbox_new',
          type: 'troll',
          inbox_id: inbox.id,
          fromUserId: userId,
          receiverId: to_user_id,
          payload: payload(address, item, receiver.preferred_lang),
        }));
      return {
        inbox_id: inbox.id,
        payload: payload(origin, item, receiver.preferred_lang),
        sender: { id: userId, pseudo: findPerson(services, userId)?.pseudo ?? '' },
      };
    },
  },

  inbox: {
    input: {
      since_id: z.coerce.number().int().default(0),
      limit: z.coerce.number().int().min(1).max(100).default(50),
      unread: z.coerce.number().default(0),
    },
    run: ({ input, caller, origin, services }) => {
      const language = findPerson(services, caller.userId)?.preferred_lang ?? 'en';
      const rows = services.store.all<{ id: number; sender_id: number; item_id: number }>(
        `SELECT id, sender_id, item_id FROM trolls
         WHERE receiver_id = :userId AND id > :since_id AND (:unread = 0 OR acknowledged = 0)
         ORDER BY id LIMIT :limit`,
        { ...input, userId: caller.userId },
      );
      const items = rows.flatMap(({ id, sender_id, item_id }) => {
        const item = ITEMS.find((one) => one.item_id === item_id);
        if (!item) return [];
        return { inbox_id: id, fromUserId: sender_id, payload: payload(origin, item, language) };
      });
      return { items };
    },
  },

  ack: {
    input: { inbox_id: id },
    run: ({ input, caller, services }) => {
      const { changes } = services.store.run(
        'UPDATE trolls SET acknowledged = 1 WHERE id = :inbox_id AND receiver_id = :userId',
        { ...input, userId: caller.userId },
      );
      return { acknowledged: changes > 0 };
    },
  },
};
