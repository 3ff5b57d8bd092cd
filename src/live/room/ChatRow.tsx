import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getAbsoluteMediaUrl } from '../../platform/mediaAddress';
import type { ChatLine } from '../../server/contracts/live.ts';
import { Avatar } from '../../ui/Avatar';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { useAurora } from '../kit/aurora';

const BADGES: Record<string, { label: string; color: string; ink: string; icon: IconName }> = {
  vay: { label: 'Vay', color: '#d4af37', ink: '#1b1405', icon: 'chatbubbles' },
  youtube: { label: 'YT', color: '#d90000', ink: '#fff', icon: 'logo-youtube' },
  twitch: { label: 'TW', color: '#8638f0', ink: '#fff', icon: 'logo-twitch' },
  facebook: { label: 'FB', color: '#1266d4', ink: '#fff', icon: 'logo-facebook' },
};

type Props = {
  line: ChatLine;
  onPress: (line: ChatLine) => void;
  onLongPress?: (line: ChatLine) => void;
};

export const ChatRow = memo(function ChatRow({ line, onPress, onLongPress }: Props) {
  const aurora = useAurora();
  if (line.type === 'donation')
    return (
      <View style={[styles.gift, { borderColor: aurora.violet }]}>
        <Icon name="gift" size={14} color={aurora.violet} />
        <Text style={styles.giftText}>{line.message} ✨</Text>
      </View>
    );
  const badge = BADGES[line.platform] ?? BADGES.vay;
  return (
    <Pressable
      role="button"
      onPress={() => onPress(line)}
      onLongPress={onLongPress && (() => onLongPress(line))}
      style={styles.row}
    >
      <Avatar photo={getAbsoluteMediaUrl(line.avatar)} size={30} />
      <View style={[styles.bubble, { backgroundColor: aurora.glass }]}>
        <View style={styles.head}>
          {badge && (
            <View style={[styles.badge, { backgroundColor: badge.color }]}>
              <Icon name={badge.icon} size={9} color={badge.ink} />
              <Text style={[styles.badgeText, { color: badge.ink }]}>{badge.label}</Text>
            </View>
          )}
          {line.is_owner && <Icon name="star" size={12} color="#f4c76a" />}
          <Text numberOfLines={1} style={styles.sender}>
            {line.sender}
          </Text>
        </View>
        <Text style={styles.text}>{line.message}</Text>
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, marginBottom: 8, alignItems: 'flex-start' },
  bubble: {
    flexShrink: 1,
    borderRadius: 16,
    borderTopLeftRadius: 6,
    paddingHorizontal: 12,
    paddingVertical: 6,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    borderRadius: 8,
    paddingHorizontal: 6,
    paddingVertical: 1,
  },
  badgeText: { fontSize: 10, fontWeight: '700' },
  sender: { flexShrink: 1, color: '#e2e8f0', fontSize: 12, fontWeight: '600' },
  text: { color: '#f8fafc', fontSize: 14, lineHeight: 19 },
  gift: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    marginLeft: 38,
    marginBottom: 8,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 16,
    borderWidth: 1,
    backgroundColor: 'rgba(60,42,110,0.72)',
  },
  giftText: { color: '#f8fafc', fontSize: 14, fontWeight: '600' },
});
