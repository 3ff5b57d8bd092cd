import { z } from 'zod';
import type { Texts } from '../../src/i18n/catalogues/section.ts';
import type { ChatLine, LiveChat, PinnedLine } from '../../src/server/contracts/live.ts';
import { inLanguage } from '../auth/texts.ts';
import { type Answers, type Call, Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { coinsOf, toUnits, transfer } from '../money/ledger.ts';
import { findPerson, photoUrl } from '../profile/people.ts';
import { roomCode } from './ApiVayLive.ts';
import { isInside, type Live, memberOf, openLive, presence } from './lives.ts';

const LINES = 60;

/** One press sends one heart; a few may wait for a slow line. */
const MOST_LIKES = 20;

const GIFT: Texts = [
  '{name} gave {amount} coins',
  '{name} a offert {amount} coins',
  '{name} hat {amount} Coins geschenkt',
  '{name} ha regalato {amount} coin',
  '{name} ha regalado {amount} coins',
];

type Row = {
  id: number;
  sender_id: number;
  type: ChatLine['type'];
  text: string;
  pseudo: string;
  photo: string;
};

const ROWS = `SELECT live_lines.*, pseudo, photo FROM live_lines JOIN users ON users.id = sender_id`;

const line = (origin: string, live: Live, row: Row): ChatLine => ({
  messageId: String(row.id),
  type: row.type,
  sender: row.pseudo,
  message: row.text,
  avatar: photoUrl(origin, row.photo),
  platform: 'vay',
  is_owner: row.sender_id === live.streamer_id,
});

function pinnedIn({ store }: Services, { room, pinned }: Pick<Live, 'room' | 'pinned'>) {
  const row = pinned
    ? store.get<Row>(`${ROWS} WHERE live_lines.id = :pinned AND room = :room`, { room, pinned })
    : undefined;
  const found: PinnedLine | null = row
    ? { messageId: String(row.id), sender: row.pseudo, message: row.text }
    : null;
  return found;
}

/** The live that somebody is in; those outside its door neither read nor write. */
function enter({ input, caller, services }: Call<{ room_code: string }>) {
  const live = openLive(services, input.room_code, caller.userId);
  if (!isInside(services, live, caller.userId)) throw new Refusal({ error: 'locked' }, 403);
  return live;
}

function write(
  { services, caller, origin }: Call,
  live: Live,
  type: ChatLine['type'],
  text: string,
  gift = 0,
) {
  const { id } = services.store.run(
    `INSERT INTO live_lines (room, sender_id, type, text, gift, sent_at)
     VALUES (:room, :sender, :type, :text, :gift, :now)`,
    { room: live.room, sender: caller.userId, type, text, gift, now: services.now() },
  );
  const row = services.store.get<Row>(`${ROWS} WHERE live_lines.id = :id`, { id }) as Row;
  return line(origin, live, row);
}

export const ApiVayLiveChat: Answers<LiveChat> = {
  history: {
    input: { room_code: roomCode, since: z.string().max(30).optional() },
    run: (call) => {
      const live = enter(call);
      const { input, caller, services, origin } = call;
      presence(services).see(live.room, caller.userId);
      const since = Number(input.since) || 0;
      const rows = services.store
        .all<Row>(
          `${ROWS} WHERE room = :room AND live_lines.id > :since ORDER BY live_lines.id DESC LIMIT ${LINES}`,
          {
            room: live.room,
            since,
          },
        )
        .reverse();
      return {
        messages: rows.map((row) => line(origin, live, row)),
        like_count: live.likes,
        pinned: pinnedIn(services, live),
      };
    },
  },

  send: {
    input: { room_code: roomCode, message: z.string().trim().min(1).max(500) },
    run: (call) => {
      const live = enter(call);
      const { input, caller, services } = call;
      const until = memberOf(services, live.room, caller.userId)?.suspended_until ?? 0;
      if (until > services.now())
        throw new Refusal({ error: 'suspended', suspended_until: new Date(until).toISOString() });
      return { message: write(call, live, 'message', input.message) };
    },
  },

  like: {
    input: { room_code: roomCode, count: z.coerce.number().int().min(1).max(MOST_LIKES).catch(1) },
    run: (call) => {
      const { room } = enter(call);
      const { input, services } = call;
      const live = services.store.get<{ likes: number }>(
        'UPDATE lives SET likes = likes + :count WHERE room = :room RETURNING likes',
        { room, count: input.count },
      );
      return { like_count: live?.likes ?? 0 };
    },
  },

  pin: {
    input: { room_code: roomCode, messageId: z.string().max(30) },
    run: (call) => {
      const live = enter(call);
      const { input, caller, services } = call;
      if (live.streamer_id !== caller.userId) throw new Refusal({ error: 'only_creator' });
      const pinned = Number(input.messageId) || null;
      services.store.run('UPDATE lives SET pinned = :pinned WHERE room = :room', {
        room: live.room,
        pinned,
      });
      return { pinned: pinnedIn(services, { room: live.room, pinned }) };
    },
  },

  donate: {
    input: { room_code: roomCode, amount: z.number().positive() },
    run: (call) => {
      const live = enter(call);
      const { input, caller, services, key } = call;
      if (live.streamer_id === caller.userId) throw new Refusal({ error: 'self_donate' });
      const amount = toUnits(input.amount);
      return services.store.transaction(() => {
        const { isRepeat } = transfer(services, {
          from: caller.userId,
          to: live.streamer_id,
          amount,
          kind: 'live_gift',
          reference: key,
        });
        const streamer = findPerson(services, live.streamer_id);
        const name = findPerson(services, caller.userId)?.pseudo ?? '';
        const values = { name, amount: input.amount };
        const text = inLanguage(GIFT, streamer?.preferred_lang ?? 'en', values);
        if (!isRepeat) write(call, live, 'donation', text, amount);
        return { balance: coinsOf(services, caller.userId) };
      });
    },
  },
};
