import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ErrorLine } from '../../ui/form/ErrorLine';
import { makeStyles, type Theme } from '../../ui/theme';

type Props = PropsWithChildren<{
  title: string;
  isRequired?: boolean;
  error?: string | null;
  /** Chips run to the screen's edges. */
  isWide?: boolean;
}>;

/** A labelled part of a form that isn't a text field. */
export function FormSection({ title, isRequired, error, isWide, children }: Props) {
  const styles = useFormSectionStyles();
  return (
    <View>
      <Text style={styles.label}>
        {title}
        {isRequired && <Text style={styles.star}> *</Text>}
      </Text>
      <View style={isWide && styles.wide}>{children}</View>
      <ErrorLine text={error} />
    </View>
  );
}

const createFormSectionStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    label: {
      marginBottom: 6,
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.medium,
    },
    star: { color: colors.error },
    wide: { marginHorizontal: -spacing.lg },
  });

const useFormSectionStyles = makeStyles(createFormSectionStyles);
