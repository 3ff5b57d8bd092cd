import { type ComponentRef, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { makeStyles, type Theme } from '../../ui/theme';
import { ProductCard } from './ProductCard';
import { type Product, pagesOf } from './products';

type Props = {
  products: readonly Product[];
  coinPrice: number;
  /** One page is as wide. */
  width: number;
  onPress: (product: Product) => void;
};

/** Products in two columns, twelve at a time; the next ones lie to the right. */
export function ProductPages({ products, coinPrice, width, onPress }: Props) {
  const styles = useProductPagesStyles();
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const [page, setPage] = useState(0);
  const pages = pagesOf(products);
  const shown = Math.min(page, pages.length - 1);

  const grids = pages.map((onPage) => (
    <View key={onPage[0]?.key} style={[styles.grid, { width }]}>
      {onPage.map((product) => (
        <ProductCard
          key={product.key}
          product={product}
          coinPrice={coinPrice}
          width={(width - 52) / 2}
          onPress={onPress}
        />
      ))}
    </View>
  ));
  if (pages.length === 1) return grids;
  return (
    <>
      <ScrollView
        ref={list}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {grids}
      </ScrollView>
      <View style={styles.numbers} role="tablist">
        {pages.map((onPage, number) => (
          <Pressable
            key={onPage[0]?.key}
            onPress={() => list.current?.scrollTo({ x: number * width })}
            role="tab"
            aria-selected={number === shown}
            style={[styles.number, number === shown && styles.chosen]}
          >
            <Text style={[styles.numberText, number === shown && styles.chosenText]}>
              {number + 1}
            </Text>
          </Pressable>
        ))}
      </View>
    </>
  );
}

const createProductPagesStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    grid: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignContent: 'flex-start',
      columnGap: 20,
      rowGap: spacing.lg,
      paddingHorizontal: spacing.lg,
    },
    numbers: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'center',
      gap: spacing.sm,
      paddingTop: spacing.lg,
    },
    number: {
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 22,
      backgroundColor: colors.surface2,
    },
    chosen: { backgroundColor: colors.primary },
    numberText: {
      color: colors.textMuted,
      fontSize: fontSize.base,
      fontWeight: fontWeight.semibold,
    },
    chosenText: { color: colors.textInverse },
  });

const useProductPagesStyles = makeStyles(createProductPagesStyles);
