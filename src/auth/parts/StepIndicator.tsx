import { Fragment } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';

type Props = {
  labels: string[];
  /** Counted from 1. */
  current: number;
};

/** Where a form in several steps stands; steps that are behind carry a tick. */
export function StepIndicator({ labels, current }: Props) {
  const styles = useStepIndicatorStyles();
  const { theme } = useTheme();
  return (
    <View style={styles.row} role="list">
      {labels.map((label, index) => {
        const step = index + 1;
        const isDone = step < current;
        const isCurrent = step === current;
        return (
          <Fragment key={label}>
            {index > 0 && <View style={[styles.line, step <= current && styles.lineDone]} />}
            <View
              style={styles.step}
              role="listitem"
              aria-label={label}
              aria-current={isCurrent ? 'step' : undefined}
            >
              <View style={[styles.dot, isCurrent && styles.current, isDone && styles.done]}>
                {isDone ? (
                  <Icon name="checkmark" size={18} color={theme.colors.success} />
                ) : (
                  <Text style={[styles.number, isCurrent && styles.currentNumber]}>{step}</Text>
                )}
              </View>
              <Text style={[styles.label, step <= current && styles.reached]} numberOfLines={1}>
                {label}
              </Text>
            </View>
          </Fragment>
        );
      })}
    </View>
  );
}

const createStepIndicatorStyles = ({ assets, colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', justifyContent: 'center' },
    step: { width: 72, alignItems: 'center', gap: spacing.xs },
    dot: {
      width: 32,
      height: 32,
      borderRadius: 16,
      borderWidth: 2,
      borderColor: assets.colors.authDivider,
      alignItems: 'center',
      justifyContent: 'center',
    },
    current: {
      borderColor: assets.colors.authBorder,
      backgroundColor: colors.primaryAlpha(0.12),
    },
    done: { borderColor: colors.success },
    // Reaches from dot to dot, over the room that the labels need.
    line: {
      width: 40,
      height: 2,
      marginTop: 15,
      marginHorizontal: -20,
      backgroundColor: assets.colors.authDivider,
    },
    lineDone: { backgroundColor: colors.success },
    number: { color: colors.textSecondary, fontSize: fontSize.md },
    currentNumber: {
      color: assets.colors.authBorder,
      fontSize: fontSize.base,
      fontWeight: fontWeight.bold,
    },
    label: { color: colors.textSecondary, fontSize: fontSize.sm },
    reached: { color: assets.colors.authText, fontWeight: fontWeight.medium },
  });

const useStepIndicatorStyles = makeStyles(createStepIndicatorStyles);
