import { getAbsoluteMediaUrl } from '../../../platform/mediaAddress';
import type { ConversationSummary } from '../../../server/contracts/chat.ts';
import type { GroupRecord } from '../../../server/contracts/groups';
import type { ConversationKind, Retention } from '../../../server/contracts/retention.ts';
import type { RetentionMap } from '../../api/messageRetention';

/** How long the messages of one conversation or group stay. */
export type RetentionRow = {
  key: string;
  type: ConversationKind;
  id: number;
  name: string;
  photoUrl: string | null;
  setting: Retention;
  /** What the other person chose for their own copy. */
  peer: Retention;
  canEdit: boolean;
};

export const chatRows = (conversations: ConversationSummary[], { chats }: RetentionMap) =>
  conversations
    .filter(({ contact_id }) => Number(contact_id) > 0)
    .map(({ contact_id, contact_name, contact_photo_url }): RetentionRow => {
      const id = Number(contact_id);
      return {
        key: `chat:${id}`,
        type: 'chat',
        id,
        name: contact_name || `#${id}`,
        photoUrl: getAbsoluteMediaUrl(contact_photo_url),
        setting: chats[id]?.setting ?? 'off',
        peer: chats[id]?.peer_setting ?? 'off',
        canEdit: true,
      };
    });

export const groupRows = (list: GroupRecord[], { groups }: RetentionMap) =>
  list.map((group): RetentionRow => {
    const id = Number(group.id);
    return {
      key: `group:${id}`,
      type: 'group',
      id,
      name: group.name || `#${id}`,
      photoUrl: getAbsoluteMediaUrl(group.group_photo_url),
      setting: groups[id] ?? 'off',
      peer: 'off',
      canEdit: group.is_owner === true || ['owner', 'admin'].includes(group.my_role),
    };
  });

/** Puts a setting into the row with this key. */
export const aggiornaRiga = (rows: RetentionRow[], key: string, setting: Retention) =>
  rows.map((row) => (row.key === key ? { ...row, setting } : row));

const KILO = 1024;

/** A file's size to read. */
export const pesoLeggibile = (bytes: number): string =>
  bytes >= KILO * KILO
    ? `${(bytes / KILO / KILO).toFixed(1)} Mo`
    : `${Math.max(1, Math.round(bytes / KILO))} Ko`;
