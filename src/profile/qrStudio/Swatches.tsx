import { Pressable, StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';

type Props = {
  label: string;
  presets: readonly string[];
  color: string;
  onChoose: (color: string) => void;
  /** Opens the picker for any other colour. */
  onCustom: () => void;
};

/** Colours to choose from, and a way to all others. */
export function Swatches({ label, presets, color, onChoose, onCustom }: Props) {
  const styles = useSwatchesStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const isCustom = !presets.includes(color);
  return (
    <View style={styles.row} role="radiogroup" aria-label={label}>
      {presets.map((preset) => {
        const isChosen = preset === color;
        return (
          <Pressable
            key={preset}
            onPress={() => onChoose(preset)}
            role="radio"
            aria-checked={isChosen}
            aria-label={preset}
            style={styles.touch}
          >
            <View style={[styles.swatch, { backgroundColor: preset }, isChosen && styles.chosen]} />
          </Pressable>
        );
      })}
      <Pressable
        onPress={onCustom}
        role="button"
        aria-label={`${label}: ${t('screens.profile.qrStudio.customColor')}`}
        style={styles.touch}
      >
        <View
          style={[
            styles.swatch,
            styles.custom,
            isCustom && [styles.chosen, { backgroundColor: color }],
          ]}
        >
          <Icon
            name="color-palette"
            size={20}
            color={isCustom ? '#ffffff' : theme.colors.primary}
          />
        </View>
      </Pressable>
    </View>
  );
}

const createSwatchesStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
    touch: { padding: 2 },
    swatch: {
      width: 40,
      height: 40,
      borderRadius: 20,
      alignItems: 'center',
      justifyContent: 'center',
      // Each theme has a preset that its cards would swallow.
      borderWidth: 1,
      borderColor: colors.textDisabled,
    },
    custom: { backgroundColor: colors.bgInput },
    chosen: { borderWidth: 3, borderColor: colors.primary, transform: [{ scale: 1.12 }] },
  });

const useSwatchesStyles = makeStyles(createSwatchesStyles);
