import type { Nothing } from '../contract.ts';

/** How long messages stay before the back end erases them. */
export type Retention = 'off' | '1h' | '24h' | '7d' | '90d';

/** A conversation with a person, by their id, or a group. */
export type ConversationKind = 'chat' | 'group';

type Target = { type: ConversationKind; target_id: number };

export type MessageRetention = {
  GET: {
    send: { type: ConversationKind | 'list'; target_id?: number };
    reply: {
      setting?: Retention;
      /** What the other person has chosen for their own side. */
      peer_setting?: Retention;
      /** The two with "list": everything that the person can set. */
      chats?: { target_id: number; setting: Retention; peer_setting: Retention }[];
      groups?: { group_id: number; setting: Retention }[];
    };
  };
  POST: { send: Target & { setting: Retention }; reply: { setting: Retention } };
};

/** Answers a PDF, not JSON. */
export type ChatTranscript = { GET: { send: Target & { format: 'pdf' }; reply: Nothing } };
