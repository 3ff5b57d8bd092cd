import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Keyboard, Text, type TextInputInstance, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../../../i18n';
import { onBackAction } from '../../../platform/backAction';
import { isBrowser } from '../../../platform/device';
import { onKeyboard } from '../../../platform/keyboard';
import { Icon } from '../../../ui/icons/Icon';
import { TapShield } from '../../../ui/layers/TapShield';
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
  const [isMenuOpen, setMenuOpen] = useState(false);
  const [isChoosingEmojis, setChoosingEmojis] = useState(false);
  const [isRecording, setRecording] = useState(false);
  const field = useRef<TextInputInstance>(null);
  const [isTyping, setTyping] = useState(false);
  useEffect(() => onKeyboard(setTyping), []);
  const closeMenu = () => setMenuOpen(false);
  const hasPanel = useIsFocused() && (isMenuOpen || isChoosingEmojis);
  useEffect(() => {
    if (!hasPanel) return;
    return onBackAction(() => {
      setMenuOpen(false);
      setChoosingEmojis(false);
      return true;
    }, true);
  }, [hasPanel]);

  const sendText = async () => {
    const trimmed = text.trim();
    if (!trimmed || underWay.includes('text')) return;
    setText('');
    setNotice('');
    // Phones leave the keyboard open; in the browser the pressed button has taken the focus.
    if (isBrowser && !isChoosingEmojis) field.current?.focus();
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
        visible={isChoosingEmojis}
        onClose={() => setChoosingEmojis(false)}
        onSelectEmoji={({ url }) =>
          setText((before) => {
            const after = insertEmojiIntoText(before, url);
            return after.length > LONGEST_TEXT ? before : after;
          })
        }
      />
      <View style={[styles.inputContainer, { paddingBottom: isTyping ? 8 : Math.max(bottom, 8) }]}>
        <View style={styles.composerButton}>
          <RoundButton
            icon={isMenuOpen ? 'add-circle' : 'add'}
            label={t('common.labels.attach')}
            onPress={() => {
              Keyboard.dismiss();
              setMenuOpen(!isMenuOpen);
            }}
            size={36}
            iconSize={20}
          />
        </View>
        <View style={styles.inputField}>
          <EmojiComposerInput
            ref={field}
            value={text}
            onChangeText={(next) => {
              setText(next);
              setNotice('');
            }}
            onFocus={() => setChoosingEmojis(false)}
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
            <>
              <RoundButton
                icon="mic"
                label={t('screens.conversation.voiceTitle')}
                onPress={() => setRecording(true)}
                size={40}
                iconSize={20}
                busy={underWay.includes('audio')}
              />
              <TapShield />
            </>
          )}
        </View>
        {isMenuOpen && (
          <AttachmentMenu
            send={send}
            underWay={underWay}
            onClose={closeMenu}
            isChoosingEmojis={isChoosingEmojis}
            onToggleEmojis={() => setChoosingEmojis(!isChoosingEmojis)}
            onOpenTrolls={onOpenTrolls}
          />
        )}
      </View>
      <VoiceRecorderModal
        visible={isRecording}
        onClose={() => setRecording(false)}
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
