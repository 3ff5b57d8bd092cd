import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../i18n';
import type { CircleId } from '../server/contracts/contacts';
import { Icon } from '../ui/icons/Icon';
import { makeStyles, type Theme } from '../ui/theme';
import { CIRCLE_CHOICES, useCircleColors } from './circles';

type Props = {
  onChoose: (circle: CircleId) => void;
  /** One colour for all; each circle has its own otherwise. */
  color?: string;
  isBusy?: boolean;
};

/** The four circles, each a button that files the new contact there. */
export function CircleButtons({ onChoose, color, isBusy = false }: Props) {
  const styles = useCircleButtonsStyles();
  const { t } = useI18n();
  const { circles } = useCircleColors();
  return (
    <View style={styles.grid}>
      {CIRCLE_CHOICES.map(({ id, icon, label }) => {
        const own = color ?? circles[id];
        return (
          <Pressable
            key={id}
            onPress={() => onChoose(id)}
            disabled={isBusy}
            role="button"
            aria-label={t(label)}
            aria-busy={isBusy}
            style={({ pressed }) => [
              styles.button,
              { borderColor: own },
              (pressed || isBusy) && styles.pressed,
            ]}
          >
            {isBusy ? (
              <ActivityIndicator size="small" color={own} />
            ) : (
              <>
                <Icon name={icon} size={22} color={own} />
                <Text style={[styles.label, { color: own }]} numberOfLines={1}>
                  {t(label)}
                </Text>
              </>
            )}
          </Pressable>
        );
      })}
    </View>
  );
}

const createCircleButtonsStyles = ({ spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.md },
    button: {
      width: '46%',
      minHeight: 80,
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.xs + 2,
      borderRadius: borderRadius.lg,
      borderWidth: 2,
    },
    label: { fontSize: fontSize.md, fontWeight: fontWeight.semibold },
    pressed: { opacity: 0.7 },
  });

const useCircleButtonsStyles = makeStyles(createCircleButtonsStyles);
