import type { CommentRecord, ReplyRecord } from '../../src/server/contracts/reals.ts';
import { Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { notify } from '../notifications/notify.ts';
import { findForAction, findReadable, isApart } from './access.ts';
import { tellMentioned } from './mentions.ts';

type Row = { id: number; pseudo: string; photo: string; text: string; created_at: number };

/** Newest first. People who are apart don't read each other under somebody else's post either. */
export function commentsOn(services: Services, realId: number, reader: number): CommentRecord[] {
  const real = findReadable(services, realId, reader);
  return services.store
    .all<Row & { author_id: number; replies: number }>(
      `SELECT real_comments.id, author_id, pseudo, photo, text, real_comments.created_at,
         (SELECT count(*) FROM real_replies WHERE comment_id = real_comments.id
           AND NOT ${isApart('real_replies.author_id')}) AS replies
       FROM real_comments JOIN users ON users.id = author_id
       WHERE real_id = :realId AND NOT ${isApart('author_id')}
       ORDER BY real_comments.created_at DESC, real_comments.id DESC`,
      { realId, reader },
    )
    .map((row) => ({
      id_comment: row.id,
      author_name: row.pseudo,
      author_photo_url: row.photo,
      date_commentaire: new Date(row.created_at).toISOString(),
      text_comment_real: row.text,
      can_delete: row.author_id === reader || real.author_id === reader,
      reply_count: row.replies,
    }));
}

export function addComment(services: Services, realId: number, author: number, text: string) {
  const real = findForAction(services, realId, author);
  services.store.run(
    `INSERT INTO real_comments (real_id, author_id, text, created_at)
     VALUES (:realId, :author, :text, :now)`,
    { realId, author, text, now: services.now() },
  );
  notify(services, real.author_id, { type: 'comment', actor: author, preview: text });
  tellMentioned(services, { realId, author, text, told: real.author_id });
}

/** The comment, for somebody who may read it and the post that it stands under. */
function findComment(services: Services, id: number, reader: number) {
  const comment = services.store.get<{ id: number; real_id: number; author_id: number }>(
    `SELECT id, real_id, author_id FROM real_comments
     WHERE id = :id AND NOT ${isApart('author_id')}`,
    { id, reader },
  );
  if (!comment) throw new Refusal({ error: 'not_found' });
  return { comment, real: findReadable(services, comment.real_id, reader) };
}

/** Its author may, and so may the one whose post it stands under. */
export function deleteComment(services: Services, id: number, userId: number) {
  const { comment, real } = findComment(services, id, userId);
  if (![comment.author_id, real.author_id].includes(userId)) throw new Refusal({ error: 'denied' });
  services.store.run('DELETE FROM real_comments WHERE id = :id', { id });
}

const REPLY = `SELECT real_replies.id, pseudo, photo, text, real_replies.created_at
  FROM real_replies JOIN users ON users.id = author_id`;

const toReply = (row: Row): ReplyRecord => ({
  id_reply: row.id,
  author_name: row.pseudo,
  author_photo_url: row.photo,
  date_reply: new Date(row.created_at).toISOString(),
  text: row.text,
});

/** Oldest first. */
export function repliesTo(services: Services, commentId: number, reader: number): ReplyRecord[] {
  findComment(services, commentId, reader);
  return services.store
    .all<Row>(
      `${REPLY} WHERE comment_id = :commentId AND NOT ${isApart('author_id')}
       ORDER BY real_replies.id`,
      { commentId, reader },
    )
    .map(toReply);
}

export function addReply(
  services: Services,
  commentId: number,
  author: number,
  text: string,
): ReplyRecord {
  const { comment, real } = findComment(services, commentId, author);
  const { id } = services.store.run(
    `INSERT INTO real_replies (comment_id, author_id, text, created_at)
     VALUES (:commentId, :author, :text, :now)`,
    { commentId, author, text, now: services.now() },
  );
  notify(services, comment.author_id, { type: 'reply', actor: author, preview: text });
  tellMentioned(services, { realId: real.id, author, text, told: comment.author_id });
  return toReply(services.store.get<Row>(`${REPLY} WHERE real_replies.id = :id`, { id }) as Row);
}
