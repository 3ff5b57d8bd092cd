import { StyleSheet } from 'react-native';
import { makeStyles, type Theme } from '../../ui/theme';

/** What the hub and the tabs of its settings panel look alike in. */
const createTalkStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    section: {
      color: colors.textSecondary,
      fontSize: fontSize.md,
      fontWeight: fontWeight.semibold,
      marginTop: spacing.xl,
      marginBottom: spacing.sm,
      marginLeft: spacing.xs,
    },
    card: {
      borderRadius: borderRadius.xl,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.panelSurface,
    },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      padding: spacing.md,
    },
    inset: { paddingHorizontal: spacing.lg },
    ruled: { borderTopWidth: 1, borderTopColor: colors.hairline },
    disc: {
      width: 44,
      height: 44,
      borderRadius: 22,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.primaryAlpha(0.12),
    },
    texts: { flex: 1, minWidth: 0, gap: 2 },
    title: { color: colors.text, fontSize: fontSize.base, fontWeight: fontWeight.semibold },
    note: { color: colors.textSecondary, fontSize: fontSize.sm, lineHeight: 17 },
    error: {
      color: colors.error,
      fontSize: fontSize.md,
      lineHeight: 20,
      paddingHorizontal: spacing.xs,
    },
    pressed: { opacity: 0.7 },
  });

export const useTalkStyles = makeStyles(createTalkStyles);
