/** What both kinds of chat draw their messages and composers with. */
export { ChatEmoji } from './emoji/ChatEmoji';
export { EmojiComposerInput } from './emoji/EmojiComposerInput';
export { EmojiPicker } from './emoji/EmojiPicker';
export {
  countEmojis,
  hasCustomEmojis,
  insertEmojiIntoText,
  stripEmojis,
} from './emoji/tokens';
export { FileMessage } from './media/FileMessage';
export { MediaMessage } from './media/MediaMessage';
export { MediaPicker } from './media/MediaPicker';
export { VideoMessage } from './media/VideoMessage';
export { MessageReactions } from './reactions/MessageReactions';
export { ReactionPicker } from './reactions/ReactionPicker';
export { REACTION_EMOJI_MAP } from './reactions/reactionCounts';
export { TrollEffects } from './trolls/TrollEffects';
export { TrollPicker } from './trolls/TrollPicker';
export { AudioMessage } from './voice/AudioMessage';
export { AudioRecorder } from './voice/AudioRecorder';
