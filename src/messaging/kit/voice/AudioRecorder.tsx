import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { formatTime } from '../../../ui/formatTime';
import { Icon, type IconName } from '../../../ui/icons/Icon';
import { Moving } from '../../../ui/motion/Moving';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import { AudioService } from './AudioService';
import { PULSE } from './pulse';

type Props = {
  /** Gets the recording's file and its length in milliseconds. */
  onRecordingComplete: (uri: string, durationMs: number) => void;
  onCancel: () => void;
  maxDuration?: number;
};

/** Records a voice message in one bar. */
export function AudioRecorder({ onRecordingComplete, onCancel, maxDuration = 60_000 }: Props) {
  const styles = useAudioRecorderStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { error, primary, success } = theme.colors;
  const [isRecording, setRecording] = useState(false);
  const [duration, setDuration] = useState(0);
  useEffect(() => () => void AudioService.cancelRecording(), []);

  const record = async () => setRecording(await AudioService.startRecording(setDuration));
  const finish = async () => {
    setRecording(false);
    const uri = await AudioService.stopRecording();
    if (uri) onRecordingComplete(uri, AudioService.getRecordingDuration());
  };
  const cancel = async () => {
    await AudioService.cancelRecording();
    setRecording(false);
    setDuration(0);
    onCancel();
  };
  const isFull = isRecording && duration >= maxDuration;
  const finishFull = useEffectEvent(finish);
  useEffect(() => {
    if (isFull) void finishFull();
  }, [isFull]);

  const share = Math.min(duration / maxDuration, 1);
  return (
    <View style={styles.bar}>
      <View style={styles.track}>
        <View style={[styles.filled, { width: `${share * 100}%` }]} />
      </View>
      <View style={styles.row}>
        <Action icon="close" label={t('common.cancel')} color={error} onPress={cancel} />
        <View style={styles.middle}>
          {isRecording && <Moving moves={PULSE} isRepeated style={styles.dot} />}
          <Text style={styles.time} role="timer">
            {formatTime(duration)}
          </Text>
          <Text style={styles.limit}>/ {formatTime(maxDuration)}</Text>
        </View>
        {isRecording ? (
          <Action
            icon="checkmark"
            label={t('common.labels.finish')}
            color={success}
            onPress={finish}
          />
        ) : (
          <Action icon="mic" label={t('common.labels.record')} color={primary} onPress={record} />
        )}
      </View>
      <Text style={styles.caption}>
        {t(`screens.conversation.${isRecording ? 'recording' : 'tapToRecord'}`)}
      </Text>
    </View>
  );
}

type ActionProps = { icon: IconName; label: string; color: string; onPress: () => void };

function Action({ icon, label, color, onPress }: ActionProps) {
  const styles = useAudioRecorderStyles();
  return (
    <Pressable
      onPress={onPress}
      role="button"
      aria-label={label}
      style={({ pressed }) => [styles.action, pressed && styles.pressed]}
    >
      <Icon name={icon} size={26} color={color} />
    </Pressable>
  );
}

const createAudioRecorderStyles = ({ colors, spacing, borderRadius, fontSize }: Theme) =>
  StyleSheet.create({
    bar: {
      overflow: 'hidden',
      paddingBottom: spacing.sm,
      borderRadius: borderRadius.lg,
      backgroundColor: colors.bgCard,
    },
    track: { height: 3, backgroundColor: colors.borderLight },
    filled: { height: 3, backgroundColor: colors.primary },
    row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    middle: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: colors.error },
    time: { color: colors.text, fontSize: fontSize.lg, fontVariant: ['tabular-nums'] },
    limit: { color: colors.textSecondary, fontSize: fontSize.md },
    action: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
    pressed: { opacity: 0.6 },
    caption: { color: colors.textSecondary, fontSize: fontSize.sm, textAlign: 'center' },
  });

const useAudioRecorderStyles = makeStyles(createAudioRecorderStyles);
