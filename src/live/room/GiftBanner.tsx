import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ChatLine } from '../../server/contracts/live.ts';
import { Icon } from '../../ui/icons/Icon';
import { Moving } from '../../ui/motion/Moving';
import { track } from '../../ui/motion/track';
import { AuroraGradient } from '../kit/Gradient';

const IN_MS = 250;
const STAYS_MS = 3200;
const OUT_MS = 300;

const MOVES = {
  opacity: track(0, [
    { to: 1, ms: IN_MS },
    { to: 1, ms: STAYS_MS },
    { to: 0, ms: OUT_MS },
  ]),
  y: track(-18, [{ to: 0, ms: IN_MS }]),
};

/** Announces the latest gift over the picture for a moment. */
export function GiftBanner({ gift }: { gift: ChatLine | null }) {
  const [shown, setShown] = useState<ChatLine | null>(null);
  useEffect(() => {
    if (!gift) return;
    setShown(gift);
    const timer = setTimeout(() => setShown(null), IN_MS + STAYS_MS + OUT_MS);
    return () => clearTimeout(timer);
  }, [gift]);
  return (
    <View aria-live="polite" style={styles.place}>
      {shown && (
        <Moving key={shown.messageId} moves={MOVES}>
          <View style={styles.banner}>
            <AuroraGradient colors={['#7c3aed', '#2563eb']} direction="horizontal" />
            <Icon name="gift" size={18} color="#fff" />
            <Text numberOfLines={1} style={styles.text}>
              {shown.message}
            </Text>
            <Text aria-hidden>✨</Text>
          </View>
        </Moving>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: 108,
    left: 16,
    right: 16,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 44,
    paddingHorizontal: 18,
    borderRadius: 22,
    overflow: 'hidden',
  },
  text: { flexShrink: 1, color: '#fff', fontSize: 15, fontWeight: '700' },
});
