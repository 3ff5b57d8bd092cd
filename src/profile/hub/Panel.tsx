import { useIsFocused } from '@react-navigation/native';
import { type PropsWithChildren, type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Easing, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useI18n } from '../../i18n';
import { onBackAction } from '../../platform/backAction';
import { wantsLessMotion } from '../../platform/lessMotion';
import { Moving } from '../../ui/motion/Moving';
import { track } from '../../ui/motion/track';
import { KeyboardRoom } from '../../ui/page/KeyboardRoom';
import { RoundButton } from '../../ui/RoundButton';

export const PANEL_MS = 250;

type Props = PropsWithChildren<{
  /** The edge at which its card stands. */
  from: 'top' | 'bottom';
  color: string;
  /** Lies behind everything. */
  ground?: ReactNode;
  onClose: () => void;
}>;

/**
 * Covers the hub, its bar and the footer. It belongs to the screen: pages that open from it lead back
 * to it, and what was typed in it is still there.
 */
export function Panel({ from, color, ground, onClose, children }: Props) {
  const { t } = useI18n();
  const { height } = useWindowDimensions();
  const isFocused = useIsFocused();
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (!isFocused) return;
    return onBackAction(() => {
      close();
      return true;
    }, true);
  }, [isFocused]);

  const [moves] = useState(() => {
    if (wantsLessMotion()) return {};
    const start = from === 'bottom' ? height - 150 : 90 - height;
    return { y: track(start, [{ to: 0, ms: PANEL_MS, curve: Easing.out(Easing.cubic) }]) };
  });
  return (
    <Moving moves={moves} style={[styles.panel, { backgroundColor: color }]}>
      {ground}
      <KeyboardRoom style={styles.fill}>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <View style={styles.close}>
            <RoundButton icon="chevron-down" label={t('common.close')} onPress={onClose} />
          </View>
          {children}
        </ScrollView>
      </KeyboardRoom>
    </Moving>
  );
}

const styles = StyleSheet.create({
  panel: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  fill: { flex: 1 },
  content: {
    width: '100%',
    maxWidth: 640,
    alignSelf: 'center',
    gap: 12,
    padding: 16,
    paddingBottom: 40,
  },
  close: { alignSelf: 'flex-end' },
});
