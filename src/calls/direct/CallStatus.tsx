import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { type Translate, useI18n } from '../../i18n';
import { useTheme } from '../../ui/theme';
import { useQuality } from '../media/useMedia';
import { deviceLabel } from './CallDevicePicker';
import type { DirectCallState } from './callState';
import { formatDuration } from './formatDuration';

const TEXTS = {
  initiating: 'screens.call.initiating',
  connecting: 'screens.call.connecting',
  ended: 'screens.call.ended',
  failed: 'screens.call.failed',
} as const;

function statusOf(state: Exclude<DirectCallState, { phase: 'connected' }>, t: Translate): string {
  if (state.phase === 'idle') return '';
  if (state.phase !== 'ringing') return t(TEXTS[state.phase]);
  if (!state.escalated.length) return t('screens.call.ringing');
  const devices = state.escalated.map((platform) => deviceLabel(t, platform)).join(' + ');
  return `${t('screens.call.escalated')} ${devices}…`;
}

type Props = { state: DirectCallState; isCentred?: boolean };

/** How the call stands, or how long it has lasted. */
export function CallStatus({ state, isCentred = false }: Props) {
  const { t } = useI18n();
  const { colors } = useTheme().theme;
  const quality = useQuality();
  const isConnected = state.phase === 'connected';
  const isCut = isConnected && quality === 'poor';
  return (
    <View style={[styles.row, isCentred && styles.centred]}>
      {(isConnected || !isCentred) && state.phase !== 'idle' && (
        <View style={[styles.dot, { backgroundColor: isCut ? colors.error : colors.success }]} />
      )}
      {/* The clock isn't read out every second; every other change is. */}
      <Text
        aria-live={isConnected && !isCut ? 'off' : 'polite'}
        style={[styles.text, isCentred && styles.large]}
      >
        {!isConnected ? (
          statusOf(state, t)
        ) : isCut ? (
          t('screens.call.reconnecting')
        ) : (
          <Clock since={state.since} />
        )}
      </Text>
    </View>
  );
}

function Clock({ since }: { since: number }) {
  const [now, setNow] = useState(since);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, []);
  return formatDuration(now - since);
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  centred: { justifyContent: 'center' },
  dot: { width: 8, height: 8, marginTop: 6, borderRadius: 4 },
  text: {
    flexShrink: 1,
    color: 'rgba(255, 255, 255, 0.85)',
    fontSize: 14,
    lineHeight: 19,
    fontVariant: ['tabular-nums'],
  },
  large: { fontSize: 16, lineHeight: 22, textAlign: 'center' },
});
