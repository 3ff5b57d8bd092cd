import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import type { ReactionCounts, ReactionKey } from '../../../server/contracts/chat';
import { EMOJI_FONT } from '../../../ui/icons/emojiFont';
import { makeStyles, type Theme } from '../../../ui/theme';
import { REACTION_EMOJI_MAP, summarise } from './reactionCounts';

type Props = {
  counts: ReactionCounts;
  myReaction?: ReactionKey | null;
  isMine?: boolean;
  onPress: () => void;
};

/** The reactions under a bubble: the three most chosen and the number of all. */
export function MessageReactions({ counts, myReaction, isMine = false, onPress }: Props) {
  const styles = useMessageReactionsStyles();
  const { t } = useI18n();
  const { shown, total } = summarise(counts);
  if (!total) return null;
  return (
    <Pressable
      onPress={onPress}
      role="button"
      aria-label={`${t('screens.conversation.react')} (${total})`}
      hitSlop={{ top: 6, bottom: 12, left: 8, right: 8 }}
      style={({ pressed }) => [styles.row, isMine && styles.mine, pressed && styles.pressed]}
    >
      {shown.map((key) => (
        <View key={key} style={[styles.badge, key === myReaction && styles.own]}>
          <Text style={styles.emoji}>{REACTION_EMOJI_MAP[key]}</Text>
        </View>
      ))}
      <Text style={styles.total}>{total}</Text>
    </Pressable>
  );
}

const createMessageReactionsStyles = ({ colors, fontSize, fontWeight, shadows }: Theme) =>
  StyleSheet.create({
    row: {
      alignSelf: 'flex-start',
      flexDirection: 'row',
      alignItems: 'center',
      gap: 2,
      marginTop: 4,
      paddingVertical: 2,
      paddingLeft: 4,
      paddingRight: 8,
      borderRadius: 14,
      borderWidth: 1,
      borderColor: colors.primaryAlpha(0.2),
      backgroundColor: colors.bgCard,
      ...shadows.sm,
    },
    mine: { alignSelf: 'flex-end' },
    pressed: { opacity: 0.75 },
    badge: {
      width: 22,
      height: 22,
      borderRadius: 11,
      alignItems: 'center',
      justifyContent: 'center',
    },
    own: { backgroundColor: colors.primaryAlpha(0.3) },
    emoji: { ...EMOJI_FONT, fontSize: 13, lineHeight: 18, color: colors.like },
    total: {
      marginLeft: 2,
      color: colors.textMuted,
      fontSize: fontSize.sm,
      fontWeight: fontWeight.medium,
    },
  });

const useMessageReactionsStyles = makeStyles(createMessageReactionsStyles);
