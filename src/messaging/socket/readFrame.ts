import type { ChatEvents, Id, ReceiptFrame, TrollFields, TrollFrame } from './frames';

/** A frame whose fields have the types that the frames promise, whatever its action is. */
export type CheckedFrame = Partial<Record<string, unknown>> & {
  action?: string;
  type?: string;
  id?: Id;
  message?: string;
};

type Check = (value: unknown) => boolean;

const isText: Check = (value) => typeof value === 'string';
const isId: Check = (value) => typeof value === 'string' || typeof value === 'number';
const isRecord: Check = (value) => typeof value === 'object' && !Array.isArray(value);

const checks = (check: Check, names: string) =>
  names.split(' ').map((name): [string, Check] => [name, check]);

/** A name means the same in every frame, so one table checks them all. */
const FIELDS = new Map([
  ...checks(
    isText,
    'action type status message sent_at image_url audio_url video_url file_url file_name ' +
      'pseudo_utilisateur profilePhoto sexe_utilisateur room room_code ' +
      'client_effect effect_params title audio_path audio key my_reaction',
  ),
  ...checks(
    isId,
    'id message_id messageId sender_id senderId receiver_id receiverId reader_id groupId ' +
      'from to fromUserId from_id',
  ),
  ...checks(isRecord, 'counts payload visual'),
]);

const isSound = (frame: object): boolean =>
  Object.entries(frame).every(
    ([name, value]) => value === null || (FIELDS.get(name)?.(value) ?? true),
  );

/** Throws at a text that is no frame; everything behind it can trust the fields' types. */
export function readFrame(text: string): CheckedFrame {
  const frame = JSON.parse(text);
  if (frame === null || !isRecord(frame)) throw new Error('Not a frame');
  if (!isSound(frame) || (frame.payload && !isSound(frame.payload)))
    throw new Error('A field has a wrong type');
  return frame;
}

const asksForAuth = (frame: CheckedFrame) =>
  frame.error === 'not_authenticated' || frame.reason === 'bad_token';

const isCallNotice = ({ type, call_ended }: CheckedFrame) =>
  call_ended === true || type === 'call_ended' || type === 'call_missed';

const SAME_NAME = new Set<string>([
  'new_group_message',
  'message_deleted',
  'message_reaction',
  'message_delivered',
  'message_read',
  'troll_inbox_new',
  'typing',
  'group_members_changed',
  'incoming_call',
  'call_accepted',
  'call_declined',
  'call_ended',
  'call_busy',
  'call_timeout',
  'ice_candidate',
  'sdp_offer',
  'sdp_answer',
] satisfies (keyof ChatEvents)[]);

/**
 * What a frame means: an event for the listeners, or something that the connection itself deals
 * with. The order counts: a refused frame and a troll keep the action of what they answer.
 */
export function meaningOf(
  frame: CheckedFrame,
): keyof ChatEvents | 'need_auth' | 'ping' | 'nothing' | 'unknown' {
  const { action = '', type, status } = frame;
  if (asksForAuth(frame)) return 'need_auth';
  if (type === 'troll') return 'troll_inbox_new';
  switch (action) {
    case 'welcome':
    case 'authenticated':
      return 'authenticated';
    case 'need_auth':
    case 'ping':
      return action;
    case 'new_message':
    case 'new_message_user':
      return isCallNotice(frame) ? 'call_room_ended' : 'new_message';
    case 'user_status':
      return status === 'online' ? 'user_online' : 'user_offline';
    case 'error':
      return 'server_error';
    case 'pong':
    case 'debug':
    case 'registered_user':
      return 'nothing';
    default:
      return SAME_NAME.has(action) ? (action as keyof ChatEvents) : 'unknown';
  }
}

type MaybeId = Id | null | undefined;

/** Ids come as numbers and as text. */
export const isSameId = (one: MaybeId, other: MaybeId): boolean =>
  one != null && other != null && String(one) === String(other);

/** Whether a receipt concerns the conversation with this contact: it names them, or nobody. */
export function isReceiptOf(frame: ReceiptFrame, contactId: Id): boolean {
  const { receiver_id, receiverId, sender_id, senderId, reader_id, from, to } = frame;
  const named = [receiver_id, receiverId, sender_id, senderId, reader_id, from, to].filter(
    (id) => id != null,
  );
  return !named.length || named.some((id) => isSameId(id, contactId));
}

/** The effect of a troll frame, whose fields stand in its payload or in the frame itself. */
export function trollFields(frame: TrollFrame): TrollFields {
  const inside = frame.payload ?? {};
  return {
    client_effect: inside.client_effect || frame.client_effect || 'shake',
    effect_params: inside.effect_params || frame.effect_params,
    title: inside.title || frame.title,
    visual: inside.visual || frame.visual,
    audio: inside.audio_path || inside.audio || frame.audio_path || frame.audio,
  };
}
