import { useState } from 'react';
import { Alert, Animated, Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { isBrowser } from '../../platform/device';
import { wantsLessMotion } from '../../platform/lessMotion';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import type { Real } from '../records';
import { useFeed } from './feed';

/** The row of buttons under a post's media. */
export function CardActions({ real }: { real: Real }) {
  const styles = useCardActionsStyles();
  const { t } = useI18n();
  const { theme } = useTheme();
  const feed = useFeed();
  const { id_real, titre_real, author_id, author_name, user_liked, user_disliked } = real;

  const openDonation = () => {
    if (!feed.isSignedIn()) return Alert.alert('', t('screens.reals.loginToDonate'));
    if (!author_id) return Alert.alert('', t('screens.reals.cannotDonate'));
    feed.panels.set({ donation: { id: author_id, name: author_name } });
  };

  return (
    <View style={styles.row}>
      <ActionButton
        icon={user_liked ? 'heart' : 'heart-outline'}
        label={t('screens.conversation.reactions.like')}
        isOn={user_liked}
        color={theme.colors.like}
        onPress={() => feed.handleLike(id_real)}
      />
      <ActionButton
        icon={user_disliked ? 'thumbs-down' : 'thumbs-down-outline'}
        label={t('screens.conversation.reactions.down')}
        isOn={user_disliked}
        color={theme.colors.primary}
        size={25}
        onPress={() => feed.handleDislike(id_real)}
      />
      <ActionButton
        icon="chatbubble-outline"
        label={t('screens.reals.commentsModal.title')}
        size={25}
        onPress={() => feed.panels.set({ comments: id_real })}
      />
      <ActionButton
        icon="paper-plane-outline"
        label={t('screens.reals.shareTitle')}
        size={25}
        onPress={() => feed.panels.set({ share: { id_real, titre_real } })}
      />
      <Pressable
        onPress={openDonation}
        role="button"
        style={({ pressed }) => [styles.coinButton, pressed && styles.pressed]}
      >
        <View style={styles.coin}>
          <Text style={styles.mark} aria-hidden>
            V
          </Text>
        </View>
        <Text style={styles.coinLabel}>{t('screens.reals.vayCoin.label')}</Text>
      </Pressable>
    </View>
  );
}

type ButtonProps = {
  icon: IconName;
  label: string;
  onPress: () => void;
  size?: number;
  /** For what stays on after a press; it has a colour then. */
  isOn?: boolean;
  color?: string;
};

const GROWN = 1.25;
const BEAT_MS = 125;

function ActionButton({ icon, label, onPress, size = 28, isOn, color }: ButtonProps) {
  const styles = useCardActionsStyles();
  const [scale] = useState(() => new Animated.Value(1));
  const to = (toValue: number) =>
    Animated.timing(scale, { toValue, duration: BEAT_MS, useNativeDriver: !isBrowser });
  const press = () => {
    if (isOn !== undefined && !wantsLessMotion()) Animated.sequence([to(GROWN), to(1)]).start();
    onPress();
  };
  return (
    <Pressable
      onPress={press}
      role="button"
      aria-label={label}
      aria-pressed={isOn}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Animated.View style={{ transform: [{ scale }] }}>
        <Icon name={icon} size={size} style={[styles.glyph, isOn && { color }]} />
      </Animated.View>
    </Pressable>
  );
}

const createCardActionsStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    row: {
      height: 52,
      flexDirection: 'row',
      alignItems: 'center',
      paddingLeft: spacing.xs + 2,
      paddingRight: spacing.lg,
    },
    button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
    glyph: { color: colors.text },
    pressed: { opacity: 0.6 },
    coinButton: {
      height: 48,
      marginLeft: 'auto',
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
    },
    coin: {
      width: 28,
      height: 28,
      borderRadius: 14,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.brandGold,
      backgroundImage: 'linear-gradient(145deg, #f3d98b, #c9a24b 55%, #a47f2f)',
      borderWidth: 1,
      borderColor: '#e9cb7c',
    },
    mark: { color: '#2a1e05', fontSize: fontSize.md, lineHeight: 18, fontWeight: fontWeight.bold },
    coinLabel: {
      color: colors.text,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.semibold,
    },
  });

const useCardActionsStyles = makeStyles(createCardActionsStyles);
