import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { LiveRoom } from '../../server/contracts/live.ts';
import { Avatar } from '../../ui/Avatar';
import { Icon } from '../../ui/icons/Icon';
import { PreferenceRing } from '../../ui/PreferenceRing';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { avatarUrl } from '../watch/rooms';

const MOST = 14;
const SIZE = 68;

type Props = {
  rooms: readonly LiveRoom[];
  onPress: (room: LiveRoom) => void;
  onGoLive: () => void;
};

export function StreamerStrip({ rooms, onPress, onGoLive }: Props) {
  const { t } = useI18n();
  const { theme } = useTheme();
  const styles = useStripStyles();
  const ring = [theme.colors.primary, theme.colors.primaryDark];
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.strip}
    >
      <Pressable role="button" onPress={onGoLive} style={styles.cell}>
        <View style={styles.ring}>
          <PreferenceRing id="goLive" size={SIZE} strokeWidth={3} colors={ring} />
          <Icon name="add" size={28} color={theme.colors.primary} />
        </View>
        <Text numberOfLines={1} style={styles.name}>
          {t('vayLive.goLive')}
        </Text>
      </Pressable>
      {rooms.slice(0, MOST).map((room) => (
        <Pressable
          key={room.room_code}
          role="button"
          onPress={() => onPress(room)}
          style={styles.cell}
        >
          <View style={styles.ring}>
            <PreferenceRing
              id={`live-${room.room_code}`}
              size={SIZE}
              strokeWidth={3}
              colors={ring}
            />
            <Avatar photo={avatarUrl(room.streamer_avatar)} size={SIZE - 10} />
          </View>
          <Text numberOfLines={1} style={styles.name}>
            {room.streamer_name}
          </Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const createStripStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    strip: { paddingHorizontal: 16, gap: 14 },
    cell: { width: SIZE, alignItems: 'center', gap: 6 },
    ring: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
    name: { color: colors.text, fontSize: 12, fontWeight: '500' },
  });

const useStripStyles = makeStyles(createStripStyles);
