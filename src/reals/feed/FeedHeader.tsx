import { Animated, Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useI18n } from '../../i18n';
import { HEADER_HEIGHT, useScrollVisibility } from '../../ui/ScrollVisibility';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { MenuNav } from '../../ui/topBar';
import { ContactStrip } from './ContactStrip';

/**
 * The bar and the strip, which slide away while the feed is read downwards. They lie over the list:
 * a list that changed its height with them would be laid out at every step of the way. Their ground
 * is the same piece of the theme's picture that lies behind the page.
 */
export function FeedHeader() {
  const styles = useFeedHeaderStyles();
  const { t } = useI18n();
  const { theme } = useTheme();
  const { width, height } = useWindowDimensions();
  const { headerAnimatedStyle } = useScrollVisibility();
  return (
    <Animated.View style={[styles.header, headerAnimatedStyle]}>
      <Image
        source={theme.assets.backgrounds.app}
        resizeMode="cover"
        style={[styles.ground, { width, height }]}
      />
      <View style={styles.content}>
        <MenuNav showBackButton={false} routeName="Reals" title={t('screens.reals.title')} />
        <ContactStrip />
      </View>
    </Animated.View>
  );
}

const createFeedHeaderStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    header: {
      position: 'absolute',
      zIndex: 1,
      top: 0,
      right: 0,
      left: 0,
      overflow: 'hidden',
      justifyContent: 'flex-end',
      backgroundColor: colors.bgDark,
    },
    ground: { position: 'absolute', top: 0, left: 0 },
    content: { height: HEADER_HEIGHT },
  });

const useFeedHeaderStyles = makeStyles(createFeedHeaderStyles);
