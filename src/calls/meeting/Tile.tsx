import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useI18n } from '../../i18n';
import { StreamView } from '../../platform/streamView';
import { Icon } from '../../ui/icons/Icon';
import { useTheme } from '../../ui/theme';
import { useHands, useLocalMedia, useMics } from '../media/useMedia';
import { PersonDisc } from '../parts/PersonDisc';
import type { MeetingTile } from './tiles';

type Props = {
  tile: MeetingTile;
  audioOnly: boolean;
  isLarge?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** What a tile shows, in words. */
export function useTileLabel({ participantId, name, isLocal }: MeetingTile): string {
  const { t } = useI18n();
  const hasHand = useHands()[participantId];
  const isMuted = useMics()[participantId];
  return [
    isLocal ? t('common.you') : name,
    hasHand && t('screens.call.handRaised'),
    isMuted && t('screens.call.muted'),
  ]
    .filter(Boolean)
    .join(', ');
}

/** Somebody in the room: their picture or initial, their hand and their microphone. */
export function Tile({ tile, audioOnly, isLarge = false, style }: Props) {
  const { t } = useI18n();
  const { colors } = useTheme().theme;
  const { camOff } = useLocalMedia();
  const { participantId, name, photo, isLocal, stream, track } = tile;
  const hasHand = useHands()[participantId];
  const isMuted = useMics()[participantId];
  const badge = isLarge ? styles.largeBadge : styles.badge;
  const iconSize = isLarge ? 22 : 14;
  return (
    <View style={[styles.tile, style]}>
      {stream && !audioOnly && !(isLocal && camOff) ? (
        <StreamView stream={stream} track={track} isMirrored={isLocal} />
      ) : (
        <PersonDisc name={name} photo={photo} size={isLarge ? 120 : 56} />
      )}
      {isMuted && (
        <View style={[badge, styles.muted, isLarge ? styles.largeLeft : styles.left]}>
          <Icon name="mic-off" size={iconSize} color="#ff8080" />
        </View>
      )}
      {hasHand && (
        <View
          style={[
            badge,
            { backgroundColor: colors.success },
            isLarge ? styles.largeRight : styles.right,
          ]}
        >
          <Icon name="hand-left" size={iconSize} color="#08210f" />
        </View>
      )}
      <View style={[styles.plate, isLarge && styles.largePlate]}>
        <Text numberOfLines={1} style={[styles.name, isLarge && styles.largeName]}>
          {isLocal ? t('common.you') : name}
        </Text>
      </View>
    </View>
  );
}

const disc = { position: 'absolute', alignItems: 'center', justifyContent: 'center' } as const;
/** Below the top bar, which lies over the large tile. */
const BELOW_BAR = 88;

const styles = StyleSheet.create({
  tile: {
    overflow: 'hidden',
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#1d2129',
  },
  badge: { ...disc, width: 26, height: 26, borderRadius: 13 },
  largeBadge: { ...disc, width: 40, height: 40, borderRadius: 20 },
  muted: { backgroundColor: 'rgba(10, 12, 18, 0.7)' },
  left: { top: 6, left: 6 },
  right: { top: 6, right: 6 },
  largeLeft: { top: BELOW_BAR, left: 16 },
  largeRight: { top: BELOW_BAR, right: 16 },
  plate: {
    position: 'absolute',
    left: 6,
    bottom: 6,
    maxWidth: '88%',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: 'rgba(10, 12, 18, 0.6)',
  },
  largePlate: { left: 16, bottom: 16, paddingHorizontal: 12, paddingVertical: 4, borderRadius: 14 },
  name: { color: '#fff', fontSize: 12, lineHeight: 16, fontWeight: '500' },
  largeName: { fontSize: 14, lineHeight: 20 },
});
