import { MEDIA_BASE } from '../../platform/config';
import { type HttpMethod, type HttpOptions, request } from '../../platform/http';
import { authHeaders } from '../../platform/session';
import type { Retention } from '../chatRecords';

/** A conversation with a person, by their id, or a group. */
export type ConversationKind = 'chat' | 'group';

export type ChatRetention = { setting: Retention; peer_setting: Retention };

/** By the contact's and by the group's id. What is not listed keeps its messages. */
export type RetentionMap = {
  chats: Record<string, ChatRetention>;
  groups: Record<string, Retention>;
};

/** How long messages stay before the back end erases them, as people choose it. */
export const RETENTION_VALUES: readonly Retention[] = ['off', '1h', '24h', '7d', '90d'];

const PATIENCE_MS = 60_000;

const normalise = (value: unknown): Retention =>
  RETENTION_VALUES.find((one) => one === value) ?? 'off';

type RetentionReply = {
  success?: boolean;
  error?: string;
  setting?: unknown;
  peer_setting?: unknown;
  chats?: { target_id: number | string; setting: unknown; peer_setting: unknown }[];
  groups?: { group_id: number | string; setting: unknown }[];
};

async function settings(method: HttpMethod, failure: string, options: HttpOptions) {
  const { body } = await request<RetentionReply | null>(
    method,
    `${MEDIA_BASE}/script_php/ephemeral_settings.php`,
    { ...options, headers: await authHeaders(), timeoutMs: PATIENCE_MS },
  );
  if (!body?.success) throw new Error(body?.error || failure);
  return body;
}

export async function getRetentionMap(): Promise<RetentionMap> {
  const { chats = [], groups = [] } = await settings('GET', 'retention_list_failed', {
    query: { type: 'list' },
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
  chatRetention(await settings('GET', 'retention_get_failed', { query: { type, target_id } }));

/** Answers what the server keeps, which may differ from what was asked for. */
export async function setRetention(
  type: ConversationKind,
  target_id: number,
  setting: Retention,
): Promise<Retention> {
  const json = { type, target_id, setting };
  return normalise((await settings('POST', 'retention_set_failed', { json })).setting);
}
