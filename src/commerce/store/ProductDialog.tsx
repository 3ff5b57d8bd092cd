import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import { Icon } from '../../ui/icons/Icon';
import { DialogCard } from '../../ui/layers/DialogCard';
import { makeStyles, type Theme } from '../../ui/theme';
import { useLastValue } from '../../ui/useLastValue';
import { goldText } from '../gold';
import { inCoins, type Product } from './products';
import { Stage } from './Stage';

type Props = {
  product: Product | null;
  coinPrice: number;
  onClose: () => void;
  onDetails: (product: Product) => void;
  onCreator: (product: Product) => void;
};

const OWNED_TEXTS = {
  mask: 'screens.store.modal.alreadyPurchasedMask',
  background: 'screens.store.modal.alreadyPurchasedBackground',
  emoji_pack: 'screens.store.modal.alreadyPurchasedEmojiPack',
  theme: 'screens.store.modal.alreadyPurchasedTheme',
} as const;

/** A closer look at a product, over the shop. */
export function ProductDialog({ product, onClose, ...rest }: Props) {
  const shown = useLastValue(product);
  return (
    <DialogCard visible={!!product} onClose={onClose} title={shown?.name}>
      {shown && <Look product={shown} onClose={onClose} {...rest} />}
    </DialogCard>
  );
}

function Look(props: Props & { product: Product }) {
  const { product, coinPrice, onClose, onDetails, onCreator } = props;
  const styles = useProductDialogStyles();
  const { t } = useI18n();
  const { type, price, emojis, isOwned, creator } = product;
  const hasCreator = type !== 'emoji_pack' && type !== 'theme' && !!creator.name;
  return (
    <>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <View style={styles.stage}>
          <Stage type={type} picture={product.picture} emojis={emojis} isLarge />
        </View>
        <View style={styles.line}>
          <Text style={styles.label}>{`${t('screens.store.modal.price')}:`}</Text>
          <Text style={price <= 0 ? styles.free : styles.coins}>
            {price <= 0 ? t('screens.store.free') : inCoins(price, coinPrice)}
          </Text>
        </View>
        {hasCreator && (
          <Button
            title={t('screens.store.modal.seeCreations', { creator: creator.name })}
            kind="quiet"
            icon="chevron-forward"
            iconAtEnd
            onPress={() => onCreator(product)}
          />
        )}
      </ScrollView>
      <View style={styles.buttons}>
        {isOwned && type !== 'marketplace' && (
          <View style={styles.owned}>
            <Icon name="checkmark-circle" size={20} style={styles.free} />
            <Text style={styles.ownedText}>{t(OWNED_TEXTS[type])}</Text>
          </View>
        )}
        {!isOwned && type !== 'marketplace' && (
          <Button title={t('screens.store.modal.seeDetails')} onPress={() => onDetails(product)} />
        )}
        <Button title={t('screens.store.modal.close')} kind="quiet" onPress={onClose} />
      </View>
    </>
  );
}

const createProductDialogStyles = (theme: Theme) => {
  const { isDark, colors, spacing, fontSize, fontWeight } = theme;
  return StyleSheet.create({
    scroll: { flexGrow: 0, flexShrink: 1 },
    content: { gap: spacing.lg },
    stage: { height: 190, borderRadius: 12, overflow: 'hidden' },
    line: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.md },
    label: { flex: 1, color: colors.textSecondary, fontSize: fontSize.md, lineHeight: 20 },
    coins: {
      color: goldText(theme),
      fontSize: fontSize.lg,
      lineHeight: 24,
      fontWeight: fontWeight.bold,
      fontVariant: ['tabular-nums'],
    },
    free: {
      color: isDark ? colors.successLight : colors.successDark,
      fontSize: fontSize.lg,
      lineHeight: 24,
      fontWeight: fontWeight.bold,
    },
    buttons: { gap: spacing.sm, marginTop: spacing.lg },
    owned: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.lg,
      borderRadius: 24,
      backgroundColor: colors.successAlpha(0.12),
    },
    ownedText: {
      flexShrink: 1,
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
  });
};

const useProductDialogStyles = makeStyles(createProductDialogStyles);
