import { StyleSheet, Text, View } from 'react-native';
import { type TextKey, useI18n } from '../../i18n';
import type { CoinTransaction } from '../../server/contracts/coins.ts';
import { formatShortDay, readTime } from '../../ui/format/dates';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme } from '../../ui/theme';
import { CoinAmount } from './CoinAmount';

const LABELS: Partial<Record<string, TextKey>> = {
  received: 'wallet.vaycoin.receivedFrom',
  sent: 'wallet.vaycoin.sentTo',
  buy: 'wallet.vaycoin.purchased',
  sell: 'wallet.vaycoin.sold',
};

/** Only real movements are listed, whatever came. */
export const listed = (movements: readonly CoinTransaction[]) =>
  movements.filter(({ amount }) => Number(amount) > 0);

/** Coins that came or went. */
export function MovementRow({ movement }: { movement: CoinTransaction }) {
  const styles = useMovementRowStyles();
  const { t } = useI18n();
  const { type, amount, date, contact } = movement;
  const isIncoming = type === 'received' || type === 'buy';
  const label = LABELS[type];
  const time = readTime(date);
  const look = isIncoming ? styles.in : styles.out;
  const tint = isIncoming ? styles.inTint : styles.outTint;
  return (
    <View style={styles.row}>
      <View style={[styles.disc, tint]}>
        <Icon name={isIncoming ? 'arrow-down' : 'arrow-up'} size={20} style={look} />
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>
          {[label && t(label), contact?.name].filter(Boolean).join(' ')}
        </Text>
        <Text style={styles.date}>{time === null ? '—' : formatShortDay(time)}</Text>
      </View>
      <View style={[styles.pill, tint]}>
        <CoinAmount
          amount={amount}
          sign={isIncoming ? '+' : '-'}
          style={[styles.amount, look]}
          fineStyle={styles.fine}
          codeStyle={styles.fine}
        />
      </View>
    </View>
  );
}

const createMovementRowStyles = ({ isDark, colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    row: {
      minHeight: 64,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.sm,
    },
    disc: {
      width: 40,
      height: 40,
      borderRadius: 20,
      alignItems: 'center',
      justifyContent: 'center',
    },
    in: { color: isDark ? colors.success : colors.successDark },
    out: { color: isDark ? colors.errorLight : colors.errorDark },
    inTint: { backgroundColor: 'rgba(34, 197, 94, 0.1)' },
    outTint: { backgroundColor: 'rgba(239, 68, 68, 0.1)' },
    texts: { flex: 1, minWidth: 0, gap: 2 },
    title: {
      color: colors.text,
      fontSize: fontSize.md,
      lineHeight: 19,
      fontWeight: fontWeight.semibold,
    },
    date: { color: colors.textSecondary, fontSize: fontSize.sm, lineHeight: 16 },
    // The amount never shrinks; a long name wraps instead.
    pill: { flexShrink: 0, paddingHorizontal: 8, paddingVertical: 5, borderRadius: 14 },
    amount: { fontSize: fontSize.md, lineHeight: 18, fontWeight: fontWeight.bold },
    fine: { fontSize: fontSize.sm, fontWeight: fontWeight.medium },
  });

const useMovementRowStyles = makeStyles(createMovementRowStyles);
