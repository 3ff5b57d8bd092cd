import { Alert, Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { getAbsoluteMediaUrl, isYouTubeUrl } from '../../platform/mediaAddress';
import { VideoPlayer } from '../../platform/videoPlayer';
import { Button } from '../../ui/Button';
import { formatDay, readTime } from '../../ui/format/dates';
import { Icon } from '../../ui/icons/Icon';
import { DialogCard } from '../../ui/layers/DialogCard';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { useFeed } from '../feed/feed';
import { thumbnailOf, youTubeId } from '../media/youTube';
import type { Real } from '../records';
import { useStore } from '../store';
import { type PanelProps, usePanel } from './usePanel';

/** An own post that waits for a moderator's approval. */
export function PendingPreview({ visible, onClose }: PanelProps) {
  const feed = useFeed();
  const real = usePanel('pending');
  const deletingId = useStore(feed.store, (state) => state.deletingId);
  return (
    <PendingPreviewModal
      visible={visible}
      real={real}
      onClose={onClose}
      onDelete={feed.handleDeleteReal}
      deleting={!!real && deletingId === real.id_real}
    />
  );
}

type Props = {
  visible: boolean;
  real: Real | null;
  onClose: () => void;
  onDelete: (id_real: number) => void;
  deleting?: boolean;
};

export function PendingPreviewModal({ visible, real, onClose, onDelete, deleting = false }: Props) {
  const styles = usePendingPreviewModalStyles();
  const { t } = useI18n();
  const { theme } = useTheme();
  if (!real) return null;
  const deleteTitle = t('screens.reals.collection.btnDelete');
  const ask = () =>
    Alert.alert(deleteTitle, t('screens.reals.confirmations.deleteReal'), [
      { text: t('common.buttons.cancel'), style: 'cancel' },
      { text: deleteTitle, style: 'destructive', onPress: () => onDelete(real.id_real) },
    ]);
  const created = readTime(real.date_creation);
  return (
    <DialogCard
      visible={visible}
      onClose={onClose}
      title={t('screens.reals.collection.previewTitle')}
      icon="eye-outline"
    >
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <Medium real={real} />
        <View style={styles.facts}>
          <View style={styles.status}>
            <Text style={styles.statusText}>{t('screens.reals.collection.statusPending')}</Text>
          </View>
          {!!real.categorie_real && <Text style={styles.small}>{`#${real.categorie_real}`}</Text>}
          {created !== null && (
            <View style={styles.date}>
              <Icon name="time-outline" size={14} color={theme.colors.textMuted} />
              <Text style={styles.small}>{formatDay(created)}</Text>
            </View>
          )}
        </View>
        <Text style={styles.title}>{real.titre_real}</Text>
        {!!real.description_real && <Text style={styles.text}>{real.description_real}</Text>}
        <View style={styles.info}>
          <Icon name="information-circle-outline" size={20} color={theme.colors.primary} />
          <Text style={styles.infoText}>{t('screens.reals.collection.pendingInfo')}</Text>
        </View>
      </ScrollView>
      <View style={styles.foot}>
        <Button
          kind="danger"
          icon="trash-outline"
          title={deleteTitle}
          onPress={ask}
          busy={deleting}
        />
      </View>
    </DialogCard>
  );
}

function Medium({ real }: { real: Real }) {
  const styles = usePendingPreviewModalStyles();
  const { video_url, image_url, background_url, is_multi } = real;
  const id = isYouTubeUrl(video_url) ? youTubeId(video_url) : null;
  const picture = id
    ? thumbnailOf(id)
    : (getAbsoluteMediaUrl(image_url) ?? getAbsoluteMediaUrl(background_url));
  const video = isYouTubeUrl(video_url) ? null : getAbsoluteMediaUrl(video_url);
  if (video)
    return (
      <View style={styles.media}>
        <VideoPlayer uri={video} poster={picture ?? undefined} fit="contain" hasControls />
      </View>
    );
  if (picture) return <Image source={{ uri: picture }} resizeMode="contain" style={styles.media} />;
  return (
    <View style={styles.media}>
      <Icon name="image-outline" size={40} color="#b9c2d0" />
      <Text style={styles.mediaText}>{is_multi ? 'Multi-Real Post' : 'Text Post'}</Text>
    </View>
  );
}

const createPendingPreviewModalStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    scroll: { flexGrow: 0, flexShrink: 1 },
    content: { gap: spacing.md },
    media: {
      width: '100%',
      aspectRatio: 16 / 9,
      borderRadius: 12,
      overflow: 'hidden',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      backgroundColor: '#0b0d12',
    },
    mediaText: { color: '#b9c2d0', fontSize: fontSize.md },
    facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.md },
    status: {
      paddingHorizontal: spacing.md,
      paddingVertical: 4,
      borderRadius: 14,
      backgroundColor: '#f59e0b',
    },
    statusText: {
      color: '#1c1303',
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.semibold,
    },
    date: { flexDirection: 'row', alignItems: 'center', gap: 4 },
    small: { color: colors.textMuted, fontSize: fontSize.sm, lineHeight: 16 },
    title: {
      color: colors.text,
      fontSize: fontSize.xl,
      lineHeight: 26,
      fontWeight: fontWeight.bold,
    },
    text: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
    info: {
      flexDirection: 'row',
      gap: spacing.sm,
      padding: spacing.md,
      borderRadius: 12,
      backgroundColor: colors.primaryAlpha(0.1),
    },
    infoText: { flex: 1, color: colors.text, fontSize: fontSize.md, lineHeight: 20 },
    foot: { marginTop: spacing.lg },
  });

export const usePendingPreviewModalStyles = makeStyles(createPendingPreviewModalStyles);
