import { StyleSheet, Text } from 'react-native';
import { makeStyles, type Theme } from '../../../ui/theme';

/** Heads one card of the form. */
export function CardTitle({ title }: { title: string }) {
  const styles = useCardTitleStyles();
  return (
    <Text style={styles.title} role="heading" aria-level={2}>
      {title}
    </Text>
  );
}

const createCardTitleStyles = ({ colors, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    title: {
      flexShrink: 1,
      color: colors.text,
      fontSize: fontSize.lg,
      lineHeight: 24,
      fontWeight: fontWeight.semibold,
    },
  });

const useCardTitleStyles = makeStyles(createCardTitleStyles);
