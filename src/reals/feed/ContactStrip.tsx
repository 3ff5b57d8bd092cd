import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Avatar } from '../../ui/Avatar';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme } from '../../ui/theme';
import { type Feed, useFeed } from './feed';
import { type ContactStripItem, useStrip } from './useStrip';

/** Shows the posts of everybody, of the reader, or of one contact. */
function handleSelectAuthor(feed: Feed, item: ContactStripItem) {
  const { isSelf = false, userId, label, photoUrl, circleName } = item;
  feed.choose({
    viewMode: 'reals',
    selectedCircle: '',
    showMyReals: isSelf,
    myRealsValidated: 1,
    selectedAuthor: isSelf || !userId ? null : { id: userId, name: label, photoUrl, circleName },
  });
}

/** The filters, and the people whose posts can be looked at alone. */
export function ContactStrip() {
  const styles = useContactStripStyles();
  const feed = useFeed();
  const items = useStrip();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.items}
    >
      {items.map((item) => (
        <Pressable
          key={item.id}
          onPress={() =>
            item.isFilters ? feed.panels.set({ filters: true }) : handleSelectAuthor(feed, item)
          }
          role="button"
          style={({ pressed }) => [styles.item, pressed && styles.pressed]}
        >
          <Picture item={item} />
          <Text style={styles.label} numberOfLines={1}>
            {item.label}
          </Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

function Picture({ item }: { item: ContactStripItem }) {
  const styles = useContactStripStyles();
  if (item.isFilters)
    return (
      <View style={[styles.ring, styles.filters]}>
        <Icon name="options-outline" size={24} style={styles.glyph} />
      </View>
    );
  return (
    <View style={[styles.ring, { borderColor: item.color }]}>
      {item.photoSource ? (
        <Image source={item.photoSource} resizeMode="contain" style={styles.logo} />
      ) : (
        <Avatar photo={item.photoUrl} size={50} />
      )}
    </View>
  );
}

export const STRIP_HEIGHT = 92;

const createContactStripStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    strip: { flexGrow: 0, height: STRIP_HEIGHT },
    items: { gap: spacing.sm, paddingHorizontal: spacing.md },
    item: { width: 64, alignItems: 'center', gap: 4 },
    ring: {
      width: 60,
      height: 60,
      borderRadius: 30,
      borderWidth: 2,
      alignItems: 'center',
      justifyContent: 'center',
    },
    filters: { borderWidth: 0, backgroundColor: colors.surface2 },
    glyph: { color: colors.primary },
    logo: { width: 42, height: 42 },
    label: {
      maxWidth: 64,
      color: colors.textMuted,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.medium,
    },
    pressed: { opacity: 0.75 },
  });

const useContactStripStyles = makeStyles(createContactStripStyles);
