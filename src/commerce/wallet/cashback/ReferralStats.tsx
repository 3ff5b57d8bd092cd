import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import type { CashbackStats } from '../../../server/contracts/cashback.ts';
import { Card } from '../../../ui/rows/Card';
import { makeStyles, type Theme } from '../../../ui/theme';
import { formatVyc } from '../coinAmount';
import { dayText } from './dayText';

/** How many people somebody has brought, and what came of it. */
export function ReferralStats({ stats }: { stats: CashbackStats }) {
  const styles = useReferralStatsStyles();
  const { t } = useI18n();
  const { subscription } = stats;
  return (
    <Card>
      <View>
        <Text style={styles.title} role="heading" aria-level={2}>
          {t('wallet.cashback.referralStats')}
        </Text>
        <Text style={styles.text}>{t('wallet.cashback.structureHint')}</Text>
      </View>
      <View style={styles.line}>
        <Count name={t('wallet.cashback.totalReferrals')} value={stats.totalReferrals} />
        <Count name={t('wallet.cashback.active')} value={stats.activeReferrals} isGood />
      </View>
      <View style={styles.divider} />
      <View style={styles.line}>
        <View style={styles.wide}>
          <Text style={styles.text}>{t('wallet.cashback.totalEarned')}</Text>
          <Text style={[styles.earned, styles.good]}>
            {`${formatVyc(stats.totalEarned, 2)} EUR`}
          </Text>
        </View>
        <View style={styles.box}>
          <Text style={styles.text}>{t('wallet.cashback.pending')}</Text>
          <Text style={styles.pending}>{`${formatVyc(stats.pendingPayout, 2)} EUR`}</Text>
        </View>
      </View>
      <View style={styles.divider} />
      <View style={styles.line}>
        <Text style={[styles.text, styles.wide]}>{t('wallet.cashback.subscription')}</Text>
        <View>
          <Text style={styles.value}>{subscription?.name || '—'}</Text>
          <Text style={[styles.text, styles.end]}>
            {`${t('wallet.cashback.subscriptionDate')}: ${dayText(subscription?.date)}`}
          </Text>
        </View>
      </View>
      <View style={styles.line}>
        <Text style={[styles.text, styles.wide]}>{t('wallet.cashback.lastPayout')}</Text>
        <Text style={styles.value}>{dayText(stats.lastPayoutAt)}</Text>
      </View>
    </Card>
  );
}

type CountProps = { name: string; value: number; isGood?: boolean };

function Count({ name, value, isGood }: CountProps) {
  const styles = useReferralStatsStyles();
  return (
    <View style={styles.wide}>
      <Text style={[styles.count, isGood && styles.good]}>{Number(value) || 0}</Text>
      <Text style={styles.text}>{name}</Text>
    </View>
  );
}

const createReferralStatsStyles = ({ isDark, colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    title: {
      color: colors.text,
      fontSize: fontSize.lg,
      lineHeight: 24,
      fontWeight: fontWeight.bold,
    },
    text: { color: colors.textSecondary, fontSize: fontSize.md, lineHeight: 20 },
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    wide: { flex: 1 },
    count: {
      color: colors.text,
      fontSize: 28,
      lineHeight: 34,
      fontWeight: fontWeight.bold,
      fontVariant: ['tabular-nums'],
    },
    good: { color: isDark ? '#4ade80' : colors.successDark },
    divider: { height: 1, backgroundColor: colors.hairline },
    earned: {
      fontSize: fontSize.xxl,
      lineHeight: 32,
      fontWeight: fontWeight.bold,
      fontVariant: ['tabular-nums'],
    },
    box: { padding: spacing.md, borderRadius: 12, backgroundColor: colors.surface2 },
    pending: {
      color: isDark ? colors.warning : colors.warningDark,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.bold,
      fontVariant: ['tabular-nums'],
    },
    value: {
      color: colors.text,
      fontSize: fontSize.md,
      lineHeight: 20,
      fontWeight: fontWeight.semibold,
      textAlign: 'right',
    },
    end: { textAlign: 'right' },
  });

const useReferralStatsStyles = makeStyles(createReferralStatsStyles);
