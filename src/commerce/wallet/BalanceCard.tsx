import { Image, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { CoinWallet } from '../../server/contracts/coins.ts';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { Card } from '../../ui/rows/Card';
import { makeStyles, type Theme } from '../../ui/theme';
import { GOLD, GOLD_INK, goldText } from '../gold';
import { WalletFailure } from '../WalletFailure';
import { CoinAmount } from './CoinAmount';
import { formatVyc } from './coinAmount';

type Action = { title: string; icon: IconName; onPress: () => void };

type Props = {
  wallet: CoinWallet['wallet'] | undefined;
  failure: unknown;
  actions: readonly Action[];
};

/** From here on the number needs the bird's room. */
const LONG_BALANCE = 100_000;

/** What somebody has, and what can be done with it. */
export function BalanceCard({ wallet, failure, actions }: Props) {
  const styles = useBalanceCardStyles();
  const { t } = useI18n();
  const { width } = useWindowDimensions();
  const { balance = 0, balanceEur = 0, change24h = 0 } = wallet ?? {};
  const isFalling = change24h < 0;
  const change = `${isFalling ? '' : '+'}${change24h.toFixed(2)}%`;
  return (
    <Card>
      {width > 380 && balance < LONG_BALANCE && (
        <Image source={BIRD} style={styles.bird} aria-hidden />
      )}
      <View style={styles.line}>
        <Text style={styles.badge}>VYC</Text>
        <View style={[styles.change, isFalling && styles.falling]}>
          <Icon
            name={isFalling ? 'trending-down' : 'trending-up'}
            size={16}
            style={[styles.changeText, change24h > 0 && styles.up, isFalling && styles.down]}
          />
          <Text style={[styles.changeText, change24h > 0 && styles.up, isFalling && styles.down]}>
            {change}
          </Text>
        </View>
      </View>
      {(wallet || !failure) && (
        <View>
          <Text style={styles.label}>{t('wallet.vaycoin.balance')}</Text>
          <CoinAmount
            amount={balance}
            style={styles.balance}
            fineStyle={styles.fine}
            codeStyle={styles.code}
          />
          <Text style={styles.euros}>{`${formatVyc(balanceEur, 2)} EUR`}</Text>
        </View>
      )}
      <WalletFailure failure={failure} />
      <View style={styles.actions}>
        {actions.map(({ title, icon, onPress }, place) => {
          const isFirst = place === 0;
          return (
            <Pressable
              key={icon}
              onPress={onPress}
              role="button"
              style={({ pressed }) => [
                styles.action,
                isFirst && styles.first,
                pressed && styles.pressed,
              ]}
            >
              <Icon name={icon} size={20} style={isFirst ? styles.ink : styles.glyph} />
              <Text style={[styles.actionText, isFirst && styles.ink]}>{title}</Text>
            </Pressable>
          );
        })}
      </View>
    </Card>
  );
}

const BIRD = require('../../../assets/images/store/bird.webp');

const createBalanceCardStyles = (theme: Theme) => {
  const { isDark, colors, spacing, fontSize, fontWeight, borderRadius } = theme;
  return StyleSheet.create({
    bird: { position: 'absolute', top: 62, right: spacing.lg, width: 84, height: 78 },
    line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    badge: {
      overflow: 'hidden',
      paddingHorizontal: 10,
      paddingVertical: 4,
      borderRadius: 12,
      color: GOLD_INK,
      backgroundColor: GOLD,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.bold,
      letterSpacing: 0.6,
    },
    change: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: 10,
      paddingVertical: 4,
      borderRadius: 13,
      backgroundColor: 'rgba(34, 197, 94, 0.15)',
    },
    falling: { backgroundColor: 'rgba(239, 68, 68, 0.15)' },
    changeText: {
      color: colors.textMuted,
      fontSize: fontSize.sm,
      lineHeight: 18,
      fontWeight: fontWeight.semibold,
      fontVariant: ['tabular-nums'],
    },
    up: { color: isDark ? colors.success : colors.successDark },
    down: { color: isDark ? colors.errorLight : colors.errorDark },
    label: { color: colors.textSecondary, fontSize: fontSize.md, lineHeight: 20 },
    balance: { fontSize: 36, lineHeight: 44, fontWeight: fontWeight.bold },
    fine: {
      color: colors.textSecondary,
      fontSize: fontSize.lg,
      fontWeight: fontWeight.medium,
    },
    code: { color: goldText(theme), fontSize: fontSize.lg, fontWeight: fontWeight.bold },
    euros: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
    actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    action: {
      width: '48%',
      flexGrow: 1,
      minHeight: 58,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.sm,
      borderRadius: borderRadius.lg,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.surface2,
    },
    first: {
      borderColor: GOLD,
      backgroundColor: GOLD,
      backgroundImage: 'linear-gradient(100deg, #f9e6a8, #d4af37 45%)',
    },
    pressed: { opacity: 0.75 },
    glyph: { color: goldText(theme) },
    ink: { color: GOLD_INK },
    actionText: {
      flexShrink: 1,
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 20,
      fontWeight: fontWeight.semibold,
    },
  });
};

const useBalanceCardStyles = makeStyles(createBalanceCardStyles);
