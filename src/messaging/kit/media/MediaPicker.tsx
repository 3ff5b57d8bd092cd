import { type ReactNode, useState } from 'react';
import { ActivityIndicator, Alert, Pressable, StyleSheet, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { requestWithReason } from '../../../platform/permissions';
import { choosePhoto, takePhoto } from '../../../platform/picker';
import { Icon, type IconName } from '../../../ui/icons/Icon';
import { Sheet } from '../../../ui/layers/Sheet';
import { failureText } from '../../../ui/loading/failureText';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';

type Props = {
  onImageSelected: (uri: string) => void;
  onCancel?: () => void;
  disabled?: boolean;
  renderTrigger?: (open: () => void, disabled: boolean) => ReactNode;
};

/** A button and the sheet it opens, from which one photo is taken or chosen. */
export function MediaPicker({ onImageSelected, onCancel, disabled = false, renderTrigger }: Props) {
  const styles = useMediaPickerStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const [isOpen, setOpen] = useState(false);
  const [isBusy, setBusy] = useState(false);
  const open = () => {
    if (!disabled) setOpen(true);
  };
  const cancel = () => {
    setOpen(false);
    onCancel?.();
  };

  const pick = async (from: typeof takePhoto, failure: string, log: string) => {
    setBusy(true);
    try {
      const photo = await from();
      if (photo) {
        onImageSelected(photo.uri);
        setOpen(false);
      }
    } catch (error) {
      console.error(log, error);
      Alert.alert(t('common.status.error'), failureText(error, failure));
    }
    setBusy(false);
  };

  const photograph = async () => {
    const reason = {
      title: t('screens.media.permissionRequired'),
      message: t('screens.media.cameraPermissionMessage'),
    };
    if (await requestWithReason('camera', reason)) return takePhoto();
    Alert.alert(reason.title, reason.message);
  };

  return (
    <>
      {renderTrigger ? (
        renderTrigger(open, disabled)
      ) : (
        <Pressable
          onPress={open}
          disabled={disabled}
          role="button"
          aria-label={t('common.labels.photo')}
          style={styles.trigger}
        >
          <Icon
            name="image-outline"
            size={24}
            color={disabled ? theme.colors.textMuted : theme.colors.primary}
          />
        </Pressable>
      )}
      <Sheet visible={isOpen} onClose={cancel} title={t('common.labels.photo')}>
        <View style={styles.choices}>
          {isBusy ? (
            <ActivityIndicator size="large" color={theme.colors.primary} />
          ) : (
            <>
              <Tile
                icon="camera"
                outline="camera-outline"
                label={t('common.labels.openCamera')}
                onPress={() =>
                  pick(photograph, t('screens.media.cameraError'), 'Error taking photo:')
                }
              />
              <Tile
                icon="images"
                outline="images-outline"
                label={t('screens.conversation.videoGallery')}
                onPress={() =>
                  pick(choosePhoto, t('screens.media.pickError'), 'Error picking image:')
                }
              />
            </>
          )}
        </View>
      </Sheet>
    </>
  );
}

type TileProps = { icon: IconName; outline: IconName; label: string; onPress: () => void };

function Tile({ icon, outline, label, onPress }: TileProps) {
  const styles = useMediaPickerStyles();
  const { colors } = useTheme().theme;
  return (
    <Pressable
      onPress={onPress}
      role="button"
      aria-label={label}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    >
      <View style={styles.disc}>
        <Icon name={icon} size={32} color={colors.primary} />
      </View>
      <Icon name={outline} size={20} color={colors.text} />
    </Pressable>
  );
}

const createMediaPickerStyles = ({ colors, spacing }: Theme) =>
  StyleSheet.create({
    trigger: { padding: 8 },
    choices: {
      minHeight: 136,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-evenly',
      marginBottom: spacing.xl,
    },
    tile: {
      width: 120,
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.lg,
      borderRadius: 16,
      backgroundColor: colors.bgDark,
    },
    pressed: { opacity: 0.7 },
    disc: {
      width: 60,
      height: 60,
      borderRadius: 30,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.primaryAlpha(0.2),
    },
  });

const useMediaPickerStyles = makeStyles(createMediaPickerStyles);
