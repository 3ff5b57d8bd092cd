import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAskToSignOut } from '../../auth/useAskToSignOut';
import { useI18n } from '../../i18n';
import type { IconName } from '../../ui/icons/Icon';
import { Backdrop } from '../../ui/layers/Backdrop';
import { Layer } from '../../ui/layers/Layer';
import { openRoute } from '../../ui/navigation/navigate';
import { RoundButton } from '../../ui/RoundButton';
import { makeStyles, type Theme } from '../../ui/theme';
import { ActionRow } from './ActionRow';
import { CHOOSE_SHORTCUT, SlotEditor } from './SlotEditor';
import { SHORTCUT_ACTIONS, type ShortcutAction, textsOf } from './shortcutActions';
import { fillSlot, freeSlotCount, openSlot, suggestedKeys } from './shortcuts';
import { useShortcuts } from './useShortcuts';

type Props = {
  visible: boolean;
  onClose: () => void;
  /** The tab and the screen that the menu is opened over. */
  tab?: string;
  screen?: string;
};

type CreateMenuEntry = {
  key: string;
  title: string;
  subtitle?: string;
  icon: IconName;
  onPress: () => void;
  edit?: { label: string; onPress: () => void };
};

/** Taller lists scroll. */
const ROWS_HEIGHT = 520;

const actionOf = (key: string) => SHORTCUT_ACTIONS.find((action) => action.key === key);

const addEntry = (free: number, onPress: () => void): CreateMenuEntry => ({
  key: 'add-shortcut',
  title: 'Ajouter un raccourci',
  subtitle: `Encore ${free} disponible${free > 1 ? 's' : ''}`,
  icon: 'add-circle-outline',
  onPress,
});

/** The sheet behind the footer's fifth button: what suits this tab, the person's shortcuts, the rest. */
export function CreateMenu({ visible, onClose, tab, screen }: Props) {
  const styles = useCreateMenuStyles();
  const { t } = useI18n();
  const askToSignOut = useAskToSignOut();
  const { bottom } = useSafeAreaInsets();
  const [slots, saveSlots] = useShortcuts();
  const [editedSlot, setEditedSlot] = useState<number | null>(null);

  const close = () => {
    setEditedSlot(null);
    onClose();
  };
  const closeEditor = () => setEditedSlot(null);
  const closeAnd = (then: () => void) => () => {
    close();
    then();
  };

  const addShortcut = () => {
    const opened = openSlot(slots);
    if (!opened) return;
    if (opened.slots !== slots) saveSlots(opened.slots);
    setEditedSlot(opened.slot);
  };
  const choose = (key: string) => {
    if (editedSlot === null) return;
    saveSlots(fillSlot(slots, editedSlot, key));
    setEditedSlot(null);
  };
  const entryOf = (action: ShortcutAction): CreateMenuEntry => ({
    key: action.key,
    icon: action.icon,
    ...textsOf(action, t),
    onPress: closeAnd(action.open),
  });
  const free = freeSlotCount(slots);
  const entries: CreateMenuEntry[] = [
    ...(free > 0 ? [addEntry(free, addShortcut)] : []),
    ...suggestedKeys(tab, screen, slots).flatMap((key) => {
      const action = actionOf(key);
      return action ? [entryOf(action)] : [];
    }),
    ...slots.flatMap((key, slot) => {
      const action = actionOf(key);
      if (!action) return [];
      const entry = entryOf(action);
      const edit = {
        label: `${CHOOSE_SHORTCUT}: ${entry.title}`,
        onPress: () => setEditedSlot(slot),
      };
      return [{ ...entry, key: `shortcut-slot-${slot}`, edit }];
    }),
    {
      key: 'open-settings',
      title: t('screens.profile.menu.settings'),
      icon: 'settings-outline',
      onPress: closeAnd(() => openRoute('Profile', { screen: 'Settings' })),
    },
    {
      key: 'open-help',
      title: t('screens.profile.menu.help'),
      icon: 'help-circle-outline',
      onPress: closeAnd(() => openRoute('Profile', { screen: 'Help' })),
    },
    {
      key: 'logout',
      title: t('screens.profile.menu.logout'),
      icon: 'log-out-outline',
      onPress: closeAnd(askToSignOut),
    },
  ];

  return (
    <>
      <Layer visible={visible} onClose={close} label={t('common.labels.create')} animation="slide">
        <View style={styles.layer}>
          <Backdrop onPress={close} />
          <View style={styles.sheet}>
            <View style={styles.header}>
              <RoundButton icon="close" label={t('common.close')} onPress={close} size={36} />
            </View>
            <ScrollView
              style={[styles.rows, { maxHeight: ROWS_HEIGHT + bottom }]}
              contentContainerStyle={{ paddingBottom: bottom }}
            >
              {entries.map(({ key, ...entry }) => (
                <ActionRow key={key} {...entry} isLast={key === 'logout'} />
              ))}
            </ScrollView>
          </View>
        </View>
      </Layer>
      <SlotEditor
        slot={visible ? editedSlot : null}
        slots={slots}
        onChoose={choose}
        onClose={closeEditor}
      />
    </>
  );
}

const createCreateMenuStyles = ({ colors, spacing, borderRadius }: Theme) =>
  StyleSheet.create({
    layer: { flex: 1, justifyContent: 'flex-end', backgroundColor: colors.bgOverlay },
    // Touches beside the rows fall through to what lies behind, and close the menu too.
    sheet: {
      width: '100%',
      maxWidth: 560,
      maxHeight: '94%',
      alignSelf: 'center',
      overflow: 'hidden',
      borderTopLeftRadius: borderRadius.xxl,
      borderTopRightRadius: borderRadius.xxl,
      borderWidth: 1,
      borderBottomWidth: 0,
      borderColor: colors.borderLight,
      backgroundColor: colors.bgCard,
      pointerEvents: 'box-none',
    },
    header: {
      flexDirection: 'row',
      justifyContent: 'flex-end',
      paddingTop: spacing.md,
      paddingHorizontal: spacing.lg,
      paddingBottom: spacing.xs,
      pointerEvents: 'box-none',
    },
    rows: { flexGrow: 0, flexShrink: 1 },
  });

const useCreateMenuStyles = makeStyles(createCreateMenuStyles);
