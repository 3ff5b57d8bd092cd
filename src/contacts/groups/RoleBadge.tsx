import { StyleSheet, Text, View } from 'react-native';
import type { GroupRole } from '../../server/contracts/groups';
import { useTheme } from '../../ui/theme';
import { readableOn } from '../../ui/theme/readableOn';

/** What somebody may do in a group. Members have no badge. */
export function RoleBadge({ rank, text = rank }: { rank: GroupRole; text?: string }) {
  const { colors } = useTheme().theme;
  const fills = { owner: colors.ownBubble, admin: colors.info, moderator: colors.textSecondary };
  if (rank === 'member') return null;
  const fill = fills[rank] ?? colors.textSecondary;
  return (
    <View style={[styles.badge, { backgroundColor: fill }]}>
      <Text style={[styles.text, { color: readableOn(fill) }]}>{text.toUpperCase()}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { flexShrink: 0, paddingHorizontal: 7, paddingVertical: 2, borderRadius: 8 },
  text: { fontSize: 10, lineHeight: 14, fontWeight: '700' },
});
