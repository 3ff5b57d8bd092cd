import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { getOwnMediaUrl } from '../../../platform/mediaAddress';
import { VideoPlayer } from '../../../platform/videoPlayer';
import { Icon } from '../../../ui/icons/Icon';
import { BrokenMedia } from './BrokenMedia';
import { BUBBLE_UNIT } from './bubbleSize';
import { FullScreen } from './FullScreen';

type Props = { videoUrl: string; isMine?: boolean; onLongPress?: () => void };

const WIDTH = BUBBLE_UNIT * 0.6;

/** A video in a conversation, at its first frame; a tap plays it alone. */
export function VideoMessage(props: Props) {
  // Lists use their rows again for other messages: each video starts afresh.
  return <Video key={props.videoUrl} {...props} />;
}

function Video({ videoUrl, onLongPress }: Props) {
  const { t } = useI18n();
  const address = getOwnMediaUrl(videoUrl);
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const [isOpen, setOpen] = useState(false);
  if (!address || state === 'failed')
    return <BrokenMedia icon="videocam-off-outline" width={WIDTH} />;

  const label = t('screens.conversation.video');
  return (
    <View style={styles.box}>
      <VideoPlayer
        uri={address}
        fit="cover"
        isMuted
        onReady={() => setState('ready')}
        onFailed={() => setState('failed')}
      />
      <Pressable
        onPress={() => setOpen(true)}
        onLongPress={onLongPress}
        role="button"
        aria-label={label}
        style={({ pressed }) => [styles.veil, pressed && styles.pressed]}
      >
        {state === 'loading' ? (
          <ActivityIndicator color="#fff" />
        ) : (
          <Icon name="play-circle" size={50} color="rgba(255, 255, 255, 0.92)" />
        )}
      </Pressable>
      <FullScreen visible={isOpen} onClose={() => setOpen(false)} label={label}>
        <View style={styles.player}>
          <VideoPlayer uri={address} fit="contain" isPlaying hasControls />
        </View>
      </FullScreen>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: WIDTH,
    maxWidth: '100%',
    height: BUBBLE_UNIT * 0.45,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: '#000',
  },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.15)',
  },
  pressed: { opacity: 0.8 },
  player: { width: '100%', height: '70%' },
});
