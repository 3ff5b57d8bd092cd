import { useState } from 'react';
import {
  ActivityIndicator,
  Image,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { useI18n } from '../../../i18n';
import type { EmojiItem } from '../../../server/contracts/emojis.ts';
import { ChipRow } from '../../../ui/ChipRow';
import { Icon } from '../../../ui/icons/Icon';
import { TextField } from '../../../ui/TextField';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import { emojiAddress } from './emojiAddress';
import { useEmojiCatalogue } from './useEmojiCatalogue';

type Props = {
  onSelectEmoji: (emoji: EmojiItem) => void;
  onClose?: () => void;
  visible?: boolean;
};

const TABS = [
  ['standard', 'Standard'],
  ['purchased', 'Acquistati'],
] as const;

const CELL = 52;
/** On a small or much enlarged screen the field below must keep its place. */
const HIGHEST = 350;

/** The panel above the composer from which custom emoji are chosen; it stays open for the next one. */
export function EmojiPicker({ visible = true, ...props }: Props) {
  return visible && <Panel {...props} />;
}

function Panel({ onSelectEmoji, onClose }: Omit<Props, 'visible'>) {
  const styles = useEmojiPickerStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { primary, textMuted } = theme.colors;
  const catalogue = useEmojiCatalogue();
  const { height } = useWindowDimensions();
  const { tab, category, categories, query, isSearching } = catalogue;
  return (
    <View style={[styles.panel, { maxHeight: Math.min(HIGHEST, height * 0.6) }]}>
      <View style={styles.header}>
        <Text style={styles.title} role="heading">
          Emoji
        </Text>
        {onClose && (
          <Pressable onPress={onClose} role="button" aria-label={t('common.close')} hitSlop={12}>
            <Icon name="close" size={24} color={textMuted} />
          </Pressable>
        )}
      </View>
      <View style={styles.tabs} role="tablist">
        {TABS.map(([name, label]) => (
          <Pressable
            key={name}
            onPress={() => catalogue.chooseTab(name)}
            role="tab"
            aria-selected={name === tab}
            style={[styles.tab, name === tab && styles.activeTab]}
          >
            <Text style={[styles.tabLabel, name === tab && styles.activeLabel]}>{label}</Text>
          </Pressable>
        ))}
      </View>
      <View style={styles.search}>
        <TextField
          label="Cerca emoji..."
          hideLabel
          placeholder="Cerca emoji..."
          icon="search"
          value={query}
          onChangeText={catalogue.search}
          autoCorrect={false}
        />
        {isSearching && <ActivityIndicator style={styles.searching} color={primary} />}
      </View>
      {!query && categories.length > 0 && (
        <View style={styles.categories}>
          <ChipRow
            chips={categories.map(({ id, name }) => ({ value: id, label: name }))}
            selected={category}
            onSelect={catalogue.chooseCategory}
          />
        </View>
      )}
      <EmojiGrid {...catalogue} onSelect={onSelectEmoji} />
    </View>
  );
}

type GridProps = Pick<ReturnType<typeof useEmojiCatalogue>, 'isLoading' | 'emojis' | 'query'> & {
  onSelect: Props['onSelectEmoji'];
};

function EmojiGrid({ isLoading, emojis, query, onSelect }: GridProps) {
  const styles = useEmojiPickerStyles();
  const { theme } = useTheme();
  const { primary, textMuted } = theme.colors;
  const [width, setWidth] = useState(0);
  if (isLoading || !emojis.length)
    return (
      <View style={styles.empty} role="status" aria-busy={isLoading}>
        {isLoading ? (
          <ActivityIndicator size="large" color={primary} />
        ) : (
          <>
            <Icon name="sad-outline" size={48} color={textMuted} />
            <Text style={styles.emptyText}>
              {query ? 'Nessun emoji trovato' : 'Nessun emoji disponibile'}
            </Text>
          </>
        )}
      </View>
    );
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      contentContainerStyle={[styles.grid, { width: Math.floor(width / CELL) * CELL }]}
    >
      {emojis.map((emoji) => (
        <Pressable
          key={String(emoji.id)}
          onPress={() => onSelect(emoji)}
          role="button"
          aria-label={nameOf(emoji)}
          style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
        >
          <Image
            source={{ uri: emojiAddress(emoji.url) }}
            resizeMode="contain"
            style={styles.emoji}
          />
        </Pressable>
      ))}
    </ScrollView>
  );
}

/** `/emoji/faces-smile.webp` is "faces smile" to a screen reader. */
const nameOf = ({ url }: EmojiItem) =>
  url
    .slice(url.lastIndexOf('/') + 1)
    .replace(/\.\w+$/, '')
    .replace(/[-_]/g, ' ');

const createEmojiPickerStyles = ({ colors, spacing, fontSize, fontWeight, shadows }: Theme) =>
  StyleSheet.create({
    panel: {
      flexShrink: 1,
      paddingBottom: spacing.lg,
      borderTopLeftRadius: 16,
      borderTopRightRadius: 16,
      backgroundColor: colors.bgCard,
      ...shadows.lg,
    },
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: spacing.lg,
      paddingTop: spacing.sm + 2,
    },
    title: { color: colors.text, fontSize: fontSize.base, fontWeight: fontWeight.semibold },
    tabs: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: colors.borderLight },
    tab: {
      flex: 1,
      minHeight: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderBottomWidth: 2,
      borderBottomColor: 'transparent',
    },
    activeTab: { borderBottomColor: colors.primary },
    tabLabel: { color: colors.textMuted, fontSize: fontSize.md, fontWeight: fontWeight.medium },
    activeLabel: { color: colors.primary, fontWeight: fontWeight.semibold },
    search: {
      justifyContent: 'center',
      marginHorizontal: spacing.lg,
      marginVertical: spacing.sm,
    },
    searching: { position: 'absolute', right: spacing.md },
    // The grid gives way in the low panel, not the row above it.
    categories: { flexShrink: 0 },
    empty: { minHeight: 150, alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
    emptyText: { color: colors.textMuted, fontSize: fontSize.md },
    grid: { flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'center', paddingTop: spacing.xs },
    cell: {
      width: CELL - 8,
      height: CELL - 8,
      margin: 4,
      borderRadius: 8,
      alignItems: 'center',
      justifyContent: 'center',
    },
    pressed: { backgroundColor: colors.primaryAlpha(0.14), transform: [{ scale: 1.1 }] },
    emoji: { width: 36, height: 36 },
  });

const useEmojiPickerStyles = makeStyles(createEmojiPickerStyles);
