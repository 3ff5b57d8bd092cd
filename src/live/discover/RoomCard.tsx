import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { LiveRoom } from '../../server/contracts/live.ts';
import { Avatar } from '../../ui/Avatar';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme } from '../../ui/theme';
import { avatarUrl, formatCount, isLocked } from '../watch/rooms';
import { RoomBadge } from './RoomBadge';
import { RoomPicture } from './RoomPicture';

type Props = { room: LiveRoom; width: number; onPress: (room: LiveRoom) => void };

export function RoomCard({ room, width, onPress }: Props) {
  const { t } = useI18n();
  const styles = useRoomCardStyles();
  return (
    <Pressable
      role="button"
      onPress={() => onPress(room)}
      style={({ pressed }) => [{ width }, pressed && styles.pressed]}
    >
      <View style={styles.picture}>
        <RoomPicture room={room} />
        <RoomBadge room={room} />
        {isLocked(room) && (
          <View style={styles.lock}>
            <Icon name="lock-closed" size={14} color="#fff" />
          </View>
        )}
        <View style={styles.viewers}>
          <Icon name="eye" size={14} color="#fff" />
          <Text style={styles.count}>{formatCount(room.viewers || 0, 'list')}</Text>
        </View>
      </View>
      <View style={styles.words}>
        <Avatar photo={avatarUrl(room.streamer_avatar)} size={36} />
        <View style={styles.lines}>
          <Text numberOfLines={1} style={styles.title}>
            {room.title || t('vayLive.liveNow')}
          </Text>
          <Text numberOfLines={1} style={styles.name}>
            {room.streamer_name}
          </Text>
        </View>
      </View>
    </Pressable>
  );
}

const createRoomCardStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    pressed: { opacity: 0.75 },
    picture: {
      width: '100%',
      aspectRatio: 16 / 9,
      borderRadius: 16,
      overflow: 'hidden',
      backgroundColor: '#0f172a',
    },
    lock: {
      position: 'absolute',
      top: 10,
      right: 10,
      width: 26,
      height: 26,
      borderRadius: 13,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'rgba(2,6,23,0.78)',
    },
    viewers: {
      position: 'absolute',
      left: 10,
      bottom: 10,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      height: 26,
      paddingHorizontal: 10,
      borderRadius: 13,
      backgroundColor: 'rgba(2,6,23,0.72)',
    },
    count: { color: '#fff', fontSize: 12, fontWeight: '700', fontVariant: ['tabular-nums'] },
    words: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingTop: 10 },
    lines: { flex: 1 },
    title: { color: colors.text, fontSize: 16, fontWeight: '600' },
    name: { color: colors.textSecondary, fontSize: 14 },
  });

const useRoomCardStyles = makeStyles(createRoomCardStyles);
