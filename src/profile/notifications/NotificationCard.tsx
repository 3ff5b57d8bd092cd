import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Avatar } from '../../ui/Avatar';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';

type Props = {
  actorName: string;
  actorPhotoUrl: string | null;
  actionText: string;
  preview?: string;
  timeText: string;
  isRead: boolean;
  /** Says on the photo's corner what kind of news it is. */
  iconName: IconName;
  onPress: () => void;
  onMenu: () => void;
};

/** Who did what, when; from edge to edge, so that unread neighbours form one band. */
export const NotificationCard = memo(function NotificationCard({
  actorName,
  actorPhotoUrl,
  actionText,
  preview,
  timeText,
  isRead,
  iconName,
  onPress,
  onMenu,
}: Props) {
  const styles = useNotificationCardStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  return (
    <View style={[styles.row, !isRead && styles.unread]}>
      <Pressable
        onPress={onPress}
        role="button"
        style={({ pressed }) => [styles.main, pressed && styles.pressed]}
      >
        {!isRead && (
          <View
            style={styles.dot}
            role="img"
            aria-label={t('common.labels.unread', { count: 1 })}
          />
        )}
        <View>
          <Avatar photo={actorPhotoUrl} />
          <View style={[styles.badge, !isRead && styles.badgeOnBand]}>
            <Icon name={iconName} size={12} color={theme.colors.white} />
          </View>
        </View>
        <View style={styles.texts}>
          <Text style={styles.text} numberOfLines={2}>
            <Text style={styles.name}>{actorName}</Text>
            {` ${actionText}`}
          </Text>
          {!!preview && (
            <View style={styles.preview}>
              <Text style={styles.previewText} numberOfLines={2}>
                {preview}
              </Text>
            </View>
          )}
          {!!timeText && <Text style={styles.time}>{timeText}</Text>}
        </View>
      </Pressable>
      <Pressable
        onPress={onMenu}
        role="button"
        aria-label={`${t('common.labels.moreActions')}: ${actorName}`}
        style={({ pressed }) => [styles.menu, pressed && styles.pressed]}
      >
        <Icon name="ellipsis-vertical" size={18} color={theme.colors.textSecondary} />
      </Pressable>
    </View>
  );
});

const createNotificationCardStyles = ({
  isDark,
  colors,
  spacing,
  borderRadius,
  fontSize,
  fontWeight,
}: Theme) => {
  const ground = isDark ? '#0B0D12' : '#F3F5F9';
  return StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'flex-start' },
    unread: { backgroundColor: colors.primaryAlpha(0.08) },
    main: {
      flex: 1,
      minWidth: 0,
      flexDirection: 'row',
      gap: spacing.md,
      paddingVertical: spacing.md,
      paddingLeft: spacing.lg,
      outlineOffset: -2,
    },
    pressed: { opacity: 0.75 },
    dot: {
      position: 'absolute',
      top: 32,
      left: 4,
      width: 8,
      height: 8,
      borderRadius: 4,
      backgroundColor: colors.primary,
    },
    badge: {
      position: 'absolute',
      top: 30,
      right: -4,
      width: 22,
      height: 22,
      borderRadius: 11,
      borderWidth: 2,
      borderColor: ground,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: isDark ? colors.primaryDark : colors.primary,
    },
    badgeOnBand: { borderColor: isDark ? '#0E1420' : '#E4EAF5' },
    texts: { flex: 1, minWidth: 0, gap: spacing.xs, paddingTop: 2 },
    text: { color: colors.text, fontSize: fontSize.base, lineHeight: 22 },
    name: { fontWeight: fontWeight.bold },
    preview: {
      alignSelf: 'stretch',
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.sm,
      borderRadius: borderRadius.lg,
      backgroundColor: colors.primaryAlpha(0.08),
    },
    previewText: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
    time: {
      color: colors.textMuted,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.medium,
      fontVariant: ['tabular-nums'],
    },
    menu: { width: 48, height: 48, marginTop: 6, alignItems: 'center', justifyContent: 'center' },
  });
};

const useNotificationCardStyles = makeStyles(createNotificationCardStyles);
