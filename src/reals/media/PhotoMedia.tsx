import { Image, Pressable, StyleSheet } from 'react-native';
import { useI18n } from '../../i18n';
import { useTheme } from '../../ui/theme';
import { useFeed } from '../feed/feed';
import { createStore, useStore } from '../store';
import { MediaButton } from './MediaButton';
import { useCardWidth } from './useCardWidth';

const TALLEST = 480;
const UNTIL_LOADED = 4 / 5;

/** Width by height of every picture that has been seen, so that it stands right at once next time. */
const ratios = createStore<Record<string, number>>({});

type Props = { address: string; ratio?: number; title: string };

/** A photo over the card's width; a tap shows it whole. */
export function PhotoMedia({ address, ratio, title }: Props) {
  const { t } = useI18n();
  const { theme } = useTheme();
  const { panels } = useFeed();
  const width = useCardWidth();
  const measured = useStore(ratios, (known) => known[address]);
  const shown = measured ?? ratio ?? UNTIL_LOADED;
  const height = Math.min(TALLEST, Math.round(width / shown));
  const openZoomModal = () => panels.set({ zoom: { address } });
  return (
    <Pressable onPress={openZoomModal} tabIndex={-1} style={styles.frame}>
      <Image
        source={{ uri: address }}
        resizeMode="cover"
        resizeMethod="resize"
        accessible
        aria-label={title || t('common.labels.photo')}
        onLoad={({ nativeEvent }) => {
          const { width: wide, height: high } = nativeEvent.source ?? {};
          if (wide && high && !measured) ratios.set({ [address]: wide / high });
        }}
        style={{ width, height, backgroundColor: theme.colors.surface2 }}
      />
      <MediaButton icon="expand" label={t('screens.reals.zoom')} onPress={openZoomModal} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ frame: { alignSelf: 'center' } });
