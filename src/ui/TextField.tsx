import { type ComponentProps, useId, useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { Icon, type IconName } from './icons/Icon';
import { makeStyles, type Theme, useTheme } from './theme';

type Props = Omit<TextInputProps, 'style' | 'placeholderTextColor'> & {
  ref?: ComponentProps<typeof TextInput>['ref'];
  label: string;
  /** Keeps the label for screen readers alone where the placeholder says the same. */
  hideLabel?: boolean;
  icon?: IconName;
  /** Says what is wrong with the text, under the field. */
  error?: string | null;
  /** Marks the field alone: what is wrong is said elsewhere. */
  isWrong?: boolean;
  /** The sign-in's look, with round ends. */
  isRound?: boolean;
  /** A button at the field's end. */
  action?: { icon: IconName; label: string; onPress: () => void };
};

export function TextField({
  label,
  hideLabel = false,
  icon,
  error,
  isWrong = !!error,
  isRound = false,
  action,
  multiline,
  onFocus,
  onBlur,
  ...input
}: Props) {
  const styles = useTextFieldStyles();
  const { theme } = useTheme();
  const [isFocused, setFocused] = useState(false);
  const errorId = useId();
  return (
    <View style={styles.field}>
      {!hideLabel && <Text style={styles.label}>{label}</Text>}
      <View
        style={[
          styles.box,
          isRound && styles.round,
          isFocused && styles.focused,
          isWrong && styles.wrong,
        ]}
      >
        {icon && <Icon name={icon} size={20} color={theme.assets.colors.authPlaceholder} />}
        <TextInput
          {...input}
          multiline={multiline}
          aria-label={label}
          aria-invalid={isWrong}
          aria-describedby={error ? errorId : undefined}
          placeholderTextColor={theme.assets.colors.authPlaceholder}
          style={[styles.input, multiline && styles.tall]}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
        />
        {action && (
          <Pressable
            onPress={action.onPress}
            role="button"
            aria-label={action.label}
            hitSlop={theme.hitSlop.md}
          >
            <Icon name={action.icon} size={20} color={theme.assets.colors.authTextMuted} />
          </Pressable>
        )}
      </View>
      {!!error && (
        <Text id={errorId} style={[styles.error, isRound && styles.inset]} aria-live="polite">
          {error}
        </Text>
      )}
    </View>
  );
}

const createTextFieldStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    field: { gap: spacing.xs },
    label: { color: colors.textMuted, fontSize: fontSize.sm, fontWeight: fontWeight.medium },
    box: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.md,
      borderRadius: borderRadius.lg,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.bgInput,
    },
    round: { borderRadius: borderRadius.full, paddingHorizontal: spacing.lg },
    inset: { marginLeft: spacing.lg },
    focused: { borderColor: colors.primary },
    wrong: { borderColor: colors.error },
    input: {
      flex: 1,
      minWidth: 0,
      alignSelf: 'stretch',
      paddingVertical: spacing.sm,
      color: colors.text,
      fontSize: fontSize.base,
      // The box shows the focus; the browser's own ring would draw a second frame inside it.
      outlineWidth: 0,
    },
    tall: { minHeight: 96, textAlignVertical: 'top' },
    error: { color: colors.error, fontSize: fontSize.sm },
  });

const useTextFieldStyles = makeStyles(createTextFieldStyles);
