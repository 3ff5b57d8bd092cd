import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { formatTime } from '../../../ui/formatTime';
import { Icon, type IconName } from '../../../ui/icons/Icon';
import { Sheet } from '../../../ui/layers/Sheet';
import { TapShield } from '../../../ui/layers/TapShield';
import { Moving } from '../../../ui/motion/Moving';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import { PULSE } from './pulse';
import type { RecorderState } from './recorderState';
import { useVoiceRecorder } from './useVoiceRecorder';

type Props = {
  visible: boolean;
  onClose: () => void;
  /** Gets the recording's file and its length in milliseconds. */
  onSend: (uri: string, durationMs: number) => void;
  maxDuration?: number;
};

/** Records a voice message, lets the person listen to it, and hands it over to be sent. */
export function VoiceRecorderModal({ visible, onClose, onSend, maxDuration = 60_000 }: Props) {
  const styles = useVoiceRecorderStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { error, primary, success } = theme.colors;
  const { state, isMissing, record, stop, listen, pause, discard } = useVoiceRecorder(
    visible,
    maxDuration,
  );
  const isPlaying = state.phase === 'playing';
  const isRecorded = state.phase === 'recorded' || isPlaying;
  const send = () => {
    if (isRecorded) onSend(state.uri, state.recordedMs);
    onClose();
  };
  return (
    <Sheet visible={visible} onClose={onClose} title={t('screens.conversation.voiceTitle')} isKept>
      <View style={styles.content}>
        <Text style={styles.timer} role="timer">
          {formatTime(shownMs(state))}
        </Text>
        <Text style={styles.status} role="status">
          {t(`screens.conversation.${isMissing ? 'noMicrophone' : STATUS[state.phase]}`)}
        </Text>
        <View style={styles.controls}>
          {state.phase === 'idle' && (
            <Control
              icon="mic"
              label={t('common.labels.record')}
              color={error}
              onPress={record}
              isLarge
            />
          )}
          {(state.phase === 'starting' || state.phase === 'stopping') && (
            <ActivityIndicator size="large" color={error} />
          )}
          {state.phase === 'recording' && (
            <View>
              <Moving moves={PULSE} isRepeated style={styles.halo} />
              <Control
                icon="stop"
                label={t('common.labels.finish')}
                color={error}
                onPress={stop}
                isLarge
              />
            </View>
          )}
          {isRecorded && (
            <>
              <Control
                icon="trash"
                label={t('screens.conversation.delete')}
                color={error}
                onPress={discard}
              />
              <Control
                icon={isPlaying ? 'pause' : 'play'}
                label={t(isPlaying ? 'common.labels.pause' : 'common.labels.play')}
                color={primary}
                onPress={isPlaying ? pause : listen}
                isLarge
              />
              <Control icon="send" label={t('common.labels.send')} color={success} onPress={send} />
            </>
          )}
          {/* Other controls have taken the place of the one that was pressed. */}
          <TapShield key={state.phase} />
        </View>
        <Text style={styles.hint}>{isRecorded ? t('screens.conversation.voiceHint') : ' '}</Text>
      </View>
    </Sheet>
  );
}

const STATUS = {
  idle: 'tapToRecord',
  starting: 'tapToRecord',
  recording: 'recording',
  stopping: 'recording',
  recorded: 'voiceReady',
  playing: 'playing',
} as const;

function shownMs(state: RecorderState) {
  if ('playedMs' in state) return state.playedMs;
  return 'recordedMs' in state ? state.recordedMs : 0;
}

const LARGE = 76;

type ControlProps = {
  icon: IconName;
  label: string;
  color: string;
  onPress: () => void;
  isLarge?: boolean;
};

function Control({ icon, label, color, onPress, isLarge = false }: ControlProps) {
  const styles = useVoiceRecorderStyles();
  return (
    <Pressable
      onPress={onPress}
      role="button"
      aria-label={label}
      style={({ pressed }) => [
        styles.control,
        isLarge && styles.large,
        { backgroundColor: color, opacity: pressed ? 0.8 : 1 },
      ]}
    >
      <Icon name={icon} size={isLarge ? 34 : 24} color="#fff" />
    </Pressable>
  );
}

const createVoiceRecorderStyles = ({ colors, spacing, fontSize, fontWeight, shadows }: Theme) =>
  StyleSheet.create({
    content: { alignItems: 'center', gap: spacing.sm, paddingBottom: spacing.sm },
    timer: {
      color: colors.text,
      fontSize: 40,
      fontWeight: fontWeight.bold,
      fontVariant: ['tabular-nums'],
    },
    status: { color: colors.textSecondary, fontSize: fontSize.md, textAlign: 'center' },
    controls: {
      height: 120,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.xxl,
    },
    control: {
      width: 54,
      height: 54,
      borderRadius: 27,
      alignItems: 'center',
      justifyContent: 'center',
      ...shadows.md,
    },
    large: { width: LARGE, height: LARGE, borderRadius: LARGE / 2 },
    halo: {
      ...StyleSheet.absoluteFill,
      borderRadius: LARGE / 2,
      backgroundColor: colors.errorAlpha(0.25),
    },
    hint: { color: colors.textSecondary, fontSize: fontSize.sm },
  });

const useVoiceRecorderStyles = makeStyles(createVoiceRecorderStyles);
