import { useState } from 'react';
import { Alert } from 'react-native';
import { type TextKey, useI18n } from '../../../i18n';
import { ApiError } from '../../../server/client';
import type { DirectMessage, MessageMedia } from '../../../server/contracts/chat';
import type { SentMessage } from '../../../server/contracts/chat.ts';
import { ChatApi } from '../../ChatApi';
import { chatWS } from '../../socket/chatWS';
import type { Id } from '../../socket/frames';
import { MessageSoundService } from '../../sounds/MessageSoundService';
import { announce } from './announcements';
import type { ConversationEvent } from './conversation';
import { PENDING_ID, sentMessage } from './records';

export type Outgoing =
  | { kind: 'text'; text: string }
  | { kind: 'image'; uri: string }
  | { kind: 'video'; uri: string; name?: string }
  | { kind: 'file'; uri: string; name: string; type: string }
  | { kind: 'audio'; uri: string };

export type SendKind = Outgoing['kind'];

/** `notice` is what the composer should still say; empty when the user has been told. */
export type Outcome = 'stored' | { notice: string };

export type Send = (message: Outgoing) => Promise<Outcome>;

type KindRules = {
  /** Said when the contact has blocked the user and the back end has no words of its own. */
  blocked?: TextKey;
  failed: TextKey | 'Errore invio file';
  hasSound?: true;
};

const RULES: Record<SendKind, KindRules> = {
  text: {
    blocked: 'common.errors.blockedMessage',
    failed: 'screens.conversation.textError',
    hasSound: true,
  },
  image: { blocked: 'common.errors.blockedImage', failed: 'screens.conversation.imageError' },
  video: { failed: 'screens.conversation.videoError', hasSound: true },
  file: { blocked: 'common.errors.blockedImage', failed: 'Errore invio file' },
  audio: { failed: 'screens.conversation.audioError' },
};

function post(receiver: number, message: Outgoing): Promise<SentMessage & MessageMedia> {
  switch (message.kind) {
    case 'text':
      return ChatApi.sendMessage(receiver, message.text);
    case 'image':
      return ChatApi.sendImageMessage(receiver, message.uri);
    case 'video':
      return ChatApi.sendVideoMessage(receiver, message.uri, message.name);
    case 'file':
      return ChatApi.sendFileMessage(receiver, message.uri, message.name, message.type);
    case 'audio':
      return ChatApi.sendAudioMessage(receiver, message.uri);
  }
}

/** A text that left without an answer, and the newest message that was held by then. */
type Unanswered = { text: string; after: number };

/** Whether it arrived all the same: sent again, the contact would get it twice. */
async function findArrived(contactId: number, { text, after }: Unanswered) {
  const page = await ChatApi.getMessages(contactId);
  return page.find(({ id, is_mine, message }) => is_mine && id > after && message === text)?.id;
}

const mediaOf = ({ image_url, video_url, audio_url, file_url, file_name }: MessageMedia) =>
  ({
    ...(image_url && { image_url }),
    ...(video_url && { video_url }),
    ...(audio_url && { audio_url }),
    ...(file_url && { file_url, file_name }),
  }) satisfies MessageMedia;

/**
 * Sends every kind of message: stored first, then shown, then told to the contact. Kinds don't wait
 * for each other; voice messages wait in line, so that none is dropped while another uploads.
 */
export function useSending(
  contactId: number,
  newestId: number,
  dispatch: (event: ConversationEvent) => void,
) {
  const { t } = useI18n();
  const [underWay, setUnderWay] = useState<readonly SendKind[]>([]);
  const [pending, setPending] = useState<DirectMessage | null>(null);
  const [refusal, setRefusal] = useState<string | null>(null);
  const [unanswered, setUnanswered] = useState<Unanswered | null>(null);
  const [voices] = useState(() => ({ last: Promise.resolve<Outcome>('stored') }));

  /** Says what went wrong; a text's failure is answered, for its words go back to the composer. */
  const tellFailure = (kind: SendKind, error: unknown): string => {
    const { blocked, failed } = RULES[kind];
    const ownText = failed === 'Errore invio file' ? failed : t(failed);
    const said = error instanceof Error ? error.message : '';
    console.error(`Error sending ${kind === 'text' ? 'message' : kind}:`, error);
    if (error instanceof ApiError && error.blocked) setRefusal(said || (blocked ? t(blocked) : ''));
    else if (kind === 'text')
      return error instanceof ApiError && !error.cause && said ? said : ownText;
    else Alert.alert('', said || ownText);
    return '';
  };

  const record = (id: Id, text: string, media: MessageMedia) =>
    sentMessage(
      { id, text, media, receiver: contactId, me: t('screens.conversation.me') },
      new Date().toISOString(),
    );

  const deliver = async (message: Outgoing): Promise<Outcome> => {
    const { kind } = message;
    const text = kind === 'text' ? message.text : '';
    const lost = unanswered?.text === text ? unanswered : null;
    let answer: Awaited<ReturnType<typeof post>>;
    try {
      const arrived = lost && (await findArrived(contactId, lost));
      answer = arrived ? { message_id: arrived } : await post(contactId, message);
      if (text) setUnanswered(null);
    } catch (error) {
      const hasNoAnswer = error instanceof ApiError && !!error.cause;
      if (text && hasNoAnswer) setUnanswered(lost ?? { text, after: newestId });
      return { notice: tellFailure(kind, error) };
    }
    const { message_id: id } = answer;
    const media = mediaOf(answer);
    dispatch({ type: 'added', message: record(id, text, media) });
    if (RULES[kind].hasSound) MessageSoundService.playSent();
    announce(() => chatWS.sendDirectMessage(contactId, text, id, media));
    return 'stored';
  };

  const send = async (message: Outgoing): Promise<Outcome> => {
    const { kind } = message;
    if (kind !== 'audio' && underWay.includes(kind)) return { notice: '' };
    setUnderWay((kinds) => [...kinds, kind]);
    if (kind === 'text') setPending(record(PENDING_ID, message.text, {}));
    const delivery = kind === 'audio' ? voices.last.then(() => deliver(message)) : deliver(message);
    if (kind === 'audio') voices.last = delivery;
    const outcome = await delivery;
    setUnderWay((kinds) => kinds.toSpliced(kinds.indexOf(kind), 1));
    if (kind === 'text') setPending(null);
    return outcome;
  };

  return { send, underWay, pending, refusal, closeRefusal: () => setRefusal(null) };
}
