import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import { VideoPlayer } from '../../platform/videoPlayer';
import { ContentState } from '../../ui/loading/ContentState';
import { useFeed } from '../feed/feed';
import { useStore } from '../store';
import { useCardWidth } from './useCardWidth';

const TALLEST = 480;
const UNKNOWN_RATIO = 4 / 5;

type Props = { id: number; address: string; poster?: string; ratio?: number };

/** An uploaded video: it stands at its first picture until somebody starts it by its controls. */
export function VideoMedia({ id, address, poster, ratio = UNKNOWN_RATIO }: Props) {
  const { t } = useI18n();
  const { view } = useFeed();
  const width = useCardWidth();
  const isHeld = useStore(view, ({ isCovered, inView }) => isCovered || !inView.has(id));
  const [isFailed, setFailed] = useState(false);
  const height = Math.min(TALLEST, Math.round(width / ratio));
  return (
    <View style={[styles.frame, { width, height }]}>
      {isFailed ? (
        <ContentState
          state="failed"
          icon="videocam-off-outline"
          title={t('screens.reals.videoFailed')}
          action={{ title: t('common.labels.tryAgain'), onPress: () => setFailed(false) }}
        />
      ) : (
        <VideoPlayer
          uri={address}
          poster={poster}
          fit="cover"
          hasControls
          isHeld={isHeld}
          onFailed={() => setFailed(true)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignSelf: 'center', overflow: 'hidden', backgroundColor: '#000' },
});
