import type { Tables } from '../core/store.ts';

/**
 * A chat is one collection of messages: a person's own side of a conversation with somebody, or
 * what a group shares. A message stands in both people's chats as a copy each, so that either may
 * delete it, or let it run out, on one side only. A message without copies is erased.
 *
 * Whether something was delivered or read is a place in the chat ("up to this message"), not a mark
 * on each message: opening a conversation of 10,000 messages changes one row.
 */
export const tables: Tables = {
  area: 'chat',
  steps: [
    `CREATE TABLE groups (
      id INTEGER PRIMARY KEY,
      name TEXT NOT NULL,
      is_private INTEGER NOT NULL,
      -- The circle of a private group; 0 for none.
      circle INTEGER NOT NULL DEFAULT 0,
      photo TEXT NOT NULL DEFAULT '',
      -- Description, languages, collection and theme as JSON.
      details TEXT NOT NULL DEFAULT '{}',
      created_at INTEGER NOT NULL
    ) STRICT;
    CREATE TABLE group_members (
      group_id INTEGER NOT NULL REFERENCES groups ON DELETE CASCADE,
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      -- The place in owner, admin, moderator, member.
      rank INTEGER NOT NULL DEFAULT 3,
      joined_at INTEGER NOT NULL,
      read_up_to INTEGER NOT NULL DEFAULT 0,
      warnings INTEGER NOT NULL DEFAULT 0,
      suspended_until INTEGER NOT NULL DEFAULT 0,
      PRIMARY KEY (group_id, user_id)
    ) STRICT, WITHOUT ROWID;
    CREATE INDEX groups_of_user ON group_members (user_id);
    CREATE TABLE group_bans (
      id INTEGER PRIMARY KEY,
      group_id INTEGER NOT NULL REFERENCES groups ON DELETE CASCADE,
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      reason TEXT NOT NULL,
      banned_at INTEGER NOT NULL,
      banned_by INTEGER REFERENCES users ON DELETE SET NULL,
      UNIQUE (group_id, user_id)
    ) STRICT;
    CREATE TABLE group_join_requests (
      id INTEGER PRIMARY KEY,
      group_id INTEGER NOT NULL REFERENCES groups ON DELETE CASCADE,
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      requested_at INTEGER NOT NULL,
      UNIQUE (group_id, user_id)
    ) STRICT;

    CREATE TABLE chats (
      id INTEGER PRIMARY KEY,
      owner_id INTEGER REFERENCES users ON DELETE CASCADE,
      contact_id INTEGER REFERENCES users ON DELETE CASCADE,
      group_id INTEGER UNIQUE REFERENCES groups ON DELETE CASCADE,
      retention TEXT NOT NULL DEFAULT 'off',
      delivered_up_to INTEGER NOT NULL DEFAULT 0,
      read_up_to INTEGER NOT NULL DEFAULT 0,
      UNIQUE (owner_id, contact_id)
    ) STRICT;
    CREATE TABLE messages (
      -- Never used twice: an open conversation may still show a message that is gone.
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      sender_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      -- Nobody for a message to a group.
      receiver_id INTEGER REFERENCES users ON DELETE CASCADE,
      text TEXT NOT NULL DEFAULT '',
      -- 'image', 'audio', 'video' or 'file' and its path on this server.
      media_kind TEXT,
      media TEXT,
      file_name TEXT,
      reply_to INTEGER,
      sent_at INTEGER NOT NULL
    ) STRICT;
    CREATE TABLE copies (
      chat_id INTEGER NOT NULL REFERENCES chats ON DELETE CASCADE,
      message_id INTEGER NOT NULL REFERENCES messages ON DELETE CASCADE,
      -- When this copy runs out, if its chat keeps messages for a time only.
      erase_at INTEGER,
      PRIMARY KEY (chat_id, message_id)
    ) STRICT, WITHOUT ROWID;
    CREATE INDEX copies_of_message ON copies (message_id);
    CREATE INDEX copies_that_run_out ON copies (erase_at) WHERE erase_at IS NOT NULL;
    CREATE TABLE reactions (
      message_id INTEGER NOT NULL REFERENCES messages ON DELETE CASCADE,
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      reaction TEXT NOT NULL,
      PRIMARY KEY (message_id, user_id)
    ) STRICT, WITHOUT ROWID;

    CREATE TABLE chat_settings (
      user_id INTEGER PRIMARY KEY REFERENCES users ON DELETE CASCADE,
      settings TEXT NOT NULL
    ) STRICT;
    CREATE TABLE emoji_packs (
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      pack TEXT NOT NULL,
      PRIMARY KEY (user_id, pack)
    ) STRICT, WITHOUT ROWID;
    CREATE TABLE trolls (
      id INTEGER PRIMARY KEY,
      sender_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      receiver_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      item_id INTEGER NOT NULL,
      sent_at INTEGER NOT NULL,
      acknowledged INTEGER NOT NULL DEFAULT 0
    ) STRICT;
    CREATE INDEX trolls_of_receiver ON trolls (receiver_id, id);
    -- Made for this data folder: signs the fingerprint of exported conversations.
    CREATE TABLE export_key (key TEXT NOT NULL) STRICT;`,
    `-- The press that sent it, by which its phone knows it again when the answer was lost.
    ALTER TABLE messages ADD COLUMN key TEXT;`,
  ],
};
