import { useEffect, useState } from 'react';
import { useI18n } from '../../../i18n';
import { ApiError } from '../../../server/client';
import type { CommentRecord, ReplyRecord } from '../../../server/contracts/reals';
import { createPresses } from '../../../server/presses';
import { failureText } from '../../../ui/loading/failureText';
import { useAction } from '../../../ui/loading/useAction';
import { useLatest } from '../../../ui/loading/useLatest';
import { useFeed } from '../../feed/feed';
import { RealsApi } from '../../RealsApi';

export type RealComment = CommentRecord;
export type RealReply = ReplyRecord;

/**
 * The comments of one post. The panel makes this anew for each post, so that nothing of the one
 * before is left: neither its comments nor words that were meant for it.
 */
export function useComments(realId: number) {
  const { t } = useI18n();
  const feed = useFeed();
  const latest = useLatest();
  const [asPress] = useState(createPresses);
  const [comments, setComments] = useState<readonly RealComment[] | null>(null);
  const [loadError, setLoadError] = useState<string | null>(null);

  const load = async () => {
    const isCurrent = latest.begin();
    try {
      const { comments: loaded } = await RealsApi.read('comments', { id: realId });
      if (!isCurrent()) return;
      setComments(loaded ?? []);
      setLoadError(null);
    } catch (failure) {
      console.error('Error fetching comments:', failureText(failure, ''));
      if (isCurrent()) setLoadError(failureText(failure, t('common.errors.unknown')));
    }
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, for the post that it was made for
  useEffect(() => {
    void load();
  }, []);

  const adding = useAction(async (text: string, onPosted: () => void) => {
    try {
      await asPress(text, (key) => RealsApi.write('comment', { id_real: realId, text }, { key }));
    } catch (failure) {
      if (!(failure instanceof ApiError && failure.blocked)) throw failure;
      return feed.showBlocked(failure.message || t('common.errors.blockedComment'));
    }
    onPosted();
    feed.countComments(realId, 1);
    await load();
  });

  const deleteComment = async (comment_id: number) => {
    await RealsApi.write('delete_comment', { comment_id });
    setComments((list) => list?.filter(({ id_comment }) => id_comment !== comment_id) ?? null);
    feed.countComments(realId, -1);
  };

  const countReply = (comment_id: number) =>
    setComments(
      (list) =>
        list?.map((comment) =>
          comment.id_comment === comment_id
            ? { ...comment, reply_count: comment.reply_count + 1 }
            : comment,
        ) ?? null,
    );

  return { comments, loadError, load, adding, deleteComment, countReply };
}
