import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { choosePhoto } from '../../../platform/picker';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/icons/Icon';
import { Card } from '../../../ui/rows/Card';
import { SwitchRow } from '../../../ui/rows/SwitchRow';
import { makeStyles, type Theme } from '../../../ui/theme';
import { readableOn } from '../../../ui/theme/readableOn';
import { Choices } from '../Choices';
import {
  type GroupForm,
  THEME_BLUR_STEPS,
  THEME_PRIMARY_PRESETS,
  THEME_SECONDARY_PRESETS,
} from './groupForm';

type Props = { form: GroupForm; change: (fields: Partial<GroupForm>) => void };

/** The group's own colours and picture, with a look at how they go together. */
export function ThemeCard({ form, change }: Props) {
  const styles = useThemeCardStyles();
  const { t } = useI18n();
  const { isThemed, primary, secondary, blur, background } = form;
  const pickBackground = async () => {
    const picked = await choosePhoto().catch(() => undefined);
    if (picked) change({ background: picked });
  };
  return (
    <Card>
      <SwitchRow
        label={t('screens.createGroup.groupTheme')}
        isOn={isThemed}
        onChange={(next) => change({ isThemed: next })}
      />
      {isThemed && (
        <>
          <Swatches
            title={t('screens.createGroup.themePrimary')}
            colors={THEME_PRIMARY_PRESETS}
            chosen={primary}
            onChoose={(color) => change({ primary: color })}
          />
          <Swatches
            title={t('screens.createGroup.themeSecondary')}
            colors={THEME_SECONDARY_PRESETS}
            chosen={secondary}
            onChoose={(color) => change({ secondary: color })}
          />
          <Choices
            title={`${t('screens.createGroup.themeBlur')} (${blur})`}
            choices={THEME_BLUR_STEPS.map((value) => ({ value, label: String(value) }))}
            chosen={blur}
            onChoose={(value) => change({ blur: value })}
          />
          <View style={styles.buttons}>
            <Button
              kind="quiet"
              icon="image-outline"
              title={t('screens.createGroup.themeBackground')}
              onPress={() => void pickBackground()}
            />
            {background && (
              <Button
                kind="danger"
                title={t('common.buttons.remove')}
                onPress={() => change({ background: null })}
              />
            )}
          </View>
          <View style={[styles.preview, { borderColor: primary, backgroundColor: primary }]}>
            {background && (
              <Image source={{ uri: background.uri }} resizeMode="cover" style={styles.fill} />
            )}
            <View style={[styles.fill, styles.veil, { opacity: Math.min(0.75, blur / 20) }]} />
            <Text style={[styles.sample, { color: secondary }]}>Team-Vay</Text>
            <Text style={[styles.note, { color: secondary }]}>
              {t('screens.createGroup.themePreview')}
            </Text>
          </View>
        </>
      )}
    </Card>
  );
}

type SwatchesProps = {
  title: string;
  colors: readonly string[];
  chosen: string;
  onChoose: (color: string) => void;
};

function Swatches({ title, colors, chosen, onChoose }: SwatchesProps) {
  const styles = useThemeCardStyles();
  return (
    <View style={styles.group} role="radiogroup" aria-label={title}>
      <Text style={styles.title} aria-hidden>
        {title}
      </Text>
      <View style={styles.swatches}>
        {colors.map((color) => (
          <Pressable
            key={color}
            onPress={() => onChoose(color)}
            role="radio"
            aria-label={color}
            aria-checked={color === chosen}
            style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
          >
            <View
              style={[
                styles.swatch,
                { backgroundColor: color },
                color === chosen && styles.chosenSwatch,
              ]}
            >
              {color === chosen && <Icon name="checkmark" size={16} color={readableOn(color)} />}
            </View>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const createThemeCardStyles = ({ colors, spacing, fontSize, fontWeight, borderRadius }: Theme) =>
  StyleSheet.create({
    group: { gap: spacing.xs },
    title: { color: colors.textMuted, fontSize: fontSize.md, fontWeight: fontWeight.medium },
    swatches: { flexDirection: 'row', flexWrap: 'wrap' },
    touch: { width: 44, height: 44, justifyContent: 'center' },
    pressed: { opacity: 0.75 },
    swatch: {
      width: 32,
      height: 32,
      borderRadius: 16,
      borderWidth: 2,
      borderColor: '#64748b',
      alignItems: 'center',
      justifyContent: 'center',
    },
    chosenSwatch: { borderColor: colors.text },
    buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    preview: {
      height: 118,
      justifyContent: 'center',
      padding: spacing.lg,
      borderRadius: borderRadius.xl,
      borderWidth: 1.5,
      overflow: 'hidden',
    },
    fill: StyleSheet.absoluteFill,
    veil: { backgroundColor: '#000' },
    sample: { fontSize: fontSize.xxl, fontWeight: fontWeight.bold },
    note: { fontSize: fontSize.md, opacity: 0.9 },
  });

const useThemeCardStyles = makeStyles(createThemeCardStyles);
