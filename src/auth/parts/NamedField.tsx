import type { ComponentProps } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TextField } from '../../ui/TextField';
import { makeStyles, type Theme } from '../../ui/theme';

/**
 * A round field with its name in it. Once something is typed the name stands on the upper edge, so
 * that it stays readable and nothing moves.
 */
export function NamedField(props: ComponentProps<typeof TextField>) {
  const styles = useNamedFieldStyles();
  return (
    <View>
      <TextField placeholder={props.label} {...props} hideLabel isRound />
      {!!props.value && (
        <Text aria-hidden numberOfLines={1} style={styles.name}>
          {props.label}
        </Text>
      )}
    </View>
  );
}

const createNamedFieldStyles = ({ assets, colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    name: {
      position: 'absolute',
      top: -8,
      left: spacing.xl - 4,
      maxWidth: '80%',
      paddingHorizontal: 4,
      borderRadius: 4,
      backgroundColor: colors.panelSurface,
      color: assets.colors.authTextMuted,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.medium,
      pointerEvents: 'none',
    },
  });

const useNamedFieldStyles = makeStyles(createNamedFieldStyles);
