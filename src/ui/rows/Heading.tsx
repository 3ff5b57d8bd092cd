import { Pressable, StyleSheet, Text, View } from 'react-native';
import { makeStyles, type Theme } from '../theme';

type Props = {
  title: string;
  /** A link at the line's end: "View all". */
  action?: { title: string; onPress: () => void };
};

/** Heads a part of a page that has no card of its own. */
export function Heading({ title, action }: Props) {
  const styles = useHeadingStyles();
  return (
    <View style={styles.line}>
      <Text style={styles.title} role="heading" aria-level={2}>
        {title}
      </Text>
      {action && (
        <Pressable
          onPress={action.onPress}
          role="button"
          style={({ pressed }) => [styles.link, pressed && styles.pressed]}
        >
          <Text style={styles.linkTitle}>{action.title}</Text>
        </Pressable>
      )}
    </View>
  );
}

const createHeadingStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    line: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      // With the 12 between cards it stands 24 below what comes before.
      marginTop: spacing.xs,
      marginBottom: -spacing.sm,
    },
    title: {
      flex: 1,
      color: colors.text,
      fontSize: fontSize.lg,
      lineHeight: 24,
      fontWeight: fontWeight.bold,
    },
    link: { minHeight: 44, justifyContent: 'center' },
    linkTitle: {
      color: colors.primary,
      fontSize: fontSize.md,
      lineHeight: 20,
      fontWeight: fontWeight.semibold,
    },
    pressed: { opacity: 0.75 },
  });

const useHeadingStyles = makeStyles(createHeadingStyles);
