/** How long messages stay before the back end erases them; "off" keeps them. */
export type RetentionValue = 'off' | '1h' | '24h' | '7d' | '90d';

/** A conversation between two people, or a group. */
export type ConversationKind = 'chat' | 'group';

/** Every conversation and group with a setting, as the back end lists them. */
export type RetentionList = {
  chats: { target_id: number; setting: RetentionValue; peer_setting: RetentionValue }[];
  groups: { group_id: number; setting: RetentionValue }[];
};
