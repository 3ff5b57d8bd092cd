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
import { PersonDisc } from './parts/PersonDisc';
import { useRinging } from './ringing/useRinging';

const PULSE = {
  scale: track(1, [
    { to: 1.1, ms: 800, curve: gently },
    { to: 1, ms: 800, curve: gently },
  ]),
};
const SWING = {
  turn: track(0, [
    { to: 15, ms: 100 },
    { to: -15, ms: 100 },
    { to: 0, ms: 100 },
    { to: 0, ms: 500 },
  ]),
};

/** Somebody calls: rings until it is answered here or elsewhere, or the caller gives up. */
export function IncomingCallScreen() {
  const { params } = useRoute() as { params: MainRoutes['IncomingCall'] };
  const call = params.callData;
  const { t } = useI18n();
  const { colors } = useTheme().theme;
  const { top, bottom } = useSafeAreaInsets();
  const { answer, accept, decline } = useRinging(call);
  const name = call.from_name || 'Unknown';
  const isVoice = call.media === 'audio';
  const kind = t(isVoice ? 'screens.call.incomingAudio' : 'screens.call.incomingVideo');

  return (
    <View style={[styles.screen, { paddingTop: top + 40, paddingBottom: bottom + 40 }]}>
      <View style={styles.caller}>
        <Moving moves={SWING} isRepeated>
          <Icon name="notifications" size={40} color={colors.primary} />
        </Moving>
        <Moving moves={PULSE} isRepeated style={styles.pulse}>
          <View style={[styles.halo, { backgroundColor: colors.primaryAlpha(0.16) }]}>
            <View style={[styles.ring, { borderColor: colors.primary }]}>
              <PersonDisc name={name} photo={call.from_avatar} size={164} />
            </View>
          </View>
        </Moving>
        <Text {...usePageHeading(name)} role="heading" numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <View style={styles.kind}>
          <Icon name={isVoice ? 'call' : 'videocam'} size={18} color="#aab4c5" />
          <Text role="status" style={styles.kindText}>
            {answer === 'accepting' ? t('screens.call.connecting') : kind}
          </Text>
        </View>
      </View>
      <View style={styles.answers}>
        <Answer
          icon="close"
          color="#ef4444"
          label={t('screens.call.decline')}
          isDisabled={answer !== null}
          onPress={decline}
        />
        <Answer
          icon={isVoice ? 'call' : 'videocam'}
          color="#16a34a"
          label={t('screens.call.accept')}
          isDisabled={answer !== null}
          onPress={accept}
        />
      </View>
    </View>
  );
}

type AnswerProps = {
  icon: IconName;
  color: string;
  label: string;
  isDisabled: boolean;
  onPress: () => void;
};

function Answer({ icon, color, label, isDisabled, onPress }: AnswerProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={isDisabled}
      disabled={isDisabled}
      onPress={onPress}
      style={[styles.answer, isDisabled && styles.disabled]}
    >
      {({ pressed }) => (
        <>
          <View style={[styles.disc, { backgroundColor: color }, pressed && styles.pressed]}>
            <Icon name={icon} size={36} color="#fff" />
          </View>
          <Text style={styles.label}>{label}</Text>
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    backgroundColor: '#05070c',
    backgroundImage: 'radial-gradient(circle at 50% 35%, #0f1b33, #05070c 62%)',
  },
  caller: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24 },
  pulse: { marginTop: 32, marginBottom: 28 },
  halo: {
    width: 216,
    height: 216,
    borderRadius: 108,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ring: { padding: 6, borderWidth: 4, borderRadius: 92 },
  name: { color: '#fff', fontSize: 32, fontWeight: '700', textAlign: 'center' },
  kind: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 10 },
  kindText: { color: '#aab4c5', fontSize: 16 },
  answers: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 40 },
  answer: { minWidth: 80, alignItems: 'center', gap: 12 },
  disc: {
    width: 80,
    height: 80,
    borderRadius: 40,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { color: '#fff', fontSize: 14, fontWeight: '500' },
  pressed: { transform: [{ scale: 0.9 }] },
  disabled: { opacity: 0.5 },
});
