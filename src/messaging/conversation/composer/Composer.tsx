import { useState } from 'react';
import { ActivityIndicator, Keyboard, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../../../i18n';
import { Icon } from '../../../ui/Icon';
import { RoundButton } from '../../../ui/RoundButton';
import { useTheme } from '../../../ui/theme';
import { EmojiComposerInput, EmojiPicker, insertEmojiIntoText } from '../../kit';
import { VoiceRecorderModal } from '../../kit/voice/VoiceRecorderModal';
import { useConversationStyles } from '../conversationStyles';
import type { Send, SendKind } from '../state/useSending';
import { AttachmentMenu } from './AttachmentMenu';

const LONGEST_TEXT = 2000;
const LONGEST_VOICE_MS = 60_000;

type Props = {
  send: Send;
  underWay: readonly SendKind[];
  onOpenTrolls: () => void;
};

/** Where messages are written, recorded and chosen. */
export function Composer({ send, underWay, onOpenTrolls }: Props) {
  const styles = useConversationStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { bottom } = useSafeAreaInsets();
  const [text, setText] = useState('');
  const [notice, setNotice] = useState('');
  const [panel, setPanel] = useState<'menu' | 'emoji' | 'voice' | null>(null);
  const toggle = (name: 'menu' | 'emoji') => {
    Keyboard.dismiss();
    setPanel((open) => (open === name ? null : name));
  };
  const close = () => setPanel(null);

  const sendText = async () => {
    const trimmed = text.trim();
    if (!trimmed || underWay.includes('text')) return;
    setText('');
    setNotice('');
    const outcome = await send({ kind: 'text', text: trimmed });
    if (outcome === 'stored') return;
    setText((since) => (since ? `${trimmed}\n${since}` : trimmed));
    setNotice(outcome.notice);
  };

  return (
    <View>
      {!!notice && (
        <Strip icon={<Icon name="alert-circle" size={18} color={theme.colors.error} />} isAlert>
          {notice}
        </Strip>
      )}
      {underWay.includes('image') && (
        <Strip icon={<ActivityIndicator size="small" color={theme.colors.primary} />}>
          {t('screens.conversation.imageSending')}
        </Strip>
      )}
      <EmojiPicker
        visible={panel === 'emoji'}
        onClose={close}
        onSelectEmoji={({ url }) =>
          setText((before) => {
            const after = insertEmojiIntoText(before, url);
            return after.length > LONGEST_TEXT ? before : after;
          })
        }
      />
      <View style={[styles.inputContainer, { paddingBottom: Math.max(bottom, 8) }]}>
        <View style={styles.composerButton}>
          <RoundButton
            icon={panel === 'menu' ? 'add-circle' : 'add'}
            label={t('common.labels.attach')}
            onPress={() => toggle('menu')}
            size={36}
            iconSize={20}
          />
        </View>
        <View style={styles.inputField}>
          <EmojiComposerInput
            value={text}
            onChangeText={(next) => {
              setText(next);
              setNotice('');
            }}
            onFocus={() => setPanel((open) => (open === 'emoji' ? null : open))}
            placeholder={t('screens.conversation.placeholder')}
            placeholderTextColor={theme.colors.textSecondary}
            aria-label={t('screens.conversation.placeholder')}
            multiline
            maxLength={LONGEST_TEXT}
            style={styles.textInput}
          />
        </View>
        <View style={styles.composerButton}>
          {text.trim() ? (
            <RoundButton
              icon="send"
              label={t('common.labels.send')}
              onPress={() => void sendText()}
              size={40}
              busy={underWay.includes('text')}
              disabled={underWay.includes('text')}
            />
          ) : (
            <RoundButton
              icon="mic"
              label={t('screens.conversation.voiceTitle')}
              onPress={() => setPanel('voice')}
              size={40}
              iconSize={20}
              busy={underWay.includes('audio')}
            />
          )}
        </View>
        {panel === 'menu' && (
          <AttachmentMenu
            send={send}
            underWay={underWay}
            onClose={close}
            onOpenEmojis={() => toggle('emoji')}
            onOpenTrolls={() => {
              close();
              onOpenTrolls();
            }}
          />
        )}
      </View>
      <VoiceRecorderModal
        visible={panel === 'voice'}
        onClose={close}
        onSend={(uri) => void send({ kind: 'audio', uri })}
        maxDuration={LONGEST_VOICE_MS}
      />
    </View>
  );
}

type StripProps = { icon: React.ReactNode; isAlert?: boolean; children: string };

function Strip({ icon, isAlert = false, children }: StripProps) {
  const styles = useConversationStyles();
  return (
    <View style={styles.sendingIndicator} role={isAlert ? 'alert' : 'status'}>
      {icon}
      <Text style={styles.sendingText}>{children}</Text>
    </View>
  );
}
