import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { Button } from '../../../ui/Button';
import { ErrorLine } from '../../../ui/form/ErrorLine';
import { GrowingField } from '../../../ui/form/GrowingField';
import { Sheet } from '../../../ui/layers/Sheet';
import { WorkDialog } from '../../../ui/layers/WorkDialog';
import { ContentState } from '../../../ui/loading/ContentState';
import { useSlowly } from '../../../ui/loading/useSlowly';
import { makeStyles, type Theme } from '../../../ui/theme';
import { useFeed } from '../../feed/feed';
import { useStore } from '../../store';
import type { PanelProps } from '../usePanel';
import { CommentRow } from './CommentRow';
import { useComments } from './useComments';

const LONGEST = 500;

/** What people say about a post, and the field to join them. */
export function CommentsSheet({ visible, onClose }: PanelProps) {
  const { t } = useI18n();
  const { panels } = useFeed();
  const open = useStore(panels, ({ comments }) => comments);
  const [commentsRealId, setRealId] = useState(open);
  // Stays while the sheet slides away, with whatever was typed.
  if (open && open !== commentsRealId) setRealId(open);
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={t('screens.reals.commentsModal.title')}
      isFull
    >
      {commentsRealId && <Comments key={commentsRealId} realId={commentsRealId} />}
    </Sheet>
  );
}

function Comments({ realId }: { realId: number }) {
  const styles = useCommentsStyles();
  const { t } = useI18n();
  const { comments, loadError, load, adding, deleteComment, countReply } = useComments(realId);
  const [replyTarget, setReplyTarget] = useState<number | null>(null);
  const [deleted, setDeleted] = useState<number | null>(null);
  return (
    <>
      {comments?.length ? (
        <ScrollView
          style={styles.list}
          contentContainerStyle={styles.comments}
          keyboardShouldPersistTaps="handled"
          role="list"
        >
          {comments.map((comment) => {
            const { id_comment } = comment;
            return (
              <CommentRow
                key={id_comment}
                comment={comment}
                isTarget={replyTarget === id_comment}
                onReply={() => setReplyTarget(replyTarget === id_comment ? null : id_comment)}
                onReplied={() => countReply(id_comment)}
                onDelete={() => setDeleted(id_comment)}
              />
            );
          })}
        </ScrollView>
      ) : (
        <NoComments isLoading={!comments} error={loadError} onRetry={load} />
      )}
      <Composer adding={adding} />
      <WorkDialog
        visible={deleted !== null}
        onClose={() => setDeleted(null)}
        title={t('screens.reals.confirmations.deleteComment')}
        action={{
          title: t('screens.reals.collection.btnDelete'),
          kind: 'danger',
          onPress: async () => deleted !== null && deleteComment(deleted),
        }}
      />
    </>
  );
}

type NoCommentsProps = { isLoading: boolean; error: string | null; onRetry: () => void };

function NoComments({ isLoading, error, onRetry }: NoCommentsProps) {
  const { t } = useI18n();
  const isSlow = useSlowly(isLoading && error === null);
  if (error !== null)
    return (
      <ContentState
        state="failed"
        title={t('common.labels.loadFailed')}
        text={error}
        action={{ title: t('common.labels.tryAgain'), icon: 'refresh', onPress: onRetry }}
      />
    );
  if (isLoading)
    return <View style={{ flex: 1 }}>{isSlow && <ContentState state="loading" />}</View>;
  return (
    <ContentState
      state="empty"
      icon="chatbubbles-outline"
      title={t('screens.reals.commentsModal.noComments')}
      text={t('screens.reals.commentsModal.beFirst')}
    />
  );
}

function Composer({ adding }: { adding: ReturnType<typeof useComments>['adding'] }) {
  const styles = useCommentsStyles();
  const { t } = useI18n();
  const [commentText, setCommentText] = useState('');
  const handleAddComment = () => adding.run(commentText, () => setCommentText(''));
  return (
    <View style={styles.composer}>
      <View style={styles.line}>
        <GrowingField
          value={commentText}
          onChangeText={(text) => {
            adding.clearError();
            setCommentText(text);
          }}
          maxLength={LONGEST}
          placeholder={t('screens.reals.commentsModal.placeholder')}
        />
        <Button
          title={t('screens.reals.commentsModal.send')}
          onPress={handleAddComment}
          busy={adding.isBusy}
          disabled={!commentText.trim()}
        />
      </View>
      <ErrorLine text={adding.error} />
    </View>
  );
}

const createCommentsStyles = ({ colors, spacing }: Theme) =>
  StyleSheet.create({
    list: { flex: 1, marginHorizontal: -spacing.lg },
    comments: { paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
    composer: {
      marginHorizontal: -spacing.lg,
      paddingHorizontal: spacing.lg,
      paddingTop: spacing.sm,
      borderTopWidth: 1,
      borderTopColor: colors.borderLight,
    },
    line: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.sm },
  });

const useCommentsStyles = makeStyles(createCommentsStyles);
