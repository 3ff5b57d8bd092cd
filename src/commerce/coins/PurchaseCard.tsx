import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { CoinPurchaseRecord } from '../../server/contracts/payments.ts';
import { formatter, readTime } from '../../ui/format/dates';
import { Icon } from '../../ui/icons/Icon';
import { Card } from '../../ui/rows/Card';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { coinCount } from '../coinCount';

const formatDate = formatter({
  year: 'numeric',
  month: 'short',
  day: 'numeric',
  hour: '2-digit',
  minute: '2-digit',
});

const STATUSES = {
  COMPLETED: 'completed',
  PENDING: 'pending',
  FAILED: 'failed',
} as const;

/** One purchase of a coin pack. */
export function PurchaseCard({ purchase }: { purchase: CoinPurchaseRecord }) {
  const styles = usePurchaseCardStyles();
  const { t } = useI18n();
  const { colors } = useTheme().theme;
  const { packageName, status, tokensReceived, amountPaid, date } = purchase;
  const known = STATUSES[status.toUpperCase() as keyof typeof STATUSES];
  const time = readTime(date);
  const lines = [
    [t('screens.purchaseHistory.tokens'), `+${coinCount(tokensReceived)}`, styles.coins],
    [t('screens.purchaseHistory.amount'), Number(amountPaid).toFixed(2)],
    [t('screens.purchaseHistory.date'), time === null ? '—' : formatDate(time)],
  ] as const;
  return (
    <Card>
      <View style={styles.line}>
        <Icon name="wallet-outline" size={22} color={colors.primary} />
        <Text style={styles.name}>{packageName}</Text>
        <Text style={[styles.badge, styles[known ?? 'other']]}>
          {known ? t(`screens.purchaseHistory.${known}`) : status}
        </Text>
      </View>
      <View style={styles.divider} />
      {lines.map(([name, value, look]) => (
        <View key={name} style={styles.line}>
          <Text style={styles.label}>{name}</Text>
          <Text style={[styles.value, look]}>{value}</Text>
        </View>
      ))}
    </Card>
  );
}

const createPurchaseCardStyles = ({ isDark, colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    name: {
      flex: 1,
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    badge: {
      overflow: 'hidden',
      paddingHorizontal: 10,
      paddingVertical: 4,
      borderRadius: 12,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.semibold,
      textTransform: 'uppercase',
    },
    completed: {
      color: isDark ? colors.successLight : colors.successDark,
      backgroundColor: colors.successAlpha(0.125),
    },
    pending: {
      color: isDark ? colors.primaryLight : colors.primaryDark,
      backgroundColor: colors.primaryAlpha(0.125),
    },
    failed: {
      color: isDark ? colors.errorLight : colors.errorDark,
      backgroundColor: colors.errorAlpha(0.125),
    },
    other: { color: colors.textMuted, backgroundColor: colors.surface2 },
    divider: { height: 1, backgroundColor: colors.hairline },
    label: { flex: 1, color: colors.textSecondary, fontSize: fontSize.md, lineHeight: 20 },
    value: {
      color: colors.text,
      fontSize: fontSize.md,
      lineHeight: 20,
      fontVariant: ['tabular-nums'],
    },
    coins: {
      color: isDark ? colors.success : colors.successDark,
      fontWeight: fontWeight.bold,
    },
  });

const usePurchaseCardStyles = makeStyles(createPurchaseCardStyles);
