import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { LiveRoom } from '../../server/contracts/live.ts';
import { Icon } from '../../ui/icons/Icon';
import { isEvent } from '../watch/rooms';

/** "LIVE", or that a ticket is needed. */
export function RoomBadge({ room }: { room: LiveRoom }) {
  const { t } = useI18n();
  return isEvent(room) ? (
    <View style={[styles.badge, styles.event]}>
      <Icon name="ticket" size={12} color="#fff" />
      <Text style={styles.text}>{t('vayLive.events.badge')}</Text>
    </View>
  ) : (
    <View style={styles.badge}>
      <View style={styles.dot} />
      <Text style={styles.text}>LIVE</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 10,
    left: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 26,
    paddingHorizontal: 10,
    borderRadius: 13,
    backgroundColor: 'rgba(2,6,23,0.78)',
  },
  event: { backgroundColor: '#6d28d9' },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: '#ff4d4f' },
  text: { color: '#fff', fontSize: 12, fontWeight: '700' },
});
