import { useEffect, useEffectEvent } from 'react';
import { Alert, Text, View } from 'react-native';
import { type TextKey, useI18n } from '../../../i18n';
import { Icon } from '../../../ui/icons/Icon';
import { useTheme } from '../../../ui/theme';
import type { SendKind } from '../source';
import { useThreadStyles } from '../threadStyles';
import type { Refusal } from '../writing/writing';
import { BlockedDialog } from './BlockedDialog';

type Texts = {
  /** Said when the contact has blocked the person and the back end has no words of its own. */
  blocked?: TextKey;
  failed: TextKey | 'Errore invio file';
};

const TEXTS: Record<SendKind, Texts> = {
  text: { blocked: 'common.errors.blockedMessage', failed: 'screens.conversation.textError' },
  image: { blocked: 'common.errors.blockedImage', failed: 'screens.conversation.imageError' },
  video: { failed: 'screens.conversation.videoError' },
  file: { blocked: 'common.errors.blockedImage', failed: 'Errore invio file' },
  audio: { failed: 'screens.conversation.audioError' },
};

type Props = { refusal: Refusal | null; onRead: () => void };

/**
 * Why something wasn't sent: over the composer for a text, whose words are there again, in a dialog
 * for everything else.
 */
export function RefusalNotice({ refusal, onRead }: Props) {
  const styles = useThreadStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const kind = refusal?.message.kind ?? 'text';
  const { blocked, failed } = TEXTS[kind];
  const isBlocked = refusal?.isBlocked ?? false;
  const ownText = isBlocked
    ? blocked && t(blocked)
    : failed === 'Errore invio file'
      ? failed
      : t(failed);
  const text = refusal?.text || ownText || '';

  const isAlert = !!refusal && !isBlocked && kind !== 'text';
  const alert = useEffectEvent(() => {
    Alert.alert('', text);
    onRead();
  });
  useEffect(() => {
    if (isAlert) alert();
  }, [isAlert]);

  return (
    <>
      {/* Stands there before it has something to say: only then do screen readers hear it. */}
      <View role="alert">
        {refusal && !isBlocked && kind === 'text' && (
          <View style={styles.sendingIndicator}>
            <Icon name="alert-circle" size={18} color={theme.colors.error} />
            <Text style={styles.sendingText}>{text}</Text>
          </View>
        )}
      </View>
      <BlockedDialog text={isBlocked ? text : null} onClose={onRead} />
    </>
  );
}
