import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { makeStyles, type Theme } from '../../../ui/theme';

/** A titled part of the panel. */
export function FilterSection({ title, children }: PropsWithChildren<{ title: string }>) {
  const styles = useFilterSectionStyles();
  return (
    <View style={styles.section}>
      <Text style={styles.title} role="heading" aria-level={3}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const createFilterSectionStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    section: { gap: spacing.md },
    title: {
      color: colors.textSecondary,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.semibold,
    },
  });

const useFilterSectionStyles = makeStyles(createFilterSectionStyles);
