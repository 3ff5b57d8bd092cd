import { type FailureRule, scriptClient } from '../../server/client';
import type { ConversationKind, Retention } from '../../server/contracts/retention.ts';

export type ChatRetention = { setting: Retention; peer_setting: Retention };

/** By the contact's and by the group's id. What is not listed keeps its messages. */
export type RetentionMap = {
  chats: Record<string, ChatRetention>;
  groups: Record<string, Retention>;
};

/** How long messages stay before the back end erases them, as people choose it. */
export const RETENTION_VALUES: readonly Retention[] = ['off', '1h', '24h', '7d', '90d'];

const normalise = (value: unknown): Retention =>
  RETENTION_VALUES.find((one) => one === value) ?? 'off';

const orElse =
  (failure: string): FailureRule =>
  ({ body }) => {
    if (!body.success) throw new Error(body.error || failure);
  };

const settings = (failure: string) =>
  scriptClient('/script_php/ephemeral_settings.php', orElse(failure));

export async function getRetentionMap(): Promise<RetentionMap> {
  const { chats = [], groups = [] } = await settings('retention_list_failed').read('GET', {
    type: 'list',
  });
  return {
    chats: Object.fromEntries(chats.map((chat) => [chat.target_id, chatRetention(chat)])),
    groups: Object.fromEntries(groups.map((group) => [group.group_id, normalise(group.setting)])),
  };
}

const chatRetention = (from: { setting?: unknown; peer_setting?: unknown }): ChatRetention => ({
  setting: normalise(from.setting),
  peer_setting: normalise(from.peer_setting),
});

export const getRetention = async (type: ConversationKind, target_id: number) =>
  chatRetention(await settings('retention_get_failed').read('GET', { type, target_id }));

/** Answers what the server keeps, which may differ from what was asked for. */
export async function setRetention(
  type: ConversationKind,
  target_id: number,
  setting: Retention,
): Promise<Retention> {
  const reply = await settings('retention_set_failed').write('POST', { type, target_id, setting });
  return normalise(reply.setting);
}
