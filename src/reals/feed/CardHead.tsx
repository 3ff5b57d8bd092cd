import { Pressable, StyleSheet, Text, View } from 'react-native';
import { circleNameLabel } from '../../contacts/circles';
import { useI18n } from '../../i18n';
import { Avatar } from '../../ui/Avatar';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { openRoute } from '../../ui/navigation/navigate';
import { makeStyles, type Theme } from '../../ui/theme';
import { resolvePhotoUrl } from '../realTexts';
import type { Real } from '../records';
import { useFeed } from './feed';

/** Who posted it, and what can be done with the post as a whole. */
export function CardHead({ real }: { real: Real }) {
  const styles = useCardHeadStyles();
  const { t } = useI18n();
  const { panels } = useFeed();
  const { author_id, author_name, author_photo_url, circle_name } = real;
  return (
    <View style={styles.head}>
      <Pressable
        onPress={() => author_id && openRoute('UserProfile', { userId: author_id })}
        role={author_id ? 'button' : undefined}
        style={({ pressed }) => [styles.author, pressed && styles.pressed]}
      >
        <Avatar photo={resolvePhotoUrl(author_photo_url)} size={40} />
        <View style={styles.names}>
          <Text style={styles.name} numberOfLines={1}>
            {author_name}
          </Text>
          {!!circle_name && (
            <Text style={styles.circle} numberOfLines={1}>
              {circleNameLabel(t, circle_name)}
            </Text>
          )}
        </View>
      </Pressable>
      <FollowButton real={real} />
      <HeadButton
        icon="scan-outline"
        label={t('screens.reals.focus')}
        onPress={() => panels.set({ focus: real })}
      />
      <HeadButton
        icon="ellipsis-horizontal"
        label={t('common.labels.moreActions')}
        onPress={() => panels.set({ more: real })}
      />
    </View>
  );
}

function FollowButton({ real }: { real: Real }) {
  const styles = useCardHeadStyles();
  const { t } = useI18n();
  const feed = useFeed();
  const { author_id, author_name, is_following } = real;
  if (!author_id || !feed.isSignedIn() || feed.isOwn(author_id)) return null;
  const text = t(`screens.reals.actions.${is_following ? 'unfollow' : 'follow'}`);
  return (
    <Pressable
      onPress={() => feed.handleFollow(author_id, is_following)}
      role="button"
      aria-label={`${text}: ${author_name}`}
      style={({ pressed }) => [styles.followArea, pressed && styles.pressed]}
    >
      <View style={[styles.follow, is_following && styles.following]}>
        <Text style={[styles.followText, is_following && styles.followingText]}>{text}</Text>
      </View>
    </Pressable>
  );
}

type ButtonProps = { icon: IconName; label: string; onPress: () => void };

function HeadButton({ icon, label, onPress }: ButtonProps) {
  const styles = useCardHeadStyles();
  return (
    <Pressable
      onPress={onPress}
      role="button"
      aria-label={label}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Icon name={icon} size={20} style={styles.glyph} />
    </Pressable>
  );
}

const createCardHeadStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    head: {
      height: 60,
      flexDirection: 'row',
      alignItems: 'center',
      paddingLeft: spacing.lg,
      paddingRight: spacing.xs + 2,
    },
    author: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    names: { flex: 1, minWidth: 0 },
    name: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 20,
      fontWeight: fontWeight.semibold,
    },
    circle: {
      color: colors.textMuted,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.medium,
    },
    followArea: { paddingVertical: 4 },
    follow: {
      minHeight: 36,
      justifyContent: 'center',
      paddingHorizontal: 14,
      borderRadius: 18,
      borderWidth: 1,
      borderColor: colors.transparent,
    },
    following: { backgroundColor: colors.surface2, borderColor: colors.borderLight },
    followText: {
      color: colors.primary,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.semibold,
    },
    followingText: { color: colors.textMuted },
    button: { width: 40, height: 44, alignItems: 'center', justifyContent: 'center' },
    glyph: { color: colors.textMuted },
    pressed: { opacity: 0.6 },
  });

const useCardHeadStyles = makeStyles(createCardHeadStyles);
