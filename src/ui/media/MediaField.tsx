import { useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { LocalFile } from '../../platform/facilities';
import { VideoPlayer } from '../../platform/videoPlayer';
import { Button } from '../Button';
import { ErrorLine } from '../form/ErrorLine';
import { formatBytes } from '../format/bytes';
import { Icon } from '../icons/Icon';
import { RoundButton } from '../RoundButton';
import { makeStyles, type Theme, useTheme } from '../theme';
import { MediaSheet, type MediaSheetProps } from './MediaSheet';
import { ProgressBar } from './ProgressBar';
import type { Upload } from './useUpload';

type Props = Pick<MediaSheetProps, 'kinds' | 'maxBytes' | 'maxSeconds' | 'fileType'> & {
  /** What the box offers: "Add a photo". */
  label: string;
  /** From `useUpload`. */
  upload: Upload;
  onChoose: (file: LocalFile | null) => void;
  onCancel: () => void;
  /** Left out where the screen's main button sends. */
  onRetry?: () => void;
  /** Says what is missing. */
  error?: string | null;
};

/** The place of one photo, video or file in a form: choose it, see it, see it leave. */
export function MediaField({
  label,
  upload,
  onChoose,
  onCancel,
  onRetry,
  error,
  ...source
}: Props) {
  const styles = useMediaFieldStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const [isOpen, setOpen] = useState(false);
  const file = upload.step === 'empty' ? null : upload.file;
  const isSending = upload.step === 'sending';
  return (
    <View style={styles.field}>
      {/* It stays in its place while the file is sent: nothing jumps. */}
      <Pressable
        onPress={() => setOpen(true)}
        disabled={isSending}
        role="button"
        aria-disabled={isSending}
        style={({ pressed }) => [
          styles.box,
          !!error && styles.wrong,
          pressed && styles.pressed,
          isSending && styles.disabled,
        ]}
      >
        <Icon name="image-outline" size={24} color={theme.colors.primary} />
        <Text style={styles.label}>{file ? t('screens.media.changeFile') : label}</Text>
      </Pressable>
      {file && (
        <View style={styles.shown}>
          <Preview file={file} />
          {!isSending && (
            <View style={styles.remove}>
              <RoundButton
                icon="close"
                label={t('screens.media.removeFile')}
                onPress={() => onChoose(null)}
              />
            </View>
          )}
        </View>
      )}
      {isSending && (
        <View style={styles.line}>
          <View style={styles.fill}>
            <ProgressBar share={upload.share} label={t('screens.media.sending')} />
          </View>
          <Button title={t('common.cancel')} kind="quiet" isSmall onPress={onCancel} />
        </View>
      )}
      <ErrorLine text={upload.step === 'failed' ? upload.error : error} />
      {upload.step === 'failed' && onRetry && (
        <Button title={t('common.labels.tryAgain')} icon="refresh" kind="quiet" onPress={onRetry} />
      )}
      <MediaSheet
        {...source}
        visible={isOpen}
        onClose={() => setOpen(false)}
        title={label}
        onPicked={onChoose}
      />
    </View>
  );
}

/** What was chosen, as others will see it. */
export function Preview({ file }: { file: LocalFile }) {
  const styles = useMediaFieldStyles();
  const { theme } = useTheme();
  if (file.type.startsWith('image/'))
    return (
      <Image
        source={{ uri: file.uri }}
        // Decoding a phone's photo at its full size takes 50 MB.
        resizeMethod="resize"
        style={styles.picture}
        alt={file.name}
      />
    );
  if (file.type.startsWith('video/'))
    return (
      <View style={styles.picture}>
        <VideoPlayer uri={file.uri} fit="cover" hasControls />
      </View>
    );
  return (
    <View style={styles.file}>
      <Icon name="document-text-outline" size={24} color={theme.colors.primary} />
      <View style={styles.fill}>
        <Text style={styles.name} numberOfLines={2}>
          {file.name}
        </Text>
        {file.size !== undefined && <Text style={styles.size}>{formatBytes(file.size)}</Text>}
      </View>
    </View>
  );
}

const createMediaFieldStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    field: { gap: spacing.md },
    box: {
      minHeight: 56,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      padding: spacing.md,
      borderRadius: borderRadius.xl,
      borderWidth: 1,
      borderStyle: 'dashed',
      borderColor: colors.borderActive,
      backgroundColor: colors.primaryAlpha(0.08),
    },
    wrong: { borderColor: colors.error },
    pressed: { opacity: 0.75 },
    disabled: { opacity: 0.45 },
    label: {
      flexShrink: 1,
      color: colors.primary,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    shown: { alignSelf: 'center', minWidth: 200, maxWidth: '100%' },
    remove: { position: 'absolute', top: -12, right: -12 },
    picture: {
      width: 200,
      height: 200,
      overflow: 'hidden',
      borderRadius: borderRadius.xl,
      backgroundColor: colors.surface2,
    },
    file: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      padding: spacing.lg,
      paddingRight: spacing.xxl,
      borderRadius: borderRadius.xl,
      backgroundColor: colors.surface2,
    },
    name: { color: colors.text, fontSize: fontSize.base, lineHeight: 22 },
    size: { color: colors.textSecondary, fontSize: fontSize.md },
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    fill: { flex: 1, minWidth: 0 },
  });

const useMediaFieldStyles = makeStyles(createMediaFieldStyles);
