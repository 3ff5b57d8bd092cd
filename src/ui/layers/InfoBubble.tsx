import { type ReactNode, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { Icon } from '../icons/Icon';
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
      <DialogCard visible={isOpen} onClose={close} title={title} icon="information-circle-outline">
        <Text style={styles.text}>{text}</Text>
      </DialogCard>
    </>
  );
}

const createInfoBubbleStyles = ({ colors, fontSize }: Theme) =>
  StyleSheet.create({
    text: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 21 },
  });

const useInfoBubbleStyles = makeStyles(createInfoBubbleStyles);
