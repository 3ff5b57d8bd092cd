import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type TextKey, useI18n } from '../../../i18n';
import { Avatar } from '../../../ui/Avatar';
import { ErrorLine } from '../../../ui/form/ErrorLine';
import { GrowingField } from '../../../ui/form/GrowingField';
import { formatShortDay, readTime } from '../../../ui/format/dates';
import { Icon, type IconName } from '../../../ui/icons/Icon';
import { RoundButton } from '../../../ui/RoundButton';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import { resolvePhotoUrl } from '../../realTexts';
import type { RealComment, RealReply } from './useComments';
import { useReplies } from './useReplies';

type Props = {
  comment: RealComment;
  /** Its reply field is open; only one is at a time. */
  isTarget: boolean;
  /** Opens or closes the reply field. */
  onReply: () => void;
  onReplied: () => void;
  onDelete: () => void;
};

const LONGEST_REPLY = 300;

export function CommentRow({ comment, isTarget, onReply, onReplied, onDelete }: Props) {
  const styles = useCommentRowStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { author_name, reply_count, can_delete } = comment;
  const thread = useReplies(comment, onReplied);
  return (
    <View style={styles.row} role="listitem">
      <Avatar photo={resolvePhotoUrl(comment.author_photo_url)} size={44} />
      <View style={styles.rest}>
        <NameLine name={author_name} date={comment.date_commentaire} />
        <Text style={styles.text}>{comment.text_comment_real}</Text>
        <View style={styles.actions}>
          <RowAction
            icon="chatbubble-outline"
            text="screens.reals.replies.send"
            color={isTarget ? theme.colors.primary : theme.colors.textSecondary}
            isOpen={isTarget}
            onPress={onReply}
          />
          {can_delete && (
            <RowAction
              icon="trash-outline"
              text="screens.reals.collection.btnDelete"
              color={styles.delete.color}
              onPress={onDelete}
            />
          )}
          {reply_count > 0 && (
            <RowAction
              icon={thread.isOpen ? 'chevron-up' : 'chevron-down'}
              text={
                thread.isOpen
                  ? 'screens.reals.actions.hideReplies'
                  : 'screens.reals.actions.showReplies'
              }
              count={thread.isOpen ? undefined : reply_count}
              color={theme.colors.textSecondary}
              isOpen={thread.isOpen}
              onPress={thread.toggleReplies}
            />
          )}
        </View>
        {isTarget && (
          <ReplyField
            adding={thread.adding}
            onSent={onReply}
            label={t('screens.reals.replies.placeholder')}
          />
        )}
        {thread.isOpen && thread.replies.length > 0 && (
          <View style={styles.replies} role="list">
            {thread.replies.map((reply) => (
              <Reply key={reply.id_reply} reply={reply} />
            ))}
          </View>
        )}
      </View>
    </View>
  );
}

function NameLine({ name, date }: { name: string; date: string }) {
  const styles = useCommentRowStyles();
  const time = readTime(date);
  return (
    <View style={styles.nameLine}>
      <Text style={styles.name}>{name}</Text>
      {time !== null && <Text style={styles.date}>{formatShortDay(time)}</Text>}
    </View>
  );
}

type ActionProps = {
  icon: IconName;
  text: TextKey;
  count?: number;
  color: string;
  isOpen?: boolean;
  onPress: () => void;
};

function RowAction({ icon, text, count, color, isOpen, onPress }: ActionProps) {
  const styles = useCommentRowStyles();
  const { t } = useI18n();
  return (
    <Pressable
      onPress={onPress}
      role="button"
      aria-expanded={isOpen}
      style={({ pressed }) => [styles.action, pressed && styles.pressed]}
    >
      <Icon name={icon} size={16} color={color} />
      <Text style={[styles.actionText, { color }]}>
        {count === undefined ? t(text) : `${t(text)} (${count})`}
      </Text>
    </Pressable>
  );
}

type FieldProps = {
  adding: ReturnType<typeof useReplies>['adding'];
  onSent: () => void;
  label: string;
};

function ReplyField({ adding, onSent, label }: FieldProps) {
  const styles = useCommentRowStyles();
  const { t } = useI18n();
  const [replyText, setReplyText] = useState('');
  const send = async () => {
    if (await adding.run(replyText)) onSent();
  };
  return (
    <View>
      <View style={styles.replyLine}>
        <GrowingField
          value={replyText}
          onChangeText={setReplyText}
          maxLength={LONGEST_REPLY}
          autoFocus
          placeholder={label}
          minHeight={44}
          maxHeight={66}
        />
        <RoundButton
          icon="send"
          label={t('common.labels.send')}
          onPress={send}
          busy={adding.isBusy}
          disabled={adding.isBusy || !replyText.trim()}
        />
      </View>
      <ErrorLine text={adding.error} />
    </View>
  );
}

function Reply({ reply }: { reply: RealReply }) {
  const styles = useCommentRowStyles();
  return (
    <View style={styles.reply} role="listitem">
      <Avatar photo={resolvePhotoUrl(reply.author_photo_url)} size={24} />
      <View style={styles.replyTexts}>
        <NameLine name={reply.author_name} date={reply.date_reply} />
        <Text style={styles.replyText}>{reply.text}</Text>
      </View>
    </View>
  );
}

const createCommentRowStyles = ({ isDark, colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: spacing.md, paddingTop: spacing.lg },
    rest: { flex: 1, minWidth: 0 },
    nameLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
    name: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    date: {
      color: colors.textSecondary,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontVariant: ['tabular-nums'],
    },
    text: { color: colors.text, fontSize: fontSize.base, lineHeight: 22 },
    actions: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20 },
    action: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
    actionText: { fontSize: fontSize.md, lineHeight: 18, fontWeight: fontWeight.semibold },
    delete: { color: isDark ? colors.errorLight : colors.errorDark },
    pressed: { opacity: 0.6 },
    replyLine: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.sm },
    replies: {
      gap: spacing.md,
      marginTop: spacing.sm,
      paddingLeft: spacing.md,
      borderLeftWidth: 2,
      borderLeftColor: colors.borderLight,
    },
    reply: { flexDirection: 'row', gap: spacing.sm },
    replyTexts: { flex: 1, minWidth: 0 },
    replyText: { color: colors.text, fontSize: fontSize.md, lineHeight: 20 },
  });

const useCommentRowStyles = makeStyles(createCommentRowStyles);
