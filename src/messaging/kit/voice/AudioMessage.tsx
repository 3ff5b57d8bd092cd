import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { getOwnMediaUrl } from '../../../platform/mediaAddress';
import { formatTime } from '../../../ui/formatTime';
import { Icon } from '../../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import { SimpleSlider } from './SimpleSlider';
import { useVoicePlayer } from './useVoicePlayer';

type Props = { audioUrl: string; isMine?: boolean; onLongPress?: () => void };

/** A voice message in a conversation. */
export function AudioMessage(props: Props) {
  // Lists use their rows again for other messages: each recording starts afresh.
  return <Voice key={props.audioUrl} {...props} />;
}

function Voice({ audioUrl, isMine = false, onLongPress }: Props) {
  const styles = useAudioMessageStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { state, isPlaying, position, duration, toggle, seek } = useVoicePlayer(
    getOwnMediaUrl(audioUrl),
  );
  const { bgCard, bgDark, error, primary, primaryAlpha, textMuted } = theme.colors;
  const color = isMine ? primary : textMuted;
  const isLoading = state === 'loading';
  if (state === 'failed')
    return (
      <View style={[styles.row, isMine && styles.right]}>
        <Icon name="alert-circle-outline" size={24} color={error} />
        <Text style={styles.failed}>Audio non disponibile</Text>
      </View>
    );
  return (
    <Pressable
      onLongPress={onLongPress}
      delayLongPress={300}
      role="group"
      aria-label={t('screens.conversation.voiceTitle')}
      style={[styles.row, styles.bubble, isMine && [styles.right, styles.mine]]}
    >
      <Pressable
        onPress={toggle}
        onLongPress={onLongPress}
        delayLongPress={300}
        disabled={isLoading}
        hitSlop={4}
        role="button"
        aria-label={t(isPlaying ? 'common.labels.pause' : 'common.labels.play')}
        aria-busy={isLoading}
        style={[styles.button, { backgroundColor: color }]}
      >
        {isLoading ? (
          <ActivityIndicator size="small" color={bgDark} />
        ) : (
          <Icon name={isPlaying ? 'pause' : 'play'} size={20} color={bgDark} />
        )}
      </Pressable>
      <View style={styles.progress}>
        <SimpleSlider
          label={t('screens.conversation.voiceTitle')}
          value={position * 1000}
          maximumValue={duration * 1000}
          onSlidingComplete={(ms) => seek(ms / 1000)}
          minimumTrackColor={color}
          maximumTrackColor={isMine ? primaryAlpha(0.3) : bgCard}
          thumbColor={color}
          disabled={isLoading}
        />
        <View style={styles.times}>
          <Text style={[styles.time, isMine && styles.timeMine]}>
            {formatTime(position * 1000)}
          </Text>
          <Text style={[styles.time, isMine && styles.timeMine]}>
            {formatTime(duration * 1000)}
          </Text>
        </View>
      </View>
      <Icon name="mic" size={16} color={color} style={styles.microphone} />
    </Pressable>
  );
}

const createAudioMessageStyles = ({ colors, isDark }: Theme) =>
  StyleSheet.create({
    row: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', padding: 8 },
    bubble: {
      // Fills its line where the time of the message goes onto the next one.
      flexGrow: 1,
      flexShrink: 1,
      width: 240,
      minWidth: 0,
      maxWidth: '100%',
      borderRadius: 16,
      // On the light page the field's grey would nearly vanish.
      backgroundColor: isDark ? colors.bgInput : colors.surface,
    },
    right: { alignSelf: 'flex-end' },
    mine: { backgroundColor: colors.primaryAlpha(0.2) },
    button: {
      width: 36,
      height: 36,
      borderRadius: 18,
      alignItems: 'center',
      justifyContent: 'center',
    },
    progress: { flex: 1, marginHorizontal: 8 },
    times: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 4 },
    time: { color: colors.textMuted, fontSize: 10 },
    timeMine: { color: colors.text },
    microphone: { marginLeft: 4 },
    failed: { marginLeft: 8, color: colors.error, fontSize: 12 },
  });

const useAudioMessageStyles = makeStyles(createAudioMessageStyles);
