import type { ReactionCounts, ReactionKey } from '../../server/contracts/chat';
import { ChatConnection, type ChatLine, type ChatWebSocketConfig } from './ChatConnection';
import type { Announcement, FrameMedia, Id, SentFrame } from './frames';

/** What may stand in a message's frame besides the usual fields, or in their place. */
export type FrameExtras = FrameMedia & { message?: string };

/**
 * What the chat screens use: rooms, and telling the others what a request has just stored. Nothing
 * here rejects; an answer of false means that the frame did not leave.
 */
export class ChatWebSocketService extends ChatConnection {
  /** The frame that joins each room again after an authentication, in the order of joining. */
  readonly #joinedRooms = new Map<string, SentFrame>();

  constructor(outside: ChatLine, config?: Partial<ChatWebSocketConfig>) {
    super(outside, config);
    this.on('authenticated', ({ userId }) => {
      this.rejoinRooms();
      if (userId) this.joinUserRoom(userId);
    });
  }

  override disconnect() {
    super.disconnect();
    this.#joinedRooms.clear();
  }

  rejoinRooms() {
    for (const frame of this.#joinedRooms.values()) this.send(frame);
  }

  joinUserRoom(id: Id) {
    this.#join('user', id);
  }

  leaveUserRoom(id: Id) {
    this.#leave(`user:${id}`, { action: 'leave', type: 'user', id });
  }

  /** Holds over lost connections, and may be called before there is one. */
  joinGroupRoom(id: Id) {
    this.#join('group', id);
  }

  leaveGroupRoom(id: Id) {
    this.#leave(`group:${id}`, { action: 'leave', type: 'group', id });
  }

  joinUserLobby() {
    const id = this.getCurrentUserId();
    if (id) this.#join('lobby', id);
  }

  joinCallRoom(room: string, peer_id: Id) {
    const frame: SentFrame = { action: 'join', type: 'call', room, peer_id };
    this.#remember(`call:${room}`, frame, frame);
  }

  leaveCallRoom(room: string) {
    this.#leave(`call:${room}`, { action: 'leave', type: 'call', room });
  }

  sendTyping(id: Id, isGroup = false) {
    this.send({ action: 'typing', type: isGroup ? 'group' : 'user', id });
  }

  sendDirectMessage(
    receiverId: Id,
    message: string,
    message_id?: Id,
    extras: FrameExtras = {},
  ): boolean {
    return this.#announce(
      { action: 'new_message_user', receiverId, message, message_id, ...extras },
      'message',
    );
  }

  deleteDirectMessage(receiverId: Id, message_id: Id): boolean {
    return this.#announce({ action: 'message_deleted', receiverId, message_id });
  }

  reactDirectMessage(
    receiverId: Id,
    message_id: Id,
    reaction: ReactionKey,
    counts: ReactionCounts | null = null,
    my_reaction: ReactionKey | null = null,
  ): boolean {
    return this.#announce({
      action: 'message_reaction',
      receiverId,
      message_id,
      reaction,
      counts,
      my_reaction,
    });
  }

  sendGroupMessage(
    groupId: Id,
    message: string,
    message_id?: Id,
    extras: FrameExtras = {},
  ): boolean {
    return this.#announce(
      { action: 'new_group_message', groupId, group_id: groupId, message, message_id, ...extras },
      'group message',
    );
  }

  sendSdpOffer(room: string, sdp: unknown) {
    this.send({ action: 'sdp_offer', room, sdp });
  }

  sendSdpAnswer(room: string, sdp: unknown) {
    this.send({ action: 'sdp_answer', room, sdp });
  }

  sendIceCandidate(room: string, candidate: unknown) {
    this.send({ action: 'ice_candidate', room, candidate });
  }

  sendCallAccepted(room: string, peer_id: Id) {
    this.send({ action: 'call_accepted', room, peer_id });
  }

  sendCallDeclined(room: string) {
    this.send({ action: 'call_declined', room });
  }

  sendCallEnded(room: string) {
    this.send({ action: 'call_ended', room });
  }

  /** Sends it in the person's name. Before anybody is known it can't; the log then says `what`. */
  #announce(announcement: Announcement, what?: string): boolean {
    const me = this.getCurrentUserId();
    if (!me) {
      if (what) console.warn(`[ChatWS] Cannot send ${what}: not authenticated`);
      return false;
    }
    const sent_at = new Date().toISOString();
    return this.send({ senderId: me, sender_id: me, sent_at, ...announcement });
  }

  #join(type: 'user' | 'group' | 'lobby', id: Id) {
    const again = { action: 'join', type, id: Number.parseInt(String(id), 10) } as const;
    this.#remember(`${type}:${id}`, { ...again, id }, again);
  }

  /** A room that is remembered was joined, or will be with the next authentication. */
  #remember(key: string, join: SentFrame, joinAgain: SentFrame) {
    if (this.#joinedRooms.has(key)) return;
    this.#joinedRooms.set(key, joinAgain);
    this.send(join);
    console.log('[ChatWS] Joined room:', key);
  }

  #leave(key: string, frame: SentFrame) {
    this.#joinedRooms.delete(key);
    this.send(frame);
  }
}
