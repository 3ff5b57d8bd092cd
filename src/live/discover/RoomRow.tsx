import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { LiveRoom } from '../../server/contracts/live.ts';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { makeStyles, type Theme } from '../../ui/theme';
import { RoomCard } from './RoomCard';

type Props = {
  icon: IconName;
  color: string;
  title: string;
  rooms: readonly LiveRoom[];
  onPress: (room: LiveRoom) => void;
};

export function RoomRow({ icon, color, title, rooms, onPress }: Props) {
  const styles = useRoomRowStyles();
  if (!rooms.length) return null;
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Icon name={icon} size={20} color={color} />
        <Text role="heading" aria-level={2} style={styles.title}>
          {title}
        </Text>
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {rooms.map((room) => (
          <RoomCard key={room.room_code} room={room} width={264} onPress={onPress} />
        ))}
      </ScrollView>
    </View>
  );
}

const createRoomRowStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    section: { marginTop: 20, gap: 12 },
    head: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
    title: { color: colors.text, fontSize: 18, fontWeight: '700' },
    row: { paddingHorizontal: 16, gap: 12 },
  });

const useRoomRowStyles = makeStyles(createRoomRowStyles);
