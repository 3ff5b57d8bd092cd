import { type ComponentRef, useCallback, useRef, useState } from 'react';
import { Alert, Pressable, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { ChatLine } from '../../server/contracts/live.ts';
import { Icon } from '../../ui/icons/Icon';
import { KeyboardRoom } from '../../ui/page/KeyboardRoom';
import { OVER_VIDEO_TEXT, useAurora } from '../kit/aurora';
import { AuroraGradient } from '../kit/Gradient';
import { GoldCircle, RailButton } from '../kit/LiveButtons';
import { LiveChatApi } from '../LiveChatApi';
import { formatCount } from '../watch/rooms';
import { ChatRow } from './ChatRow';
import { mention, milestone } from './chat';
import { GiftBanner } from './GiftBanner';
import { GiftSheet } from './GiftSheet';
import { Hearts } from './Hearts';
import { useLiveChat } from './useLiveChat';

type Props = { room: string; variant?: 'viewer' | 'streamer' };

/** Everything that people say and give during a live, over its picture. Give it the room as key. */
export function LiveChat({ room, variant = 'viewer' }: Props) {
  const { t } = useI18n();
  const aurora = useAurora();
  const { chat, text, setText, write, like, reload } = useLiveChat(room);
  const [isGiving, setGiving] = useState(false);
  const [own, setOwn] = useState(0);
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const isViewer = variant === 'viewer';

  const press = useCallback(
    (line: ChatLine) => {
      setText((typed) => mention(typed, line.sender));
      field.current?.focus();
    },
    [setText],
  );
  const pin = (messageId: string) =>
    void LiveChatApi.pinMessage(room, messageId)
      .then(() => reload())
      .catch(() => {});
  const askToPin = ({ messageId, sender }: ChatLine) =>
    Alert.alert(t('vayLive.chat.pinTitle'), t('vayLive.chat.pinConfirm', { sender }), [
      { text: t('vayLive.cancel'), style: 'cancel' },
      { text: t('vayLive.chat.pinBtn'), onPress: () => pin(messageId) },
    ]);
  const giveHeart = () => {
    setOwn((count) => count + 1);
    void like();
  };

  const { next, share } = milestone(chat.likes);
  return (
    <KeyboardRoom isInLayer style={styles.layer}>
      {isViewer && (
        <Pressable aria-hidden tabIndex={-1} onPress={giveHeart} style={styles.likeZone} />
      )}
      <Hearts {...chat.burst} />
      <Hearts hearts={1} number={own} />
      <GiftBanner gift={chat.gift} />
      {isViewer && (
        <View style={styles.rail}>
          <RailButton
            icon="gift-outline"
            label={t('vayLive.chat.donateBtn')}
            caption="Regala"
            color={aurora.violet}
            onPress={() => setGiving(true)}
          />
          <RailButton
            icon="heart"
            label={t('vayLive.chat.like')}
            caption={chat.likes ? formatCount(chat.likes, 'overlay') : ''}
            color={aurora.rose}
            onPress={giveHeart}
          />
        </View>
      )}
      <View style={styles.block}>
        {chat.pinned && (
          <View style={[styles.pinned, { backgroundColor: aurora.glassStrong }]}>
            <Icon name="bookmark" size={16} color={aurora.accent} />
            <Text numberOfLines={2} style={styles.pinnedText}>
              <Text style={{ color: '#8fb6ff', fontWeight: '700' }}>{chat.pinned.sender}: </Text>
              {chat.pinned.message}
            </Text>
            {!isViewer && (
              <Pressable
                role="button"
                aria-label={t('common.close')}
                onPress={() => pin('')}
                style={styles.unpin}
              >
                <Icon name="close" size={18} color="#f8fafc" />
              </Pressable>
            )}
          </View>
        )}
        {chat.likes > 0 && (
          <View style={styles.likes}>
            <Icon name="heart" size={14} color={aurora.rose} />
            <Text style={[styles.count, OVER_VIDEO_TEXT]}>
              {formatCount(chat.likes, 'overlay')}
            </Text>
            <View style={styles.track}>
              <View style={{ width: `${Math.round(share * 100)}%`, height: 5 }}>
                <AuroraGradient direction="horizontal" />
              </View>
            </View>
            <Text style={[styles.count, OVER_VIDEO_TEXT]}>{formatCount(next, 'overlay')}</Text>
          </View>
        )}
        <ScrollView
          ref={list}
          role="log"
          aria-label={t('vayLive.chat.messages')}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          onContentSizeChange={() => list.current?.scrollToEnd({ animated: true })}
          style={styles.list}
        >
          {chat.lines.map((line) => (
            <ChatRow
              key={line.messageId}
              line={line}
              onPress={press}
              onLongPress={isViewer ? undefined : askToPin}
            />
          ))}
        </ScrollView>
        <View style={styles.inputRow}>
          <View style={[styles.field, { backgroundColor: aurora.glassStrong }]}>
            <Icon name="chatbubble-ellipses-outline" size={18} color={aurora.textSoft} />
            <TextInput
              ref={field}
              value={text}
              onChangeText={setText}
              onSubmitEditing={() => void write()}
              submitBehavior="submit"
              placeholder={t('vayLive.chat.write')}
              placeholderTextColor={aurora.muted}
              aria-label={t('vayLive.chat.write')}
              maxLength={500}
              returnKeyType="send"
              style={styles.input}
            />
          </View>
          <GoldCircle icon="send" label={t('common.labels.send')} onPress={() => void write()} />
        </View>
      </View>
      <GiftSheet
        room={room}
        visible={isGiving}
        onClose={() => setGiving(false)}
        onGiven={() => void reload()}
      />
    </KeyboardRoom>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none', justifyContent: 'flex-end' },
  likeZone: { position: 'absolute', left: 0, right: 0, top: 112, bottom: '50%' },
  rail: { position: 'absolute', right: 12, bottom: '50%', gap: 14 },
  block: {
    maxHeight: '46%',
    width: '100%',
    maxWidth: 560,
    paddingHorizontal: 12,
    paddingBottom: 12,
    pointerEvents: 'box-none',
  },
  pinned: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    marginRight: 72,
    marginBottom: 8,
    padding: 10,
    borderRadius: 14,
  },
  pinnedText: { flexShrink: 1, color: '#f8fafc', fontSize: 14, lineHeight: 19 },
  unpin: { width: 44, height: 44, margin: -8, alignItems: 'center', justifyContent: 'center' },
  likes: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: 8 },
  count: { color: '#f8fafc', fontSize: 12, fontWeight: '700', fontVariant: ['tabular-nums'] },
  track: {
    width: 70,
    height: 5,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.3)',
  },
  list: { flexGrow: 0, flexShrink: 1, marginRight: 72 },
  inputRow: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 4 },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 48,
    paddingHorizontal: 14,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.16)',
  },
  input: { flex: 1, height: 48, padding: 0, color: '#f8fafc', fontSize: 16, outlineWidth: 0 },
});
