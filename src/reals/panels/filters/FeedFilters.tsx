import { StyleSheet, View } from 'react-native';
import { circleNameLabel } from '../../../contacts/circles';
import { useI18n } from '../../../i18n';
import type { IconName } from '../../../ui/icons/Icon';
import { useTheme } from '../../../ui/theme';
import { useFeed } from '../../feed/feed';
import { FIRST_QUERY } from '../../feed/feedRules';
import { useStore } from '../../store';
import { Chips, FilterChip } from './FilterChip';
import { FilterSection } from './FilterSection';

const CIRCLE_ICONS: Record<string, IconName> = {
  friends: 'people',
  family: 'home-outline',
  work: 'briefcase-outline',
};

const ORDERS = [
  { sortBy: 'date_desc', icon: 'time-outline', label: 'screens.reals.filters.newest' },
  { sortBy: 'date_asc', icon: 'hourglass-outline', label: 'screens.reals.filters.oldest' },
  { sortBy: 'popular', icon: 'flame', label: 'screens.reals.filters.popular' },
] as const;

/** Whose posts show, and in which order. */
export function FeedFilters() {
  const { t } = useI18n();
  const { theme } = useTheme();
  const feed = useFeed();
  const { selectedCircle, sortBy } = useStore(feed.store, ({ query }) => query);
  const circles = useStore(feed.filters, (lists) => lists.circles);
  return (
    <FilterSection title={t('screens.reals.filters.sortBy')}>
      <Chips>
        <FilterChip
          label={t('screens.reals.filters.all')}
          icon="globe-outline"
          isChosen={!selectedCircle}
          onPress={() => feed.choose({ selectedCircle: '' })}
        />
        {circles.map(({ id_type_cercle, label }) => {
          const id = String(id_type_cercle);
          return (
            <FilterChip
              key={id}
              label={circleNameLabel(t, label)}
              icon={CIRCLE_ICONS[label.toLowerCase()] ?? 'ellipse-outline'}
              isChosen={selectedCircle === id}
              onPress={() => feed.choose({ selectedCircle: id })}
            />
          );
        })}
      </Chips>
      <View style={[styles.rule, { backgroundColor: theme.colors.borderLight }]} />
      <Chips>
        {ORDERS.map((order) => (
          <FilterChip
            key={order.sortBy}
            label={t(order.label)}
            icon={order.icon}
            isChosen={sortBy === order.sortBy}
            onPress={() => feed.choose({ sortBy: order.sortBy })}
          />
        ))}
        <FilterChip
          label={t('screens.reals.terms.modalTitle')}
          icon="document-text-outline"
          onPress={() => feed.panels.set({ terms: true })}
        />
        {(!!selectedCircle || sortBy !== FIRST_QUERY.sortBy) && (
          <FilterChip
            label={t('screens.reals.filters.reset')}
            icon="refresh"
            onPress={() => feed.choose({ selectedCircle: '', sortBy: FIRST_QUERY.sortBy })}
          />
        )}
      </Chips>
    </FilterSection>
  );
}

const styles = StyleSheet.create({ rule: { height: 1, marginVertical: 4 } });
