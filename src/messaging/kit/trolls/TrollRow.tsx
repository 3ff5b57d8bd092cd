import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import type { TrollItem } from '../../../server/contracts/trolls.ts';
import { EMOJI_FONT } from '../../../ui/icons/emojiFont';
import { Icon } from '../../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import { trollIcon } from './catalogue';

type Props = { item: TrollItem; isSending: boolean; onSend: (item: TrollItem) => void };

export function TrollRow({ item, isSending, onSend }: Props) {
  const styles = useTrollRowStyles();
  const { theme } = useTheme();
  const { primary, white } = theme.colors;
  return (
    <Pressable
      onPress={() => onSend(item)}
      disabled={isSending}
      role="button"
      aria-busy={isSending}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.disc}>
        <Text style={styles.icon}>{trollIcon(item.effect)}</Text>
        {!!item.is_seasonal && (
          <View style={styles.season}>
            <Icon name="snow" size={11} color={white} />
          </View>
        )}
      </View>
      <View style={styles.texts}>
        <Text style={styles.title} numberOfLines={1}>
          {item.title}
        </Text>
        {!!item.description && (
          <Text style={styles.description} numberOfLines={1}>
            {item.description}
          </Text>
        )}
      </View>
      {isSending ? (
        <ActivityIndicator size="small" color={primary} />
      ) : (
        <Icon name="send" size={18} color={primary} />
      )}
    </Pressable>
  );
}

const createTrollRowStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    row: {
      minHeight: 64,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.sm,
      paddingHorizontal: spacing.md,
      borderRadius: borderRadius.lg,
      backgroundColor: colors.surface2,
    },
    pressed: { opacity: 0.7 },
    disc: {
      width: 44,
      height: 44,
      borderRadius: 22,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.primaryAlpha(0.14),
    },
    icon: { ...EMOJI_FONT, fontSize: 22, lineHeight: 28 },
    season: {
      position: 'absolute',
      top: -3,
      right: -3,
      width: 18,
      height: 18,
      borderRadius: 9,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.info,
    },
    texts: { flex: 1 },
    title: { color: colors.text, fontSize: fontSize.base, fontWeight: fontWeight.semibold },
    description: { marginTop: 2, color: colors.textSecondary, fontSize: fontSize.sm },
  });

const useTrollRowStyles = makeStyles(createTrollRowStyles);
