import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import type { ReactionKey } from '../../../server/contracts/chat';
import { EMOJI_FONT } from '../../../ui/icons/emojiFont';
import { Backdrop } from '../../../ui/layers/Backdrop';
import { Layer } from '../../../ui/layers/Layer';
import { makeStyles, type Theme } from '../../../ui/theme';
import { OFFERED, REACTION_EMOJI_MAP } from './reactionCounts';

type Props = {
  visible: boolean;
  onSelect: (reaction: ReactionKey) => void;
  onClose: () => void;
  currentReaction?: ReactionKey | null;
};

export function ReactionPicker({ visible, onSelect, onClose, currentReaction }: Props) {
  const styles = useReactionPickerStyles();
  const { t } = useI18n();
  return (
    <Layer visible={visible} onClose={onClose} label={t('screens.conversation.react')}>
      <View style={styles.layer}>
        <Backdrop onPress={onClose} />
        <View style={styles.bar} role="radiogroup" aria-label={t('screens.conversation.react')}>
          {OFFERED.map((key) => (
            <Pressable
              key={key}
              onPress={() => {
                onSelect(key);
                onClose();
              }}
              role="radio"
              aria-label={t(`screens.conversation.reactions.${key}`)}
              aria-checked={key === currentReaction}
              style={({ pressed }) => [
                styles.button,
                key === currentReaction && styles.current,
                pressed && styles.pressed,
              ]}
            >
              <Text style={styles.emoji}>{REACTION_EMOJI_MAP[key]}</Text>
            </Pressable>
          ))}
        </View>
      </View>
    </Layer>
  );
}

const createReactionPickerStyles = ({ colors, spacing, shadows }: Theme) =>
  StyleSheet.create({
    layer: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'rgba(0, 0, 0, 0.5)',
    },
    bar: {
      flexDirection: 'row',
      gap: spacing.xs,
      padding: spacing.sm,
      borderRadius: 32,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.bgCard,
      ...shadows.lg,
    },
    button: {
      width: 46,
      height: 46,
      borderRadius: 23,
      alignItems: 'center',
      justifyContent: 'center',
    },
    current: { backgroundColor: colors.primaryAlpha(0.3) },
    pressed: { transform: [{ scale: 1.2 }] },
    // The heart has no colour of its own in some fonts.
    emoji: { ...EMOJI_FONT, fontSize: 28, lineHeight: 36, color: colors.like },
  });

const useReactionPickerStyles = makeStyles(createReactionPickerStyles);
