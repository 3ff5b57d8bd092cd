import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { Icon, type IconName } from '../../../ui/icons/Icon';
import { DialogCard } from '../../../ui/layers/DialogCard';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import { useLastValue } from '../../../ui/useLastValue';
import { contentKind } from '../list/contentKind';
import { MessageContent } from '../list/MessageContent';
import type { ThreadMessage } from '../source';
import { useThreadStyles } from '../threadStyles';

type Props = {
  /** The chosen one; it shows in full light over the dimmed thread. */
  message: ThreadMessage | null;
  onClose: () => void;
  onReact: () => void;
  onCopy: () => void;
  /** Absent where messages can't be taken back. */
  onDelete?: () => void;
};

/** What can be done with one message. */
export function MessageActions({ message, onClose, onReact, onCopy, onDelete }: Props) {
  const styles = useMessageActionsStyles();
  const { colors } = useTheme().theme;
  const { t } = useI18n();
  const shown = useLastValue(message);
  const title = t('screens.conversation.messageActions');
  const row = (icon: IconName, label: string, color: string, action?: () => void) => (
    <Pressable
      onPress={() => {
        onClose();
        action?.();
      }}
      role="button"
      aria-label={label}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Icon name={icon} size={22} color={color} />
      <Text style={[styles.label, { color }]}>{label}</Text>
    </Pressable>
  );
  return (
    <DialogCard visible={message !== null} onClose={onClose} label={title}>
      <Text style={styles.title} role="heading">
        {title}
      </Text>
      {shown && <Chosen message={shown} />}
      {row('happy-outline', t('screens.conversation.react'), colors.text, onReact)}
      {!!shown?.message.trim() &&
        row('copy-outline', t('screens.conversation.copy'), colors.text, onCopy)}
      {onDelete && row('trash-outline', t('screens.conversation.delete'), colors.error, onDelete)}
      {row('close', t('common.cancel'), colors.textSecondary)}
    </DialogCard>
  );
}

function Chosen({ message }: { message: ThreadMessage }) {
  const styles = useMessageActionsStyles();
  const thread = useThreadStyles();
  const kind = contentKind(message);
  const hasFill = kind === 'text' || kind === 'emoji' || kind === 'file' || kind === 'video';
  const fill = message.is_mine ? thread.bubbleMine : [thread.bubbleTheirs, styles.theirs];
  return (
    <View style={[styles.chosen, message.is_mine && styles.mine]} aria-hidden>
      <View style={[thread.messageBubble, hasFill && fill]}>
        <MessageContent message={message} kind={kind} onLongPress={() => {}} />
      </View>
    </View>
  );
}

const createMessageActionsStyles = ({
  colors,
  spacing,
  fontSize,
  fontWeight,
  borderRadius,
}: Theme) =>
  StyleSheet.create({
    title: {
      marginBottom: spacing.md,
      color: colors.text,
      fontSize: fontSize.lg,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
    },
    chosen: {
      maxHeight: 180,
      flexShrink: 1,
      flexDirection: 'row',
      marginBottom: spacing.md,
      overflow: 'hidden',
      pointerEvents: 'none',
    },
    mine: { justifyContent: 'flex-end' },
    // The card has the colour that bubbles have on the page.
    theirs: { backgroundColor: colors.surface2 },
    row: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.lg,
      paddingHorizontal: spacing.md,
      borderRadius: borderRadius.lg,
    },
    pressed: { backgroundColor: colors.primaryAlpha(0.12) },
    label: { fontSize: fontSize.base, fontWeight: fontWeight.medium },
  });

const useMessageActionsStyles = makeStyles(createMessageActionsStyles);
