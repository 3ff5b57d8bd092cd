import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon } from '../../ui/icons/Icon';
import { useCardStyles } from '../../ui/rows/Card';
import { makeStyles, type Theme } from '../../ui/theme';
import { goldText } from '../gold';
import { inCoins, type Product } from './products';
import { Stage } from './Stage';

type Props = {
  product: Product;
  coinPrice: number;
  width: number;
  onPress: (product: Product) => void;
};

/** A product in the shop's grid. */
export const ProductCard = memo(function ProductCard(props: Props) {
  const { product, coinPrice, width, onPress } = props;
  const card = useCardStyles();
  const styles = useProductCardStyles();
  const { t } = useI18n();
  const { type, name, price, priceText, previews = [], emojis = [], isOwned, creator } = product;
  const isListing = type === 'marketplace';
  return (
    <Pressable
      onPress={() => onPress(product)}
      role="button"
      style={({ pressed }) => [card.surface, styles.card, { width }, pressed && styles.pressed]}
    >
      <View style={styles.stage} aria-hidden>
        <Stage
          type={type}
          picture={product.picture}
          emojis={previews}
          more={emojis.length - previews.length}
        />
      </View>
      <View style={styles.texts}>
        <Text style={styles.name} numberOfLines={1}>
          {name}
        </Text>
        {price <= 0 ? (
          <Text style={styles.free}>{t('screens.store.free')}</Text>
        ) : (
          <View style={styles.prices}>
            <Text style={styles.euros}>{priceText}</Text>
            {!isListing && <Text style={styles.coins}>{inCoins(price, coinPrice)}</Text>}
          </View>
        )}
        {isListing && (
          <Text style={styles.euros} numberOfLines={1}>
            {`${t('screens.store.seller')}: ${creator.name}`}
          </Text>
        )}
      </View>
      {isOwned && (
        <View style={styles.owned}>
          <Icon name="checkmark-circle" size={14} color={OWNED} />
          <Text style={styles.ownedText}>{t('screens.store.owned')}</Text>
        </View>
      )}
    </Pressable>
  );
});

/** Readable on the dark pill over any picture. */
const OWNED = '#86efac';

const createProductCardStyles = (theme: Theme) => {
  const { isDark, colors, spacing, fontSize, fontWeight } = theme;
  return StyleSheet.create({
    card: { overflow: 'hidden' },
    pressed: { opacity: 0.75 },
    stage: { height: 148 },
    texts: { gap: spacing.xs, padding: spacing.md },
    name: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    prices: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: spacing.sm,
    },
    euros: {
      flexShrink: 1,
      color: colors.textSecondary,
      fontSize: fontSize.md,
      lineHeight: 20,
      fontVariant: ['tabular-nums'],
    },
    coins: {
      color: goldText(theme),
      fontSize: fontSize.md,
      lineHeight: 20,
      fontWeight: fontWeight.semibold,
      fontVariant: ['tabular-nums'],
    },
    free: {
      color: isDark ? colors.successLight : colors.successDark,
      fontSize: fontSize.md,
      lineHeight: 20,
      fontWeight: fontWeight.semibold,
    },
    owned: {
      position: 'absolute',
      top: spacing.sm,
      right: spacing.sm,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 4,
      paddingHorizontal: 8,
      paddingVertical: 4,
      borderRadius: 12,
      backgroundColor: 'rgba(8, 9, 12, 0.86)',
    },
    ownedText: {
      color: OWNED,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.semibold,
    },
  });
};

const useProductCardStyles = makeStyles(createProductCardStyles);
