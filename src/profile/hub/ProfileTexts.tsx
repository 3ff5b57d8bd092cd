import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { ProfileRecord } from '../../server/contracts/profile';
import { makeStyles, type Theme } from '../../ui/theme';

/** The name as a profile's heading shows it. */
export function ProfileName({ pseudo }: { pseudo: string }) {
  const styles = useProfileTextsStyles();
  return (
    <Text
      style={styles.name}
      role="heading"
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={0.7}
    >
      <Text style={styles.mark}>¤-</Text>
      {pseudo}
      <Text style={styles.mark}>-¤</Text>
    </Text>
  );
}

/** Followers, followed people and posts; ruled apart where they have the whole width. */
export function ProfileCounts({
  stats,
  isRuled = false,
}: {
  stats: ProfileRecord['stats'];
  isRuled?: boolean;
}) {
  const styles = useProfileTextsStyles();
  const { t } = useI18n();
  const counts = [
    { label: t('screens.profile.stats.followers'), count: stats.followers },
    { label: t('screens.profile.stats.following'), count: stats.following },
    { label: t('screens.profile.stats.reals'), count: stats.reals },
  ];
  return (
    <View style={styles.counts}>
      {counts.map(({ label, count }, index) => (
        <View
          key={label}
          style={[styles.count, isRuled && styles.wide, isRuled && index > 0 && styles.ruled]}
        >
          <Text style={styles.number}>{count}</Text>
          <Text style={styles.label} numberOfLines={1}>
            {label}
          </Text>
        </View>
      ))}
    </View>
  );
}

const createProfileTextsStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    name: {
      flexShrink: 1,
      color: colors.text,
      fontSize: fontSize.xxl,
      lineHeight: 30,
      fontWeight: fontWeight.bold,
    },
    mark: { color: colors.textSecondary, fontWeight: fontWeight.normal },
    counts: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.sm },
    count: { gap: 2 },
    wide: { flex: 1, alignItems: 'center', paddingHorizontal: spacing.xs },
    ruled: { borderLeftWidth: 1, borderLeftColor: colors.hairline },
    number: {
      color: colors.text,
      fontSize: fontSize.xl,
      lineHeight: 26,
      fontWeight: fontWeight.bold,
      fontVariant: ['tabular-nums'],
    },
    label: {
      color: colors.textMuted,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.medium,
    },
  });

const useProfileTextsStyles = makeStyles(createProfileTextsStyles);
