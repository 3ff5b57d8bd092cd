import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme } from '../../ui/theme';
import { useStore } from '../store';
import { useFeed } from './feed';
import { EVERYBODY } from './feedRules';

/** Over the reader's own posts: those that are published, those that wait, and the way back. */
export function MyRealsBar() {
  const styles = useMyRealsBarStyles();
  const { t } = useI18n();
  const feed = useFeed();
  const chosen = useStore(feed.store, ({ query }) => query.myRealsValidated);
  return (
    <View style={styles.bar}>
      <View style={styles.tabs} role="tablist">
        {([1, 0] as const).map((value) => (
          <Pressable
            key={value}
            onPress={() => feed.choose({ myRealsValidated: value })}
            role="tab"
            aria-selected={value === chosen}
            style={({ pressed }) => [
              styles.tab,
              value === chosen && styles.chosen,
              pressed && styles.pressed,
            ]}
          >
            <Text style={[styles.text, value === chosen && styles.chosenText]}>
              {t(value ? 'screens.reals.myReals.tabValidated' : 'screens.reals.myReals.tabPending')}
            </Text>
          </Pressable>
        ))}
      </View>
      <Pressable
        onPress={() => {
          const { showMyReals, selectedAuthor } = EVERYBODY;
          feed.choose({ showMyReals, selectedAuthor });
        }}
        role="button"
        style={({ pressed }) => [styles.back, pressed && styles.pressed]}
      >
        <Icon name="arrow-back" size={16} style={styles.text} />
        <Text style={styles.text}>{t('screens.reals.myReals.backToFeed')}</Text>
      </Pressable>
    </View>
  );
}

const createMyRealsBarStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    bar: {
      width: '100%',
      maxWidth: 600,
      alignSelf: 'center',
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.sm,
      paddingHorizontal: spacing.lg,
      paddingVertical: spacing.sm,
    },
    tabs: { flexDirection: 'row', gap: spacing.sm },
    tab: {
      minHeight: 44,
      justifyContent: 'center',
      paddingHorizontal: spacing.lg,
      borderRadius: 22,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.surface2,
    },
    chosen: { backgroundColor: colors.primary, borderColor: colors.primary },
    text: {
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.semibold,
    },
    chosenText: { color: colors.textInverse },
    back: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6 },
    pressed: { opacity: 0.75 },
  });

const useMyRealsBarStyles = makeStyles(createMyRealsBarStyles);
