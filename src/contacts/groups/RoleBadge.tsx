import { StyleSheet, Text, View } from 'react-native';
import type { GroupRole } from '../../server/contracts/groups';
import { useTheme } from '../../ui/theme';
import { readableOn } from '../../ui/theme/readableOn';

/** A word in capitals on a colour. */
export const Badge = ({ fill, text }: { fill: string; text: string }) => (
  <View style={[styles.badge, { backgroundColor: fill }]}>
    <Text style={[styles.text, { color: readableOn(fill) }]}>{text.toUpperCase()}</Text>
  </View>
);

/** What somebody may do in a group. Members have no badge. */
export function RoleBadge({ rank, text = rank }: { rank: GroupRole; text?: string }) {
  const { colors } = useTheme().theme;
  if (rank === 'member') return null;
  const fills: Partial<Record<GroupRole, string>> = {
    owner: colors.ownBubble,
    admin: colors.info,
  };
  return <Badge fill={fills[rank] ?? colors.textSecondary} text={text} />;
}

const styles = StyleSheet.create({
  badge: { flexShrink: 0, paddingHorizontal: 7, paddingVertical: 2, borderRadius: 8 },
  text: { fontSize: 10, lineHeight: 14, fontWeight: '700' },
});
