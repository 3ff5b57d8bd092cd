import { FlashList } from '@shopify/flash-list';
import { useEffect, useState } from 'react';
import {
  Animated,
  ImageBackground,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { useI18n } from '../../i18n';
import { onBackAction } from '../../platform/backAction';
import { wantsLessMotion } from '../../platform/lessMotion';
import { Icon } from '../../ui/icons/Icon';
import { RoundButton } from '../../ui/RoundButton';
import { useTheme } from '../../ui/theme';
import type { Real } from '../records';
import { RealTile } from './RealTile';

type Props = {
  reals: readonly Real[];
  /** Fills the screen with all posts; docked at its lower edge it shows the first four. */
  isOpen: boolean;
  onToggle: () => void;
  onOpenReal: (real: Real) => void;
};

const DOCKED = 4;
const LEAST = 320;
const OPENS_IN_MS = 250;

export const dockedHeight = (screen: number) => Math.max(LEAST, Math.round(screen * 0.52));

/** Somebody's posts. */
export function RealsCard({ reals, isOpen, onToggle, onOpenReal }: Props) {
  const { t } = useI18n();
  const { theme } = useTheme();
  const { height: screen } = useWindowDimensions();
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(progress, {
      toValue: Number(isOpen),
      duration: wantsLessMotion() ? 0 : OPENS_IN_MS,
      // The height is laid out anew on the way.
      useNativeDriver: false,
    }).start();
  }, [progress, isOpen]);
  useEffect(
    () =>
      isOpen
        ? onBackAction(() => {
            onToggle();
            return true;
          })
        : undefined,
    [isOpen, onToggle],
  );

  const height = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [dockedHeight(screen), screen],
  });
  return (
    <Animated.View style={[styles.card, { height }]}>
      <ImageBackground
        source={theme.assets.backgrounds.card}
        resizeMode="cover"
        imageStyle={styles.picture}
        style={styles.ground}
      >
        <View style={styles.handle} />
        <View style={styles.toggle}>
          <RoundButton
            icon={isOpen ? 'chevron-down' : 'chevron-up'}
            label={t(isOpen ? 'screens.userProfile.fewerPosts' : 'screens.userProfile.allPosts')}
            onPress={onToggle}
            size={36}
          />
        </View>
        {reals.length ? (
          <FlashList
            key={String(isOpen)}
            data={isOpen ? reals : reals.slice(0, DOCKED)}
            numColumns={2}
            keyExtractor={({ id_real }) => String(id_real)}
            renderItem={({ item }) => (
              <View style={styles.cell}>
                <RealTile real={item} isTall={isOpen} onOpen={onOpenReal} />
              </View>
            )}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={styles.grid}
          />
        ) : (
          <View style={styles.empty}>
            <Icon name="albums-outline" size={48} color="#B9C2D0" />
            <Text style={styles.emptyText}>{t('screens.userProfile.noPosts')}</Text>
          </View>
        )}
      </ImageBackground>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    zIndex: 2,
    right: 0,
    bottom: 0,
    left: 0,
    overflow: 'hidden',
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: '#101318',
    boxShadow: '0 -4px 24px rgba(0, 0, 0, 0.3)',
  },
  ground: { flex: 1, width: '100%', maxWidth: 640, alignSelf: 'center' },
  picture: { width: '100%', height: '100%' },
  handle: {
    alignSelf: 'center',
    width: 40,
    height: 4,
    marginTop: 12,
    borderRadius: 2,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  toggle: { alignItems: 'flex-end', marginTop: -8, marginBottom: 4, paddingHorizontal: 12 },
  grid: { paddingHorizontal: 10, paddingBottom: 16 },
  cell: { flex: 1, padding: 6 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  emptyText: { color: '#B9C2D0', fontSize: 16, lineHeight: 22 },
});
