import { Alert, Keyboard } from 'react-native';
import { useI18n } from '../../../i18n';
import { isAndroid } from '../../../platform/device';
import { chooseDocument, chooseVideo, recordVideo } from '../../../platform/picker';
import { failureText } from '../../../ui/loading/failureText';
import { PermissionsService } from '../../../ui/PermissionsService';
import { RoundButton } from '../../../ui/RoundButton';
import { MediaPicker } from '../../kit';
import type { Offer, Outgoing, SendKind } from '../source';

const LONGEST_VIDEO_S = 60;

type Props = {
  offers: readonly Offer[];
  send: (message: Outgoing) => void;
  underWay: readonly SendKind[];
  size: number;
  /** Something has been chosen, or nothing after all. */
  onClose: () => void;
  isChoosingEmojis: boolean;
  onToggleEmojis: () => void;
  onOpenTrolls?: (() => void) | undefined;
};

/** The buttons for everything that can be sent beside a text. */
export function Attachments({
  offers,
  send,
  underWay,
  size,
  onClose,
  isChoosingEmojis,
  onToggleEmojis,
  onOpenTrolls,
}: Props) {
  const { t } = useI18n();

  const sendVideo = (video: Awaited<ReturnType<typeof chooseVideo>>) => {
    if (video) send({ kind: 'video', uri: video.uri, name: video.name });
  };
  const record = async () => {
    if (isAndroid && !(await PermissionsService.ensureCall(true)).camera) {
      Alert.alert('', t('screens.conversation.cameraDenied'));
      return;
    }
    try {
      sendVideo(await recordVideo(LONGEST_VIDEO_S));
    } catch (error) {
      Alert.alert('', failureText(error, t('screens.conversation.videoError')));
    }
  };
  const openVideoPicker = () =>
    Alert.alert(
      t('screens.conversation.video'),
      undefined,
      [
        { text: t('screens.conversation.videoRecord'), onPress: () => void record() },
        {
          text: t('screens.conversation.videoGallery'),
          onPress: () => void chooseVideo().then(sendVideo, () => {}),
        },
        { text: t('common.cancel'), style: 'cancel' },
      ],
      { cancelable: true },
    );
  const openDocumentPicker = async () => {
    try {
      const file = await chooseDocument();
      if (file) send({ kind: 'file', ...file });
    } catch (error) {
      console.error('DocumentPicker error', error);
    }
  };
  const closeAnd = (action: () => void) => () => {
    Keyboard.dismiss();
    onClose();
    action();
  };

  return (
    <>
      <MediaPicker
        disabled={underWay.includes('image')}
        onCancel={onClose}
        onImageSelected={(uri) => {
          onClose();
          send({ kind: 'image', uri });
        }}
        renderTrigger={(open, disabled) => (
          <RoundButton
            icon="image"
            label={t('common.labels.photo')}
            onPress={() => {
              Keyboard.dismiss();
              open();
            }}
            size={size}
            disabled={disabled}
          />
        )}
      />
      {offers.includes('file') && (
        <RoundButton
          icon="document-attach"
          label={t('common.labels.document')}
          onPress={closeAnd(() => void openDocumentPicker())}
          size={size}
          busy={underWay.includes('file')}
          disabled={underWay.includes('file')}
        />
      )}
      {offers.includes('video') && (
        <RoundButton
          icon="videocam"
          label={t('screens.conversation.video')}
          onPress={closeAnd(openVideoPicker)}
          size={size}
          busy={underWay.includes('video')}
          disabled={underWay.includes('video')}
        />
      )}
      <RoundButton
        icon={isChoosingEmojis ? 'happy' : 'happy-outline'}
        label="Emoji"
        onPress={closeAnd(onToggleEmojis)}
        size={size}
      />
      {offers.includes('troll') && onOpenTrolls && (
        <RoundButton icon="flash" label="Troll" onPress={closeAnd(onOpenTrolls)} size={size} />
      )}
    </>
  );
}
