import { Pressable, StyleSheet, Text, View } from 'react-native';
import { makeStyles, type Theme } from '../../ui/theme';

type Props = {
  label: string;
  isChecked: boolean;
  onToggle: () => void;
  isUnderlined?: boolean;
};

export function CheckBoxRow({ label, isChecked, onToggle, isUnderlined = false }: Props) {
  const styles = useCheckBoxStyles();
  return (
    <Pressable
      onPress={onToggle}
      role="checkbox"
      aria-checked={isChecked}
      aria-label={label}
      style={styles.row}
    >
      <View style={[styles.box, isChecked && styles.checked]}>
        {isChecked && <View style={styles.mark} />}
      </View>
      <Text style={[styles.label, isUnderlined && styles.underlined]}>{label}</Text>
    </Pressable>
  );
}

const createCheckBoxStyles = ({ assets, colors, spacing, fontSize }: Theme) =>
  StyleSheet.create({
    row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    box: {
      width: 22,
      height: 22,
      borderRadius: 5,
      borderWidth: 2,
      borderColor: assets.colors.authPlaceholder,
      alignItems: 'center',
      justifyContent: 'center',
    },
    checked: { borderColor: assets.colors.authBorder },
    mark: { width: 12, height: 12, borderRadius: 2, backgroundColor: colors.primary },
    label: { flex: 1, color: assets.colors.authText, fontSize: fontSize.md, lineHeight: 20 },
    underlined: { textDecorationLine: 'underline' },
  });

const useCheckBoxStyles = makeStyles(createCheckBoxStyles);
