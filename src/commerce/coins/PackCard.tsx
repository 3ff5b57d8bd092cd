import { Image, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { CoinPack } from '../../server/contracts/payments.ts';
import { Button } from '../../ui/Button';
import { useCardStyles } from '../../ui/rows/Card';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { coinCount } from '../coinCount';
import { getPackColor, isPopular } from './packs';
import { readableColour } from './readableColour';

type Props = { pack: CoinPack; onBuy: (pack: CoinPack) => void };

/** An offer of coins, in the colour of its metal. */
export function PackCard({ pack, onBuy }: Props) {
  const card = useCardStyles();
  const styles = usePackCardStyles();
  const { t } = useI18n();
  const { colors } = useTheme().theme;
  const colour = getPackColor(pack.nom, colors.primary);
  const text = { color: readableColour(colour, colors.panelSurface) };
  const isBest = isPopular(pack);
  return (
    <View style={[card.surface, styles.card, { borderColor: colour }]}>
      <View style={[styles.bar, { backgroundColor: colour }]} />
      <View style={styles.content}>
        <View style={styles.line}>
          <Text style={[styles.name, text]} numberOfLines={1} role="heading" aria-level={2}>
            {pack.nom}
          </Text>
          {isBest && <Text style={styles.badge}>{t('screens.buyVayCoin.popular')}</Text>}
        </View>
        <View style={styles.line}>
          <Image source={COIN} style={styles.coin} />
          <View style={styles.amounts}>
            <Text style={[styles.coins, text]}>{coinCount(pack.montant)}</Text>
            <Text style={styles.caption}>Vay-Coins</Text>
          </View>
          <View>
            <Text style={styles.price}>{`€${pack.prix.toFixed(2)}`}</Text>
            <Text style={[styles.caption, styles.fees]}>{t('screens.buyVayCoin.fees')}</Text>
          </View>
        </View>
        {!!pack.description && (
          <Text style={styles.about} numberOfLines={2}>
            {pack.description}
          </Text>
        )}
        <Button
          title={t('screens.buyVayCoin.buyWithPayPal')}
          label={`${t('screens.buyVayCoin.buyWithPayPal')}: ${pack.nom}`}
          icon="logo-paypal"
          kind={isBest ? 'primary' : 'quiet'}
          onPress={() => onBuy(pack)}
        />
      </View>
    </View>
  );
}

const COIN = require('../../../assets/images/store/coin.webp');

const createPackCardStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    card: { overflow: 'hidden' },
    bar: { height: 4 },
    content: { gap: spacing.md, padding: spacing.lg },
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    name: {
      flex: 1,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.bold,
      letterSpacing: 1,
      textTransform: 'uppercase',
    },
    badge: {
      overflow: 'hidden',
      paddingHorizontal: 10,
      paddingVertical: 4,
      borderRadius: 12,
      color: colors.textInverse,
      backgroundColor: colors.primary,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.semibold,
    },
    coin: { width: 44, height: 44 },
    amounts: { flex: 1 },
    coins: {
      fontSize: 28,
      lineHeight: 32,
      fontWeight: fontWeight.bold,
      fontVariant: ['tabular-nums'],
    },
    caption: { color: colors.textSecondary, fontSize: fontSize.sm, lineHeight: 16 },
    price: {
      color: colors.text,
      fontSize: fontSize.xl,
      lineHeight: 28,
      fontWeight: fontWeight.bold,
      textAlign: 'right',
      fontVariant: ['tabular-nums'],
    },
    fees: { textAlign: 'right' },
    about: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
  });

const usePackCardStyles = makeStyles(createPackCardStyles);
