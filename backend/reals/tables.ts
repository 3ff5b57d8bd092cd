import type { Tables } from '../core/store.ts';

export const tables: Tables = {
  area: 'reals',
  steps: [
    `CREATE TABLE partners (
      id INTEGER PRIMARY KEY,
      name TEXT NOT NULL,
      logo TEXT NOT NULL
    ) STRICT;
    CREATE TABLE reals (
      id INTEGER PRIMARY KEY,
      author_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      title TEXT NOT NULL,
      description TEXT NOT NULL,
      category TEXT NOT NULL,
      -- Where it stands in the collection: a category there, or one of its sub-categories.
      collection TEXT NOT NULL,
      partner_id INTEGER REFERENCES partners ON DELETE SET NULL,
      -- 0 for everybody, else the author's circle that may see it.
      circle INTEGER NOT NULL,
      is_published INTEGER NOT NULL,
      is_multi INTEGER NOT NULL,
      -- Whether its publication is announced to those who may see it.
      is_announced INTEGER NOT NULL,
      -- Media as paths on this server; a video may be "youtube:" with its id.
      image TEXT NOT NULL DEFAULT '',
      image_ratio REAL NOT NULL DEFAULT 0,
      video TEXT NOT NULL DEFAULT '',
      background TEXT NOT NULL DEFAULT '',
      -- Counted as they come, so that a feed needn't add them up.
      likes INTEGER NOT NULL DEFAULT 0,
      dislikes INTEGER NOT NULL DEFAULT 0,
      views INTEGER NOT NULL DEFAULT 0,
      created_at INTEGER NOT NULL
    ) STRICT;
    CREATE INDEX newest_reals ON reals (created_at);
    CREATE INDEX liked_reals ON reals (likes, created_at);
    CREATE INDEX reals_of_author ON reals (author_id, created_at);
    CREATE INDEX reals_under_review ON reals (created_at) WHERE is_published = 0;
    CREATE TABLE real_zones (
      id INTEGER PRIMARY KEY,
      real_id INTEGER NOT NULL REFERENCES reals ON DELETE CASCADE,
      position INTEGER NOT NULL,
      title TEXT NOT NULL,
      text TEXT NOT NULL
    ) STRICT;
    CREATE INDEX zones_of_real ON real_zones (real_id, position);
    CREATE TABLE real_slides (
      id INTEGER PRIMARY KEY,
      zone_id INTEGER NOT NULL REFERENCES real_zones ON DELETE CASCADE,
      position INTEGER NOT NULL,
      image TEXT NOT NULL,
      text TEXT NOT NULL,
      hearts INTEGER NOT NULL DEFAULT 0
    ) STRICT;
    CREATE INDEX slides_of_zone ON real_slides (zone_id, position);

    CREATE TABLE real_reactions (
      real_id INTEGER NOT NULL REFERENCES reals ON DELETE CASCADE,
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      -- 'like' or 'dislike'
      kind TEXT NOT NULL,
      PRIMARY KEY (real_id, user_id)
    ) STRICT, WITHOUT ROWID;
    CREATE TABLE real_views (
      real_id INTEGER NOT NULL REFERENCES reals ON DELETE CASCADE,
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      PRIMARY KEY (real_id, user_id)
    ) STRICT, WITHOUT ROWID;
    CREATE TABLE real_comments (
      id INTEGER PRIMARY KEY,
      real_id INTEGER NOT NULL REFERENCES reals ON DELETE CASCADE,
      author_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      text TEXT NOT NULL,
      created_at INTEGER NOT NULL
    ) STRICT;
    CREATE INDEX comments_of_real ON real_comments (real_id, created_at);
    CREATE TABLE real_replies (
      id INTEGER PRIMARY KEY,
      comment_id INTEGER NOT NULL REFERENCES real_comments ON DELETE CASCADE,
      author_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      text TEXT NOT NULL,
      created_at INTEGER NOT NULL
    ) STRICT;
    CREATE INDEX replies_of_comment ON real_replies (comment_id, id);

    CREATE TABLE follows (
      follower_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      followed_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      PRIMARY KEY (follower_id, followed_id)
    ) STRICT, WITHOUT ROWID;
    CREATE TABLE audiences (
      user_id INTEGER PRIMARY KEY REFERENCES users ON DELETE CASCADE,
      followers INTEGER NOT NULL DEFAULT 0,
      following INTEGER NOT NULL DEFAULT 0
    ) STRICT;

    CREATE TABLE hidden_reals (
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      real_id INTEGER NOT NULL REFERENCES reals ON DELETE CASCADE,
      hidden_at INTEGER NOT NULL,
      PRIMARY KEY (user_id, real_id)
    ) STRICT, WITHOUT ROWID;
    -- What readers tell the moderators: a reason to look at a post, or the wish for a note under it.
    CREATE TABLE real_reports (
      real_id INTEGER NOT NULL REFERENCES reals ON DELETE CASCADE,
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      reason TEXT NOT NULL,
      reported_at INTEGER NOT NULL,
      PRIMARY KEY (real_id, user_id, reason)
    ) STRICT, WITHOUT ROWID;`,
  ],
};
