/** What a group's talk is made of: the shared thread, the live line and the effects. */
export { REACTION_EMOJI_MAP, TrollEffects, TrollPicker } from './kit';
export { announce } from './socket/announcements';
export { chatWS } from './socket/chatWS';
export type { GroupMessageFrame, Id, TrollFields, TrollFrame } from './socket/frames';
export { isSameId, trollFields } from './socket/readFrame';
export type {
  LiveEvent,
  Outgoing,
  Sending,
  ThreadMessage,
  ThreadSource,
} from './thread/source';
export { Thread } from './thread/Thread';
