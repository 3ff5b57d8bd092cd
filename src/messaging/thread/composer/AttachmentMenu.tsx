import { Alert, Keyboard, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { isAndroid } from '../../../platform/device';
import { chooseDocument, chooseVideo, recordVideo } from '../../../platform/picker';
import { failureText } from '../../../ui/loading/failureText';
import { PermissionsService } from '../../../ui/PermissionsService';
import { RoundButton } from '../../../ui/RoundButton';
import { MediaPicker } from '../../kit';
import type { Outgoing, SendKind } from '../source';
import { useThreadStyles } from '../threadStyles';

const LONGEST_VIDEO_S = 60;
const SIZE = 40;

type Props = {
  send: (message: Outgoing) => void;
  underWay: readonly SendKind[];
  onClose: () => void;
  isChoosingEmojis: boolean;
  onToggleEmojis: () => void;
  onOpenTrolls: () => void;
};

/** Everything that can be sent beside a text. */
export function AttachmentMenu({
  send,
  underWay,
  onClose,
  isChoosingEmojis,
  onToggleEmojis,
  onOpenTrolls,
}: Props) {
  const styles = useThreadStyles();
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
    <View style={styles.inputMenu} role="group" aria-label={t('common.labels.attach')}>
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
            size={SIZE}
            disabled={disabled}
          />
        )}
      />
      <RoundButton
        icon="document-attach"
        label={t('common.labels.document')}
        onPress={closeAnd(() => void openDocumentPicker())}
        size={SIZE}
        busy={underWay.includes('file')}
        disabled={underWay.includes('file')}
      />
      <RoundButton
        icon="videocam"
        label={t('screens.conversation.video')}
        onPress={closeAnd(openVideoPicker)}
        size={SIZE}
        busy={underWay.includes('video')}
        disabled={underWay.includes('video')}
      />
      <RoundButton
        icon={isChoosingEmojis ? 'happy' : 'happy-outline'}
        label="Emoji"
        onPress={closeAnd(onToggleEmojis)}
        size={SIZE}
      />
      <RoundButton icon="flash" label="Troll" onPress={closeAnd(onOpenTrolls)} size={SIZE} />
    </View>
  );
}
