import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Backdrop } from '../../ui/layers/Backdrop';
import { Layer } from '../../ui/layers/Layer';
import { RoundButton } from '../../ui/RoundButton';
import { makeStyles, type Theme } from '../../ui/theme';
import { ActionRow } from './ActionRow';
import { SHORTCUT_ACTIONS, textsOf } from './shortcutActions';
import { choicesFor, type Slots } from './shortcuts';

type Props = {
  /** The slot that is being edited, if any. */
  slot: number | null;
  slots: Slots;
  /** Takes the key of an action, or the empty text to clear the slot. */
  onChoose: (key: string) => void;
  onClose: () => void;
};

/** French in every language, as all texts of the shortcuts. */
export const CHOOSE_SHORTCUT = 'Choisir un raccourci';

/** Chooses what a shortcut slot holds; it lies above the open create menu. */
export function SlotEditor({ slot, slots, onChoose, onClose }: Props) {
  const styles = useSlotEditorStyles();
  const { t } = useI18n();
  // The list must not change under the eye while the card fades out.
  const [shownSlot, setShownSlot] = useState(0);
  if (slot !== null && slot !== shownSlot) setShownSlot(slot);

  return (
    <Layer visible={slot !== null} onClose={onClose} label={CHOOSE_SHORTCUT}>
      <View style={styles.layer}>
        <Backdrop onPress={onClose} />
        <View style={styles.card}>
          <View style={styles.header}>
            <Text style={styles.title} role="heading">
              {CHOOSE_SHORTCUT}
            </Text>
            <RoundButton icon="close" label={t('common.close')} onPress={onClose} size={36} />
          </View>
          <ScrollView style={styles.rows}>
            {choicesFor(SHORTCUT_ACTIONS, slots, shownSlot).map((action) => (
              <ActionRow
                key={action.key}
                icon={action.icon}
                {...textsOf(action, t)}
                onPress={() => onChoose(action.key)}
                isCompact
              />
            ))}
            <ActionRow
              icon="trash-outline"
              title="Vider le raccourci"
              subtitle="Supprimer ce slot"
              onPress={() => onChoose('')}
              isCompact
              isDestructive
              isLast
            />
          </ScrollView>
        </View>
      </View>
    </Layer>
  );
}

const createSlotEditorStyles = ({
  colors,
  spacing,
  borderRadius,
  fontSize,
  fontWeight,
  assets,
}: Theme) =>
  StyleSheet.create({
    layer: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      padding: spacing.xl,
      backgroundColor: 'rgba(0, 0, 0, 0.6)',
    },
    card: {
      width: '100%',
      maxWidth: 420,
      maxHeight: '80%',
      overflow: 'hidden',
      borderRadius: borderRadius.xl,
      borderWidth: 1,
      borderColor: assets.colors.authBorder,
      backgroundColor: colors.bgCard,
    },
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.md,
      paddingHorizontal: spacing.lg,
    },
    title: {
      flex: 1,
      color: assets.colors.authText,
      fontSize: fontSize.lg,
      fontWeight: fontWeight.semibold,
    },
    rows: { flexGrow: 0, flexShrink: 1 },
  });

const useSlotEditorStyles = makeStyles(createSlotEditorStyles);
