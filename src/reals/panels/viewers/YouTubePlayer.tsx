import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../../../i18n';
import { openAddress } from '../../../platform/links';
import { YouTubeFrame } from '../../../platform/youTubeFrame';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/icons/Icon';
import { Layer } from '../../../ui/layers/Layer';
import { RoundButton } from '../../../ui/RoundButton';
import { watchPageOf } from '../../media/youTube';
import { type PanelProps, usePanel } from '../usePanel';

/** A video of YouTube, playing in its own player. */
export function YouTubePlayer({ visible, onClose }: PanelProps) {
  return (
    <Layer visible={visible} onClose={onClose} label="YouTube">
      <Player isPlaying={visible} onClose={onClose} />
    </Layer>
  );
}

function Player({ isPlaying, onClose }: { isPlaying: boolean; onClose: () => void }) {
  const { t } = useI18n();
  const { top, bottom } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const id = usePanel('youTube')?.id;
  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom + 16 }]}>
      <View style={styles.head}>
        <Icon name="logo-youtube" size={26} color="#ff0033" />
        <Text style={styles.title} role="heading">
          YouTube
        </Text>
        <RoundButton icon="close" label={t('common.close')} onPress={onClose} />
      </View>
      {/* Gone as soon as it closes, or it would be heard until the panel has faded. */}
      <View style={[styles.player, { width }]}>
        {isPlaying && id && <YouTubeFrame id={id} title="YouTube" />}
      </View>
      <View style={styles.foot}>
        <Button
          kind="quiet"
          icon="logo-youtube"
          title={t('screens.reals.openInYouTube')}
          onPress={() => id && void openAddress(watchPageOf(id))}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'space-between', backgroundColor: '#000' },
  head: { height: 68, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16 },
  title: { flex: 1, color: '#fff', fontSize: 18, lineHeight: 24, fontWeight: '600' },
  player: { height: 300 },
  foot: { paddingHorizontal: 16 },
});
