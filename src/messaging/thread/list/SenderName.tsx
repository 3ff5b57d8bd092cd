import { StyleSheet, Text } from 'react-native';
import { useTheme } from '../../../ui/theme';
import { readableAs } from '../../../ui/theme/readableOn';
import type { ThreadMessage } from '../source';

const COLORS = ['#FF6B6B', '#4ECDC4', '#45B7D1', '#96CEB4', '#FFEAA7', '#DDA0DD', '#98D8C8'];

/** Everybody keeps a colour of their own, as far as it can be read. */
export const getSenderColor = (sender: number): string => COLORS[sender % COLORS.length] ?? '';

type Props = { message: ThreadMessage; isOnPage: boolean };

/** Who wrote the messages that follow. */
export function SenderName({ message, isOnPage }: Props) {
  const { theme, isDark } = useTheme();
  const { bgDark, surface, surface2 } = theme.assets.meta.colors;
  const ground = isOnPage ? bgDark : isDark ? surface2 : surface;
  const color = readableAs(getSenderColor(message.sender), ground);
  return (
    <Text style={[styles.name, { color }]} numberOfLines={1}>
      {message.sender_name}
    </Text>
  );
}

const styles = StyleSheet.create({
  name: { width: '100%', fontSize: 13, lineHeight: 18, fontWeight: '700' },
});
