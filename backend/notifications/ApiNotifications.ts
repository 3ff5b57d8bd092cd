import { z } from 'zod';
import type {
  NotificationFilter,
  NotificationPreferences,
  Notifications,
} from '../../src/server/contracts/notifications.ts';
import { type Answers, id } from '../core/script.ts';
import { photoUrl } from '../profile/people.ts';
import { TYPES } from './notify.ts';

const IN_FILTER: Record<NotificationFilter, string> = {
  all: '1',
  my_posts: "type IN ('reaction', 'comment')",
  mentions: "type IN ('mention', 'reply')",
};

type Row = {
  id: number;
  type: string;
  is_read: number;
  created_at: number;
  preview: string;
  actor_id: number | null;
  pseudo: string | null;
  photo: string | null;
};

export const ApiNotifications: Answers<Notifications> = {
  list: {
    input: {
      filter: z.enum(['all', 'my_posts', 'mentions']).catch('all'),
      limit: z.coerce.number().int().min(1).max(100).catch(20),
      offset: z.coerce.number().int().min(0).catch(0),
    },
    run: ({ input: { filter, limit, offset }, caller: { userId }, services, origin }) => {
      const rows = services.store.all<Row>(
        `SELECT notifications.id, type, is_read, notifications.created_at, preview, actor_id,
           pseudo, photo
         FROM notifications LEFT JOIN users ON users.id = actor_id
         WHERE user_id = :userId AND ${IN_FILTER[filter]}
         ORDER BY notifications.id DESC LIMIT :more OFFSET :offset`,
        { userId, offset, more: limit + 1 },
      );
      return {
        has_more: rows.length > limit,
        notifications: rows.slice(0, limit).map((row) => ({
          id: row.id,
          type: row.type,
          is_read: row.is_read === 1,
          created_at: `${new Date(row.created_at).toISOString().slice(0, 19).replace('T', ' ')}Z`,
          preview: row.preview,
          actor: {
            ...(row.actor_id && { id: row.actor_id }),
            name: row.pseudo ?? '',
            photo_url: row.photo ? photoUrl(origin, row.photo) : '',
          },
        })),
      };
    },
  },

  // Opening the list marks all as seen: the bell then has nothing left to announce.
  unread_count: {
    input: {},
    run: ({ caller, services }) => ({
      count: services.store.count(
        'notifications WHERE user_id = :userId AND is_seen = 0 AND is_read = 0',
        { userId: caller.userId },
      ),
    }),
  },

  mark_seen: {
    input: {},
    run: ({ caller: { userId }, services }) => {
      services.store.run(
        'UPDATE notifications SET is_seen = 1 WHERE user_id = :userId AND is_seen = 0',
        { userId },
      );
    },
  },

  mark_read: {
    input: { id: id.optional(), all: z.literal(1).optional() },
    run: ({ input, caller: { userId }, services }) => {
      services.store.run(
        `UPDATE notifications SET is_read = 1, is_seen = 1
         WHERE user_id = :userId AND is_read = 0 AND (:all = 1 OR id = :id)`,
        { userId, id: input.id ?? 0, all: input.all ?? 0 },
      );
    },
  },

  mute_actor: {
    input: { actor_id: id },
    run: ({ input, caller: { userId }, services }) => {
      services.store.run(
        'INSERT OR IGNORE INTO muted_actors (user_id, actor_id) VALUES (:userId, :actor)',
        { userId, actor: input.actor_id },
      );
    },
  },

  get_pref: {
    input: {},
    run: ({ caller: { userId }, services }) => {
      const rows = services.store.all<{ type: string; channel: string }>(
        'SELECT type, channel FROM notification_channels WHERE user_id = :userId',
        { userId },
      );
      const prefs = Object.fromEntries(rows.map(({ type, channel }) => [type, channel]));
      return { prefs: prefs as NotificationPreferences };
    },
  },

  set_pref: {
    input: { type: z.enum(TYPES), channel: z.enum(['push', 'inapp', 'off']) },
    run: ({ input: { type, channel }, caller: { userId }, services }) => {
      services.store.run(
        `INSERT OR REPLACE INTO notification_channels (user_id, type, channel)
         VALUES (:userId, :type, :channel)`,
        { userId, type, channel },
      );
    },
  },
};
