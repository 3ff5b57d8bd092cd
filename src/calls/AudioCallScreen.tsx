import { useRoute } from '@react-navigation/native';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../i18n';
import { Icon, type IconName } from '../ui/icons/Icon';
import { Moving } from '../ui/motion/Moving';
import { gently, track } from '../ui/motion/track';
import type { MainRoutes } from '../ui/navigation/routes';
import { usePageHeading } from '../ui/page/usePageHeading';
import { useTheme } from '../ui/theme';
import { CallStatus } from './direct/CallStatus';
import { useDirectCall } from './direct/useDirectCall';
import { liveKitService } from './liveKitService';
import { useLocalMedia, useSpeaker } from './media/useMedia';
import { HangUpButton } from './parts/HangUpButton';
import { PersonDisc } from './parts/PersonDisc';

const PULSE = {
  scale: track(1, [
    { to: 1.15, ms: 800, curve: gently },
    { to: 1, ms: 800, curve: gently },
  ]),
};
const STILL = { scale: track(1, [{ to: 1, ms: 1 }]) };

/** A voice call between two people. */
export function AudioCallScreen() {
  const { params } = useRoute() as { params: MainRoutes['AudioCall'] };
  const { userName = 'Unknown', userAvatar } = params;
  const { t } = useI18n();
  const { colors } = useTheme().theme;
  const { top, bottom } = useSafeAreaInsets();
  const { state, hangUp, picker } = useDirectCall(params, 'audio');
  const { micMuted } = useLocalMedia();
  const isSpeakerOn = useSpeaker();
  const isWaiting = state.phase === 'ringing' || state.phase === 'connecting';

  return (
    <View style={[styles.screen, { paddingTop: top + 24, paddingBottom: bottom + 32 }]}>
      <View style={styles.who}>
        <Moving key={String(isWaiting)} moves={isWaiting ? PULSE : STILL} isRepeated={isWaiting}>
          <View style={[styles.ring, { borderColor: colors.primary }]}>
            <PersonDisc name={userName} photo={userAvatar} size={144} />
          </View>
        </Moving>
        <Text {...usePageHeading(userName)} role="heading" numberOfLines={2} style={styles.name}>
          {userName}
        </Text>
        <CallStatus state={state} isCentred />
        <View style={styles.bars}>{state.phase === 'connected' && !micMuted && <Bars />}</View>
      </View>
      <View style={styles.controls}>
        <Square
          icon={micMuted ? 'mic-off' : 'mic'}
          label={t(micMuted ? 'screens.call.unmute' : 'screens.call.mute')}
          isChosen={micMuted}
          isOff={micMuted}
          onPress={() => liveKitService.toggleMute()}
        />
        <Square
          icon={isSpeakerOn ? 'volume-high' : 'volume-low'}
          label={t('screens.call.speaker')}
          isChosen={!isSpeakerOn}
          onPress={() => liveKitService.toggleSpeaker()}
        />
      </View>
      <HangUpButton onPress={hangUp} />
      {picker}
    </View>
  );
}

const HEIGHTS = [28, 42, 50, 38, 24];

/** Shows that the line is open, not how loud anybody is. */
function Bars() {
  const { colors } = useTheme().theme;
  return HEIGHTS.map((height, place) => (
    <Moving
      key={height}
      isRepeated
      moves={{
        // Each begins elsewhere, so that they don't rise as one.
        scale: track(0.5 + place * 0.14, [
          { to: 1.2, ms: 300 - place * 40 },
          { to: 0.5, ms: 300 },
          { to: 0.5 + place * 0.14, ms: 40 + place * 40 },
        ]),
        opacity: track(0.9, [
          { to: 0.4, ms: 320 },
          { to: 0.9, ms: 320 },
        ]),
      }}
    >
      <View style={[styles.bar, { height, backgroundColor: colors.primary }]} />
    </Moving>
  ));
}

type SquareProps = {
  icon: IconName;
  label: string;
  isChosen: boolean;
  isOff?: boolean;
  onPress: () => void;
};

function Square({ icon, label, isChosen, isOff, onPress }: SquareProps) {
  const color = isOff ? '#d92d2d' : isChosen ? '#14161b' : '#fff';
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [styles.square, isChosen && styles.chosen, pressed && styles.pressed]}
    >
      <Icon name={icon} size={28} color={color} />
      <Text numberOfLines={2} style={[styles.label, { color: isChosen ? '#14161b' : '#fff' }]}>
        {label}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    paddingHorizontal: 24,
    backgroundColor: '#0a0a1a',
    backgroundImage: 'radial-gradient(circle at 50% 30%, #131d3d, #0a0a1a 62%)',
  },
  who: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8 },
  ring: { padding: 0, borderWidth: 3, borderRadius: 75 },
  name: { marginTop: 20, color: '#fff', fontSize: 28, fontWeight: '700', textAlign: 'center' },
  bars: { height: 64, flexDirection: 'row', alignItems: 'center', gap: 7 },
  bar: { width: 6, borderRadius: 3 },
  controls: { flexDirection: 'row', gap: 20, marginBottom: 32 },
  square: {
    width: 104,
    minHeight: 96,
    padding: 8,
    gap: 8,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
  },
  chosen: { backgroundColor: '#fff' },
  label: { fontSize: 14, fontWeight: '500', textAlign: 'center' },
  pressed: { opacity: 0.75 },
});
