import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../../ui/icons/Icon';
import { useCardStyles } from '../../ui/rows/Card';
import { RowLayout, type RowTexts } from '../../ui/rows/RowLayout';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';

type Props = Omit<RowTexts, 'children'> & {
  isOpen: boolean;
  onToggle: () => void;
  /** Shows while the card is open. */
  children: ReactNode;
};

/** A card whose first row opens and closes the rest of it. */
export function FoldCard({ isOpen, onToggle, end, children, ...texts }: Props) {
  const card = useCardStyles();
  const styles = useFoldCardStyles();
  const { theme } = useTheme();
  return (
    <View style={card.surface}>
      <Pressable
        onPress={onToggle}
        role="button"
        aria-expanded={isOpen}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <RowLayout
          {...texts}
          end={
            <>
              {end}
              <Icon
                name={isOpen ? 'chevron-down' : 'chevron-forward'}
                size={18}
                color={theme.colors.textSecondary}
              />
            </>
          }
        />
      </Pressable>
      {isOpen && <View style={styles.open}>{children}</View>}
    </View>
  );
}

const createFoldCardStyles = ({ spacing }: Theme) =>
  StyleSheet.create({
    row: {
      minHeight: 64,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.md,
    },
    open: { gap: spacing.md, paddingHorizontal: spacing.md, paddingBottom: spacing.md },
    pressed: { opacity: 0.75 },
  });

const useFoldCardStyles = makeStyles(createFoldCardStyles);
