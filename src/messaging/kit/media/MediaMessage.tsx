import { useState } from 'react';
import { ActivityIndicator, Image, Pressable, StyleSheet, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { getOwnMediaUrl, photoOfWidth } from '../../../platform/mediaAddress';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import { BrokenMedia } from './BrokenMedia';
import { BUBBLE_UNIT } from './bubbleSize';
import { FullScreen } from './FullScreen';

type Props = { imageUrl: string; isMine?: boolean; onLongPress?: () => void };

const WIDTH = BUBBLE_UNIT * 0.65;

/** A photo in a conversation; a tap shows it alone. */
export function MediaMessage(props: Props) {
  // Lists use their rows again for other messages: each photo starts afresh.
  return <Photo key={props.imageUrl} {...props} />;
}

function Photo({ imageUrl, isMine = false, onLongPress }: Props) {
  const styles = useMediaMessageStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const address = getOwnMediaUrl(imageUrl);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [isOpen, setOpen] = useState(false);
  if (!address || state === 'failed') return <BrokenMedia icon="image-outline" width={WIDTH} />;

  const label = t('common.labels.photo');
  return (
    <>
      <Pressable
        onPress={() => setOpen(true)}
        onLongPress={onLongPress}
        role="button"
        aria-label={label}
        style={({ pressed }) => [styles.box, isMine && styles.mine, pressed && styles.pressed]}
      >
        <Image
          source={{ uri: photoOfWidth(address, WIDTH) }}
          resizeMethod="resize"
          resizeMode="cover"
          onLoad={() => setState('loaded')}
          onError={() => setState('failed')}
          style={styles.image}
        />
        {state === 'loading' && (
          <View style={styles.loading}>
            <ActivityIndicator color={theme.colors.primary} />
          </View>
        )}
      </Pressable>
      <FullScreen visible={isOpen} onClose={() => setOpen(false)} label={label}>
        <Image
          source={{ uri: address }}
          resizeMethod="resize"
          resizeMode="contain"
          style={styles.whole}
        />
      </FullScreen>
    </>
  );
}

const createMediaMessageStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    box: {
      maxWidth: WIDTH,
      borderRadius: 12,
      overflow: 'hidden',
      backgroundColor: colors.bgCard,
    },
    mine: { backgroundColor: colors.primary },
    pressed: { opacity: 0.9 },
    image: { width: WIDTH, maxWidth: '100%', height: BUBBLE_UNIT * 0.5, borderRadius: 12 },
    loading: {
      ...StyleSheet.absoluteFill,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.bgCard,
    },
    whole: { width: '100%', height: '80%' },
  });

const useMediaMessageStyles = makeStyles(createMediaMessageStyles);
