import { Image, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { Icon, type IconName } from '../../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import type { Outgoing } from '../source';
import type { Waiting } from '../writing/writing';

type Upload = Exclude<Outgoing, { kind: 'text' }>;

const ICONS: Record<Upload['kind'], IconName> = {
  image: 'image',
  video: 'videocam',
  audio: 'mic',
  file: 'document-attach',
};

/** A photo, video, recording or file that is still on this device, and how much of it has left. */
export function WaitingContent({ waiting, upload }: { waiting: Waiting; upload: Upload }) {
  const styles = useWaitingStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { progress } = waiting;
  const name = {
    image: t('common.labels.photo'),
    video: t('screens.conversation.video'),
    audio: t('screens.conversation.voiceTitle'),
    file: upload.kind === 'file' ? upload.name : '',
  }[upload.kind];
  const isSendingPhoto = upload.kind === 'image' && progress !== null;
  return (
    <View style={styles.card}>
      {upload.kind === 'image' ? (
        <Image source={{ uri: upload.uri }} resizeMethod="resize" style={styles.photo} />
      ) : (
        <View style={styles.disc}>
          <Icon name={ICONS[upload.kind]} size={20} color={theme.colors.primary} />
        </View>
      )}
      <View style={styles.texts}>
        <Text style={styles.name} numberOfLines={1} ellipsizeMode="middle">
          {isSendingPhoto ? t('screens.conversation.imageSending') : name}
        </Text>
        {progress !== null && (
          <View
            style={styles.track}
            role="progressbar"
            aria-label={t('screens.conversation.sending')}
            aria-valuemin={0}
            aria-valuemax={100}
            aria-valuenow={Math.round(progress * 100)}
          >
            <View style={[styles.done, { width: `${progress * 100}%` }]} />
          </View>
        )}
      </View>
    </View>
  );
}

const createWaitingStyles = ({ colors, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    card: {
      width: 240,
      maxWidth: '100%',
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      padding: 8,
      borderRadius: 14,
      backgroundColor: colors.primaryAlpha(0.12),
    },
    photo: { width: 48, height: 48, borderRadius: 10, backgroundColor: colors.surface2 },
    disc: {
      width: 48,
      height: 48,
      borderRadius: 10,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.surface,
    },
    texts: { flex: 1, minWidth: 0, gap: 8 },
    name: { color: colors.text, fontSize: fontSize.md, fontWeight: fontWeight.medium },
    track: {
      height: 4,
      borderRadius: 2,
      overflow: 'hidden',
      backgroundColor: colors.primaryAlpha(0.25),
    },
    done: { height: 4, backgroundColor: colors.primary },
  });

const useWaitingStyles = makeStyles(createWaitingStyles);
