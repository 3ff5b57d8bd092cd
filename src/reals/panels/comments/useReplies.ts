import { useState } from 'react';
import { createPresses } from '../../../server/presses';
import { failureText } from '../../../ui/loading/failureText';
import { useAction } from '../../../ui/loading/useAction';
import { RealsApi } from '../../RealsApi';
import type { RealComment, RealReply } from './useComments';

/** The replies under one comment, loaded when they are first opened. */
export function useReplies(
  { id_comment: comment_id, reply_count }: Pick<RealComment, 'id_comment' | 'reply_count'>,
  onAdded: () => void,
) {
  const [asPress] = useState(createPresses);
  const [isOpen, setOpen] = useState(false);
  const [replies, setReplies] = useState<readonly RealReply[] | null>(reply_count ? null : []);
  /** Replies written before the thread was loaded; the load brings them along. */
  const [added, setAdded] = useState<readonly RealReply[]>([]);

  const fetchReplies = async () => {
    try {
      setReplies((await RealsApi.read('replies', { comment_id })).replies ?? []);
      setAdded([]);
    } catch (failure) {
      console.error('Error fetching replies:', failureText(failure, ''));
    }
  };

  const toggleReplies = () => {
    if (!isOpen && !replies) void fetchReplies();
    setOpen(!isOpen);
  };

  const adding = useAction(async (text: string) => {
    const { reply } = await asPress(text, (key) =>
      RealsApi.write('add_reply', { comment_id, text }, { key }),
    );
    if (replies) setReplies([...replies, reply]);
    else setAdded([...added, reply]);
    onAdded();
  });

  return { isOpen, toggleReplies, replies: replies ?? added, adding };
}
