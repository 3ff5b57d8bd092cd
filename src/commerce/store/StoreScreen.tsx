import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import {
  RefreshControl,
  ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import { ContentState } from '../../ui/loading/ContentState';
import { useListLoad } from '../../ui/loading/useListLoad';
import { openRoute } from '../../ui/navigation/navigate';
import type { StoreCategory, StoreCreatorFilter, TabRoutes } from '../../ui/navigation/routes';
import { Page } from '../../ui/page/Page';
import { useRoomBelow } from '../../ui/page/roomBelow';
import { makeStyles, type Theme } from '../../ui/theme';
import { WalletFailure } from '../WalletFailure';
import { CartSheet } from './CartSheet';
import { CategoryCard } from './CategoryCard';
import { ProductDialog } from './ProductDialog';
import { ProductPages } from './ProductPages';
import { CATEGORIES, categoryOf, isBy, type Product, productsOf } from './products';
import { StoreApi } from './StoreApi';

const EMPTY_TEXTS = {
  masks: 'screens.store.emptyMessages.masks',
  backgrounds: 'screens.store.emptyMessages.backgrounds',
  emoji_packs: 'screens.store.emptyMessages.emojiPacks',
  streaming_themes: 'screens.store.emptyMessages.streamingThemes',
  marketplace: 'screens.store.emptyMessages.marketplace',
} as const;

const CATEGORY_OF = {
  mask: 'masks',
  background: 'backgrounds',
  emoji_pack: 'emoji_packs',
  theme: 'streaming_themes',
  marketplace: 'marketplace',
} as const;

const WIDEST = 640;

/** The effects shop: five departments, and the products of the one that was chosen. */
export function StoreScreen() {
  const styles = useStoreStyles();
  const { t } = useI18n();
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<TabRoutes, 'Shop'>>();
  const width = Math.min(useWindowDimensions().width, WIDEST);
  const room = useRoomBelow();
  const { data, failure, isRefreshing, refresh } = useListLoad(StoreApi.getCatalogue, {
    name: 'store data',
    failedText: t('wallet.common.error'),
  });
  const [category, setCategory] = useState<StoreCategory | null>(null);
  const [filter, setFilter] = useState<StoreCreatorFilter | null>(null);
  const [product, setProduct] = useState<Product | null>(null);
  /** How often the products were begun anew, at their first page. */
  const [starts, setStarts] = useState(0);
  const [isCartOpen, setCartOpen] = useState(false);

  const showCreator = (creator: StoreCreatorFilter, wanted?: StoreCategory) => {
    setFilter(creator);
    setCategory(wanted ?? (data && categoryOf(data, creator)) ?? category ?? 'masks');
  };

  // A product's page sends people here to see what else its maker has made.
  const followRoute = useEffectEvent(() => {
    if (!params?.creatorFilter?.name) return;
    showCreator(params.creatorFilter, params.sourceTab);
    navigation.setParams({ creatorFilter: undefined, sourceTab: undefined } as never);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new wish is followed once
  useEffect(followRoute, [params?.creatorFilter, params?.sourceTab]);

  const products = () => {
    if (!category) return null;
    if (!data)
      return failure ? (
        <WalletFailure failure={failure} onRetry={refresh} />
      ) : (
        <ContentState state="loading" />
      );
    const all = productsOf(data, category);
    const shown = filter ? all.filter((one) => isBy(filter, one)) : all;
    if (shown.length === 0)
      return (
        <ContentState state="empty" icon="storefront-outline" title={t(EMPTY_TEXTS[category])} />
      );
    return (
      // Another choice begins at the first page.
      <ProductPages
        key={`${category} ${filter?.name} ${starts}`}
        products={shown}
        coinPrice={data.vayCoinPrice}
        width={width}
        onPress={setProduct}
      />
    );
  };

  return (
    <Page
      title={t('screens.store.title')}
      leftOverride={{
        icon: 'arrow-back',
        label: t('common.labels.back'),
        onPress: () => (navigation.canGoBack() ? navigation.goBack() : openRoute('Reals')),
      }}
      rightOverride={{
        icon: 'cart-outline',
        label: t('screens.store.cart.title'),
        onPress: () => setCartOpen(true),
      }}
      isList
    >
      <ScrollView
        contentContainerStyle={[styles.content, { paddingBottom: room + 16 }]}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
      >
        {category ? (
          <CategoryCard
            category={category}
            onPress={() => setStarts(starts + 1)}
            onBack={() => setCategory(null)}
          />
        ) : (
          CATEGORIES.map((one) => (
            <CategoryCard key={one} category={one} onPress={() => setCategory(one)} />
          ))
        )}
        {category && filter && (
          <View style={styles.filter}>
            <Text style={styles.filterText}>
              {t('screens.store.modal.seeCreations', { creator: filter.name })}
            </Text>
            <Button
              title={t('screens.store.all')}
              kind="quiet"
              isSmall
              onPress={() => setFilter(null)}
            />
          </View>
        )}
        {category && <View style={styles.products}>{products()}</View>}
      </ScrollView>
      <ProductDialog
        product={product}
        coinPrice={data?.vayCoinPrice ?? 1}
        onClose={() => setProduct(null)}
        onDetails={({ type, id }) => {
          setProduct(null);
          if (type === 'marketplace') return;
          const named = typeof id === 'number' ? { id } : { packName: id };
          openRoute('StoreProductDetail', { type, ...named });
        }}
        onCreator={({ type, creator }) => {
          setProduct(null);
          showCreator(creator, CATEGORY_OF[type]);
        }}
      />
      <CartSheet visible={isCartOpen} onClose={() => setCartOpen(false)} />
    </Page>
  );
}

const createStoreStyles = ({ colors, spacing, fontSize }: Theme) =>
  StyleSheet.create({
    content: { flexGrow: 1, width: '100%', maxWidth: WIDEST, alignSelf: 'center', gap: 4 },
    filter: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.lg,
      paddingTop: spacing.md,
    },
    filterText: { flex: 1, color: colors.text, fontSize: fontSize.base, lineHeight: 22 },
    products: { flexGrow: 1, paddingTop: spacing.md },
  });

const useStoreStyles = makeStyles(createStoreStyles);
