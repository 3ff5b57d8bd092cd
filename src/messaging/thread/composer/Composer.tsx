import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { Keyboard, type TextInputInstance, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '../../../i18n';
import { onBackAction } from '../../../platform/backAction';
import { isBrowser } from '../../../platform/device';
import { onKeyboard } from '../../../platform/keyboard';
import { TapShield } from '../../../ui/layers/TapShield';
import { RoundButton } from '../../../ui/RoundButton';
import { useTheme } from '../../../ui/theme';
import { EmojiComposerInput, EmojiPicker, insertEmojiIntoText } from '../../kit';
import { VoiceRecorderModal } from '../../kit/voice/VoiceRecorderModal';
import type { Offer, Outgoing, SendKind } from '../source';
import { useThreadStyles } from '../threadStyles';
import type { Outbox } from '../writing/Outbox';
import { Attachments } from './Attachments';
import { RefusalNotice } from './RefusalNotice';

const LONGEST_TEXT = 2000;
const LONGEST_VOICE_MS = 60_000;

type Props = {
  outbox: Outbox;
  send: (message: Outgoing) => void;
  /** The kinds that are on their way. */
  underWay: readonly SendKind[];
  offers: readonly Offer[];
  onOpenTrolls?: (() => void) | undefined;
  /** The bar's ground, where the theme's own would hide a picture. */
  ground?: string | undefined;
};

/** Where messages are written, recorded and chosen. */
export function Composer({ outbox, send, underWay, offers, onOpenTrolls, ground }: Props) {
  const styles = useThreadStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { bottom } = useSafeAreaInsets();
  const draft = useSyncExternalStore(outbox.subscribe, () => outbox.read().draft);
  const refusal = useSyncExternalStore(outbox.subscribe, () => outbox.read().refusal);
  const write = (text: string) => outbox.change({ type: 'typed', text });
  const [isMenuOpen, setMenuOpen] = useState(false);
  const [isChoosingEmojis, setChoosingEmojis] = useState(false);
  const [isRecording, setRecording] = useState(false);
  const field = useRef<TextInputInstance>(null);
  const [isTyping, setTyping] = useState(false);
  useEffect(() => onKeyboard(setTyping), []);
  const hasPanel = useIsFocused() && (isMenuOpen || isChoosingEmojis);
  useEffect(() => {
    if (!hasPanel) return;
    return onBackAction(() => {
      setMenuOpen(false);
      setChoosingEmojis(false);
      return true;
    }, true);
  }, [hasPanel]);

  const sendText = () => {
    const text = draft.trim();
    if (!text) return;
    send({ kind: 'text', text });
    // Phones leave the keyboard open; in the browser the pressed button has taken the focus.
    if (isBrowser && !isChoosingEmojis) field.current?.focus();
  };

  const attachments = (size: number) => (
    <Attachments
      offers={offers}
      send={send}
      underWay={underWay}
      size={size}
      onClose={() => setMenuOpen(false)}
      isChoosingEmojis={isChoosingEmojis}
      onToggleEmojis={() => setChoosingEmojis(!isChoosingEmojis)}
      onOpenTrolls={onOpenTrolls}
    />
  );
  const hasMenu = offers.length > 1;
  const isEmpty = !draft.trim();

  return (
    <View>
      <RefusalNotice refusal={refusal} onRead={() => outbox.change({ type: 'refusalRead' })} />
      <EmojiPicker
        visible={isChoosingEmojis}
        onClose={() => setChoosingEmojis(false)}
        onSelectEmoji={({ url }) => {
          const after = insertEmojiIntoText(outbox.read().draft, url);
          if (after.length <= LONGEST_TEXT) write(after);
        }}
      />
      <View
        style={[
          styles.inputContainer,
          { paddingBottom: isTyping ? 8 : Math.max(bottom, 8) },
          !!ground && { backgroundColor: ground },
        ]}
      >
        <View style={styles.composerButton}>
          {hasMenu ? (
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
          ) : (
            attachments(36)
          )}
        </View>
        <View style={styles.inputField}>
          <EmojiComposerInput
            ref={field}
            value={draft}
            onChangeText={write}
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
          {isEmpty && offers.includes('audio') ? (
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
          ) : (
            <RoundButton
              icon="send"
              label={t('common.labels.send')}
              onPress={sendText}
              size={40}
              disabled={isEmpty}
            />
          )}
        </View>
        {isMenuOpen && (
          <View style={styles.inputMenu} role="group" aria-label={t('common.labels.attach')}>
            {attachments(40)}
          </View>
        )}
      </View>
      <VoiceRecorderModal
        visible={isRecording}
        onClose={() => setRecording(false)}
        onSend={(uri) => send({ kind: 'audio', uri })}
        maxDuration={LONGEST_VOICE_MS}
      />
    </View>
  );
}
