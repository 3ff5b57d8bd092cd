import { ApiError, scriptClient } from '../server/client';

/** Refusals are told apart by their code: "suspended", "banned", "insufficient_vay_coin" … */
const chat = scriptClient('/live/ApiVayLiveChat.php', ({ ok, body }) => {
  if (!ok || !body.success) throw new ApiError('', { code: body.error ?? 'failed', refusal: body });
});

export const LiveChatApi = {
  fetchHistory: async (room_code: string, since?: string) => {
    const { messages = [], like_count, pinned } = await chat.read('history', { room_code, since });
    return {
      messages,
      likeCount: Number(like_count) || 0,
      pinned: pinned?.message ? pinned : null,
    };
  },
  /** `key` is the press: its repeats send nothing a second time. */
  sendMessage: async (room_code: string, message: string, key: string) =>
    (await chat.write('send', { room_code, message }, { key })).message,
  like: async (room_code: string) =>
    Number((await chat.write('like', { room_code, count: 1 })).like_count) || 0,
  pinMessage: async (room_code: string, messageId: string) =>
    (await chat.write('pin', { room_code, messageId })).pinned,
  donate: (room_code: string, amount: number, key: string) =>
    chat.write('donate', { room_code, amount }, { key }),
};
