import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { LiveRoom } from '../../server/contracts/live.ts';
import { Avatar } from '../../ui/Avatar';
import { Button } from '../../ui/Button';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { AuroraGradient } from '../kit/Gradient';
import { avatarUrl, formatCount } from '../watch/rooms';
import { RoomBadge } from './RoomBadge';
import { RoomPicture } from './RoomPicture';

type Props = { room: LiveRoom; onPress: (room: LiveRoom) => void };

/** The live that leads: from edge to edge. */
export function Hero({ room, onPress }: Props) {
  const { t } = useI18n();
  const { theme } = useTheme();
  const styles = useHeroStyles();
  return (
    <View>
      <Pressable role="button" onPress={() => onPress(room)} style={styles.stage}>
        <RoomPicture room={room} />
        <View style={styles.shade}>
          <AuroraGradient
            colors={['#020617', '#020617']}
            opacity={[0, 0.86]}
            direction="vertical"
          />
        </View>
        <RoomBadge room={room} />
        <View style={styles.words}>
          <Text style={styles.eyebrow}>{t('vayLive.featured')}</Text>
          <Text numberOfLines={2} style={styles.title}>
            {room.title || room.streamer_name}
          </Text>
        </View>
      </Pressable>
      <View style={styles.foot}>
        <View style={styles.streamer}>
          <Avatar photo={avatarUrl(room.streamer_avatar)} size={32} />
          <Text numberOfLines={1} style={styles.name}>
            {room.streamer_name}
          </Text>
          <View style={styles.viewers}>
            <Icon name="eye" size={14} color={theme.colors.text} />
            <Text style={styles.count}>{formatCount(room.viewers || 0, 'list')}</Text>
          </View>
        </View>
        <Button title={t('vayLive.discover.watch')} icon="play" onPress={() => onPress(room)} />
      </View>
    </View>
  );
}

const createHeroStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    stage: { width: '100%', aspectRatio: 16 / 9, overflow: 'hidden', backgroundColor: '#0f172a' },
    shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '70%' },
    words: { position: 'absolute', left: 16, bottom: 14, width: '60%' },
    eyebrow: { color: '#cfe0ff', fontSize: 14, fontWeight: '600' },
    title: { color: '#fff', fontSize: 22, lineHeight: 27, fontWeight: '700' },
    foot: { padding: 16, gap: 12 },
    streamer: { flexDirection: 'row', alignItems: 'center', gap: 10 },
    name: { flex: 1, color: colors.text, fontSize: 16, fontWeight: '600' },
    viewers: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      height: 28,
      paddingHorizontal: 12,
      borderRadius: 14,
      backgroundColor: colors.surface2,
    },
    count: {
      color: colors.text,
      fontSize: 12,
      fontWeight: '700',
      fontVariant: ['tabular-nums'],
    },
  });

const useHeroStyles = makeStyles(createHeroStyles);
