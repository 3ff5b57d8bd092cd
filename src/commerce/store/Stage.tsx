import { Image, StyleSheet, Text, View } from 'react-native';
import { makeStyles, type Theme } from '../../ui/theme';
import type { Product } from './products';

type Props = {
  type: Product['type'];
  picture: string;
  /** The emoji of a pack, in place of the one picture. */
  emojis?: readonly string[];
  /** How many of the pack's emoji aren't shown. */
  more?: number;
  isLarge?: boolean;
};

/** A product as it stands in the shop: masks and emoji in a soft light, pictures to the edge. */
export function Stage({ type, picture, emojis = [], more = 0, isLarge = false }: Props) {
  const styles = useStageStyles();
  if (emojis.length > 0)
    return (
      <View style={[styles.stage, styles.emojis, isLarge && styles.manyEmojis]}>
        {emojis.map((url) => (
          <Image key={url} source={{ uri: url }} style={isLarge ? styles.bigEmoji : styles.emoji} />
        ))}
        {more > 0 && (
          <View style={[styles.emoji, styles.more]}>
            <Text style={styles.moreText}>{`+${more}`}</Text>
          </View>
        )}
      </View>
    );
  const fills = type !== 'mask' && type !== 'emoji_pack';
  return (
    <View style={styles.stage}>
      <Image
        source={{ uri: picture }}
        resizeMode={fills ? 'cover' : 'contain'}
        style={fills ? styles.filling : styles.standing}
      />
    </View>
  );
}

const createStageStyles = ({ isDark, colors, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    stage: {
      flex: 1,
      backgroundImage: isDark
        ? 'radial-gradient(circle at 50% 20%, #24304d, #171b22)'
        : 'radial-gradient(circle at 50% 20%, #ffffff, #dfe8f8)',
    },
    standing: { flex: 1, margin: 12 },
    filling: { flex: 1 },
    emojis: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignContent: 'center',
      justifyContent: 'center',
      gap: 8,
      // "Owned" stands above the first row.
      paddingTop: 36,
      paddingHorizontal: 8,
      paddingBottom: 8,
    },
    manyEmojis: { gap: 14, padding: 20 },
    emoji: { width: 40, height: 40 },
    bigEmoji: { width: 56, height: 56 },
    more: {
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 12,
      backgroundColor: colors.primaryAlpha(0.18),
    },
    moreText: { color: colors.text, fontSize: fontSize.md, fontWeight: fontWeight.semibold },
  });

const useStageStyles = makeStyles(createStageStyles);
