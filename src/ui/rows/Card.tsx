import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { OnPageContext } from '../page/onPage';
import { makeStyles, type Theme } from '../theme';

/** A surface on the page's picture, for anything that belongs together. */
export function Card({ children, style }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) {
  const styles = useCardStyles();
  return (
    <View style={[styles.surface, styles.padded, style]}>
      <OnPageContext value={false}>{children}</OnPageContext>
    </View>
  );
}

const createCardStyles = ({ isDark, colors, spacing, borderRadius }: Theme) =>
  StyleSheet.create({
    surface: {
      borderRadius: borderRadius.xl,
      // In the light the white surface and its soft shadow do what the line does in the dark.
      borderWidth: 1,
      borderColor: isDark ? colors.borderLight : colors.panelSurface,
      backgroundColor: colors.panelSurface,
      boxShadow: isDark ? undefined : '0 2px 8px rgba(15, 23, 42, 0.06)',
    },
    padded: { padding: spacing.lg, gap: spacing.md },
  });

export const useCardStyles = makeStyles(createCardStyles);
