import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { getAbsoluteMediaUrl } from '../../../platform/mediaAddress';
import { Icon } from '../../../ui/icons/Icon';
import { makeStyles, type Theme } from '../../../ui/theme';
import { useFeed } from '../../feed/feed';
import { useStore } from '../../store';
import { COLLECTION_CATEGORIES, type CollectionCategory } from './collectionCategories';
import { Chips, FilterChip } from './FilterChip';
import { FilterSection } from './FilterSection';

/** The chosen category stays in view above its sub-categories. */
const SHOWN_ABOVE = 100;

type Props = {
  /** Hears where the sub-categories have appeared, so that they can be brought into view. */
  onExpanded: (y: number) => void;
};

/** What the collection's posts are about, and which company made them. */
export function CollectionFilters({ onExpanded }: Props) {
  const styles = useCollectionStyles();
  const { t } = useI18n();
  const feed = useFeed();
  const chosen = useStore(feed.store, ({ query }) => query.selectedCollectionCategory);
  const expanded = useStore(feed.filters, (lists) => lists.expandedCollectionCategory);
  const open = COLLECTION_CATEGORIES.find(({ id }) => id === expanded);

  const choose = (selectedCollectionCategory: string, expandedCollectionCategory: string) => {
    feed.filters.set({ expandedCollectionCategory });
    feed.choose({ selectedCollectionCategory });
  };
  const isIn = ({ subs }: CollectionCategory) => (subs as readonly string[]).includes(chosen);

  return (
    <FilterSection title={t('screens.reals.collection.allCategories')}>
      <Chips>
        <FilterChip
          label={t('screens.reals.collection.allCategories')}
          icon="globe-outline"
          isChosen={!chosen}
          onPress={() => choose('', '')}
        />
        {COLLECTION_CATEGORIES.map((category) => (
          <FilterChip
            key={category.id}
            label={t(`screens.reals.collectionCategories.${category.id}`)}
            icon={category.icon}
            isChosen={isIn(category)}
            isOpen={category.id === expanded}
            onPress={() => choose(category.id, category.id === expanded ? '' : category.id)}
          />
        ))}
      </Chips>
      {open && (
        <View
          key={open.id}
          style={styles.subs}
          onLayout={({ nativeEvent }) => onExpanded(nativeEvent.layout.y - SHOWN_ABOVE)}
        >
          <Chips>
            {open.subs.map((id) => (
              <FilterChip
                key={id}
                label={t(`screens.reals.collectionCategories.${id}`)}
                isChosen={chosen === id}
                onPress={() => feed.choose({ selectedCollectionCategory: id })}
              />
            ))}
          </Chips>
        </View>
      )}
      <Partners />
    </FilterSection>
  );
}

function Partners() {
  const { t } = useI18n();
  const feed = useFeed();
  const styles = useCollectionStyles();
  const selectedPartner = useStore(feed.store, ({ query }) => query.selectedPartner);
  const partners = useStore(feed.filters, (lists) => lists.partners);
  if (!partners.length) return null;
  return (
    <View style={styles.partners}>
      <Partner
        name={t('screens.reals.collection.allPartners')}
        isChosen={!selectedPartner}
        onPress={() => feed.choose({ selectedPartner: '' })}
      />
      {partners.map(({ id_entreprise, name, logo_url, reals_count }) => {
        const id = String(id_entreprise);
        return (
          <Partner
            key={id}
            name={name}
            logo={getAbsoluteMediaUrl(logo_url)}
            count={reals_count}
            isChosen={selectedPartner === id}
            onPress={() => feed.choose({ selectedPartner: id })}
          />
        );
      })}
    </View>
  );
}

type PartnerProps = {
  name: string;
  logo?: string | null;
  count?: number;
  isChosen: boolean;
  onPress: () => void;
};

function Partner({ name, logo, count, isChosen, onPress }: PartnerProps) {
  const styles = useCollectionStyles();
  const color = isChosen && styles.chosenText;
  return (
    <Pressable
      onPress={onPress}
      role="button"
      aria-pressed={isChosen}
      style={({ pressed }) => [
        styles.partner,
        isChosen && styles.chosen,
        pressed && styles.pressed,
      ]}
    >
      {logo ? (
        <Image source={{ uri: logo }} style={styles.logo} />
      ) : (
        <View style={styles.noLogo}>
          <Icon name="business-outline" size={20} style={[styles.count, color]} />
        </View>
      )}
      <Text style={[styles.name, color]} numberOfLines={1}>
        {name}
      </Text>
      {count !== undefined && <Text style={[styles.count, color]}>{count}</Text>}
    </Pressable>
  );
}

const createCollectionStyles = ({ isDark, colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    subs: { padding: spacing.md, borderRadius: 16, backgroundColor: colors.primaryAlpha(0.08) },
    partners: { gap: spacing.sm },
    partner: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingLeft: spacing.sm,
      paddingRight: spacing.lg,
      borderRadius: 24,
      backgroundColor: colors.surface2,
    },
    chosen: { backgroundColor: colors.primaryAlpha(0.18) },
    pressed: { opacity: 0.75 },
    logo: { width: 32, height: 32, borderRadius: 16 },
    noLogo: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
    name: {
      flex: 1,
      color: colors.text,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.semibold,
    },
    count: { color: colors.textSecondary, fontSize: fontSize.md, fontVariant: ['tabular-nums'] },
    chosenText: { color: isDark ? colors.primaryLight : colors.primaryDark },
  });

const useCollectionStyles = makeStyles(createCollectionStyles);
