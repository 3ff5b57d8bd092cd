import { type ReactNode, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon } from '../icons/Icon';
import { RoundButton } from '../RoundButton';
import { makeStyles, type Theme, useTheme } from '../theme';
import { DialogCard } from './DialogCard';

type Props = {
  title: string;
  text: ReactNode;
  style?: StyleProp<ViewStyle>;
  size?: number;
  color?: string;
};

/** A small information button that opens a card with a title and a text. */
export function InfoBubble({ title, text, style, size = 16, color }: Props) {
  const styles = useInfoBubbleStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Pressable
        style={style}
        onPress={() => setOpen(true)}
        role="button"
        aria-label={title}
        hitSlop={(44 - size) / 2}
      >
        <Icon
          name="information-circle-outline"
          size={size}
          color={color ?? theme.colors.textMuted}
        />
      </Pressable>
      <DialogCard visible={isOpen} onClose={close} label={title}>
        <View style={styles.header}>
          <Icon name="information-circle-outline" size={24} color={theme.colors.primary} />
          <Text style={styles.title} role="heading">
            {title}
          </Text>
          <RoundButton icon="close" label={t('common.close')} onPress={close} size={36} />
        </View>
        <Text style={styles.text}>{text}</Text>
      </DialogCard>
    </>
  );
}

const createInfoBubbleStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      marginBottom: spacing.md,
    },
    title: { flex: 1, color: colors.text, fontSize: fontSize.lg, fontWeight: fontWeight.semibold },
    text: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 21 },
  });

const useInfoBubbleStyles = makeStyles(createInfoBubbleStyles);
