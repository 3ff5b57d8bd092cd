import { type ComponentRef, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { Button } from '../../../ui/Button';
import { Sheet } from '../../../ui/layers/Sheet';
import { Segments } from '../../../ui/Segments';
import { makeStyles, type Theme } from '../../../ui/theme';
import { useFeed } from '../../feed/feed';
import { EVERYBODY, FIRST_QUERY } from '../../feed/feedRules';
import { useStore } from '../../store';
import type { PanelProps } from '../usePanel';
import { CollectionFilters } from './CollectionFilters';
import { FeedFilters } from './FeedFilters';
import { FilterSection } from './FilterSection';

const TALLEST = 680;
/** The sheet's own head, foot and edges. */
const AROUND = 170;

/** What the feed shows. Every choice takes effect at once, behind the panel. */
export function FiltersSheet({ visible, onClose }: PanelProps) {
  const styles = useFiltersStyles();
  const { t } = useI18n();
  const feed = useFeed();
  const { height } = useWindowDimensions();
  const viewMode = useStore(feed.store, ({ query }) => query.viewMode);
  const isOwn = useStore(feed.store, ({ query }) => query.showMyReals);

  // Loaded when they are first wanted, and again if that failed.
  useEffect(() => {
    if (visible && !feed.filters.get().circles.length) void feed.fetchFilters();
  }, [visible, feed]);

  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);

  const resetFilters = () => {
    const { selectedCircle, sortBy, selectedCollectionCategory, selectedPartner } = FIRST_QUERY;
    if (viewMode === 'reals') return feed.choose({ selectedCircle, sortBy });
    feed.filters.set({ expandedCollectionCategory: '' });
    feed.choose({ selectedCollectionCategory, selectedPartner });
  };

  return (
    <Sheet visible={visible} onClose={onClose} title={t('screens.reals.filters.toggle')}>
      <ScrollView
        ref={scroll}
        style={[styles.scroll, { maxHeight: Math.min(height * 0.88, TALLEST) - AROUND }]}
        contentContainerStyle={styles.content}
      >
        <FilterSection title={t('screens.reals.title')}>
          <Segments
            label={t('screens.reals.title')}
            segments={[
              { value: 'reals', label: t('screens.reals.tabs.reals') },
              { value: 'collection', label: t('screens.reals.tabs.collection') },
            ]}
            selected={viewMode}
            onSelect={(value) => feed.choose({ ...EVERYBODY, viewMode: value })}
          />
        </FilterSection>
        {!isOwn &&
          (viewMode === 'reals' ? (
            <FeedFilters />
          ) : (
            <CollectionFilters
              onExpanded={(y) => scroll.current?.scrollTo({ y, animated: true })}
            />
          ))}
      </ScrollView>
      <View style={styles.foot}>
        <Button kind="quiet" title={t('screens.reals.filters.reset')} onPress={resetFilters} />
      </View>
    </Sheet>
  );
}

const createFiltersStyles = ({ colors, spacing }: Theme) =>
  StyleSheet.create({
    scroll: { flexGrow: 0 },
    content: { gap: spacing.xl, paddingBottom: spacing.lg },
    foot: {
      marginHorizontal: -spacing.lg,
      paddingHorizontal: spacing.lg,
      paddingTop: spacing.md,
      borderTopWidth: 1,
      borderTopColor: colors.borderLight,
    },
  });

const useFiltersStyles = makeStyles(createFiltersStyles);
