import { type ComponentProps, type ReactNode, use, useId, useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { ErrorLine } from './form/ErrorLine';
import { Icon, type IconName } from './icons/Icon';
import { OnPageContext } from './page/onPage';
import { makeStyles, type Theme, useTheme } from './theme';

export type TextFieldProps = Omit<TextInputProps, 'style' | 'placeholderTextColor'> & {
  ref?: ComponentProps<typeof TextInput>['ref'];
  label: string;
  /** Keeps the label for screen readers alone where the placeholder says the same. */
  hideLabel?: boolean;
  /** Marks the label of a field that can't stay empty. */
  isRequired?: boolean;
  icon?: IconName;
  /** Says what is wrong with the text, under the field. Forget it at the next keystroke. */
  error?: string | null;
  /** Marks the field alone: what is wrong is said elsewhere. */
  isWrong?: boolean;
  /** Stands under the field while nothing is wrong. */
  hint?: string;
  /** Counts the letters up to `maxLength`. */
  hasCount?: boolean;
  /** The sign-in's look, with round ends. */
  isRound?: boolean;
  /** A button at the field's end. */
  action?: { icon: IconName; label: string; onPress: () => void };
  /** A unit or a code at the field's end: "€". */
  end?: ReactNode;
};

export function TextField({
  label,
  hideLabel = false,
  isRequired = false,
  icon,
  error,
  isWrong = !!error,
  hint,
  hasCount = false,
  isRound = false,
  action,
  end,
  multiline,
  onFocus,
  onBlur,
  ...input
}: TextFieldProps) {
  const styles = useTextFieldStyles();
  const { theme } = useTheme();
  const [isFocused, setFocused] = useState(false);
  const noteId = useId();
  const isOnPage = use(OnPageContext);
  const { value = '', maxLength } = input;
  return (
    <View>
      {!hideLabel && (
        <Text style={styles.label} aria-hidden>
          {label}
          {isRequired && <Text style={styles.star}> *</Text>}
        </Text>
      )}
      <View
        style={[
          styles.box,
          isRound && styles.round,
          isOnPage && styles.onPage,
          isFocused && styles.focused,
          isWrong && styles.wrong,
        ]}
      >
        {icon && <Icon name={icon} size={20} color={theme.assets.colors.authPlaceholder} />}
        <TextInput
          {...input}
          multiline={multiline}
          aria-label={label}
          aria-required={isRequired}
          aria-invalid={isWrong}
          aria-describedby={error || hint ? noteId : undefined}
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
        {end}
        {action && (
          <Pressable
            onPress={action.onPress}
            role="button"
            aria-label={action.label}
            style={({ pressed }) => [styles.action, pressed && styles.pressed]}
          >
            <Icon name={action.icon} size={20} color={theme.assets.colors.authTextMuted} />
          </Pressable>
        )}
      </View>
      <View style={[styles.below, isRound && styles.inset]}>
        <View id={noteId} style={styles.note}>
          <ErrorLine text={error} />
          {!error && !!hint && <Text style={styles.hint}>{hint}</Text>}
        </View>
        {hasCount && (
          <Text style={[styles.hint, styles.count]} aria-hidden>
            {`${value.length}/${maxLength}`}
          </Text>
        )}
      </View>
    </View>
  );
}

const createTextFieldStyles = ({
  isDark,
  colors,
  spacing,
  borderRadius,
  fontSize,
  fontWeight,
}: Theme) =>
  StyleSheet.create({
    label: {
      marginBottom: 6,
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.medium,
    },
    star: { color: colors.error },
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
    // The light page is as light as the field on a card.
    onPage: { backgroundColor: isDark ? colors.bgInput : colors.white },
    round: { borderRadius: borderRadius.full, paddingHorizontal: spacing.lg },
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
    // Reaches to the box's edges: browsers know no touch area beyond the part itself.
    action: {
      width: 44,
      height: 44,
      marginRight: -spacing.md,
      alignItems: 'center',
      justifyContent: 'center',
    },
    pressed: { opacity: 0.75 },
    below: { flexDirection: 'row', gap: spacing.md },
    inset: { marginLeft: spacing.lg },
    note: { flex: 1 },
    hint: { marginTop: 6, color: colors.textMuted, fontSize: fontSize.sm, lineHeight: 16 },
    count: { fontVariant: ['tabular-nums'] },
  });

const useTextFieldStyles = makeStyles(createTextFieldStyles);
