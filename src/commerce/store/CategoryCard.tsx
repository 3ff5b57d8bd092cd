import {
  ImageBackground,
  type ImageSourcePropType,
  Pressable,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { useI18n } from '../../i18n';
import type { StoreCategory } from '../../ui/navigation/routes';
import { RoundButton } from '../../ui/RoundButton';
import { makeStyles, type Theme } from '../../ui/theme';

const PICTURES: Record<StoreCategory, ImageSourcePropType> = {
  masks: require('../../../assets/images/store/masks.webp'),
  backgrounds: require('../../../assets/images/store/backgrounds.webp'),
  emoji_packs: require('../../../assets/images/store/emoji.webp'),
  streaming_themes: require('../../../assets/images/store/themes.webp'),
  marketplace: require('../../../assets/images/store/market.webp'),
};

export const CATEGORY_TITLES = {
  masks: 'screens.store.tabs.masks',
  backgrounds: 'screens.store.tabs.backgrounds',
  emoji_packs: 'screens.store.tabs.emojiPacks',
  streaming_themes: 'screens.store.tabs.streamingThemes',
  marketplace: 'screens.store.tabs.marketplace',
} as const;

type Props = {
  category: StoreCategory;
  onPress: () => void;
  /** Leads back to all categories; the chosen one alone has it. */
  onBack?: () => void;
};

/** One of the shop's departments, told by what it sells. */
export function CategoryCard({ category, onPress, onBack }: Props) {
  const styles = useCategoryCardStyles();
  const { t } = useI18n();
  return (
    <View style={onBack && styles.chosen}>
      <Pressable onPress={onPress} role="button" style={({ pressed }) => pressed && styles.pressed}>
        <ImageBackground
          source={PICTURES[category]}
          resizeMode="cover"
          style={styles.picture}
          imageStyle={styles.whole}
        >
          <View style={styles.veil} />
          <Text style={styles.title}>{t(CATEGORY_TITLES[category])}</Text>
        </ImageBackground>
      </Pressable>
      {onBack && (
        <View style={styles.back}>
          <RoundButton icon="chevron-back" label={t('screens.store.all')} onPress={onBack} />
        </View>
      )}
    </View>
  );
}

const createCategoryCardStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    chosen: { borderBottomWidth: 3, borderBottomColor: colors.primary },
    pressed: { opacity: 0.75 },
    picture: { height: 140, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
    // Browsers would keep the file's own size.
    whole: { width: '100%', height: '100%' },
    // Dark where the title stands, light at the edges, so that the goods stay bright.
    veil: {
      ...StyleSheet.absoluteFill,
      backgroundImage:
        'radial-gradient(ellipse at center, rgba(0, 0, 0, 0.62), rgba(0, 0, 0, 0.26))',
    },
    title: {
      maxWidth: '70%',
      color: colors.white,
      fontSize: fontSize.xxl,
      lineHeight: 30,
      fontWeight: fontWeight.bold,
      textAlign: 'center',
      textShadowColor: 'rgba(0, 0, 0, 0.6)',
      textShadowRadius: 6,
    },
    back: { position: 'absolute', top: spacing.md, left: spacing.md },
  });

const useCategoryCardStyles = makeStyles(createCategoryCardStyles);
