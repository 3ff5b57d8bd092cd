import { Alert } from 'react-native';
import { useI18n } from '../../i18n';
import type { LocalFile } from '../../platform/facilities';
import { requestWithReason } from '../../platform/permissions';
import {
  chooseDocument,
  choosePhoto,
  chooseVideo,
  recordVideo,
  takePhoto,
} from '../../platform/picker';
import { formatBytes } from '../format/bytes';
import { ActionSheet, type SheetAction } from '../layers/ActionSheet';
import { failureText } from '../loading/failureText';

export type MediaKind = 'photo' | 'video' | 'file';

export type MediaSheetProps = {
  visible: boolean;
  onClose: () => void;
  title: string;
  kinds: readonly MediaKind[];
  onPicked: (file: LocalFile) => void;
  /** Larger files are refused with a word. */
  maxBytes?: number;
  /** The longest recording. */
  maxSeconds?: number;
  /** The only type of file: "application/pdf". */
  fileType?: string;
};

/** Asks where a photo, a video or a file comes from, and brings it. */
export function MediaSheet({
  visible,
  onClose,
  title,
  kinds,
  onPicked,
  maxBytes = Number.POSITIVE_INFINITY,
  maxSeconds = 60,
  fileType,
}: MediaSheetProps) {
  const { t } = useI18n();

  const bring = (pick: () => Promise<LocalFile | undefined>, failedText: string) => async () => {
    try {
      const file = await pick();
      if (!file) return;
      if ((file.size ?? 0) <= maxBytes) return onPicked(file);
      Alert.alert(t('screens.media.largerThan', { size: formatBytes(maxBytes) }));
    } catch (error) {
      console.error('Failed to pick a file:', error);
      Alert.alert(t('common.status.error'), failureText(error, failedText));
    }
  };
  const film = (pick: () => Promise<LocalFile | undefined>) => async () => {
    const reason = {
      title: t('screens.media.permissionRequired'),
      message: t('screens.media.cameraPermissionMessage'),
    };
    if (await requestWithReason('camera', reason)) return pick();
    Alert.alert(reason.title, reason.message);
  };

  const cameraError = t('screens.media.cameraError');
  const pickError = t('screens.media.pickError');
  const sources: Record<MediaKind, SheetAction[]> = {
    photo: [
      {
        icon: 'camera-outline',
        title: t('screens.media.takePhoto'),
        onPress: bring(film(takePhoto), cameraError),
      },
      {
        icon: 'image-outline',
        title: t('screens.media.choosePhoto'),
        onPress: bring(choosePhoto, pickError),
      },
    ],
    video: [
      {
        icon: 'videocam-outline',
        title: t('screens.media.recordVideo'),
        onPress: bring(
          film(() => recordVideo(maxSeconds)),
          cameraError,
        ),
      },
      {
        icon: 'film-outline',
        title: t('screens.media.chooseVideo'),
        onPress: bring(chooseVideo, pickError),
      },
    ],
    file: [
      {
        icon: 'document-outline',
        title: t('screens.media.chooseFile'),
        onPress: bring(() => chooseDocument(fileType), pickError),
      },
    ],
  };
  return (
    <ActionSheet
      visible={visible}
      onClose={onClose}
      title={title}
      actions={kinds.flatMap((kind) => sources[kind])}
    />
  );
}
