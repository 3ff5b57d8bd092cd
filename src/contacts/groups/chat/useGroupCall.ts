import { useRef } from 'react';
import { Alert } from 'react-native';
import { useI18n } from '../../../i18n';
import { GroupsApi } from '../../../messaging/GroupsApi';
import { announce, chatWS } from '../../../messaging/groupTalk';
import { newKey } from '../../../platform/newKey';
import { ApiError } from '../../../server/client';
import { useAction } from '../../../ui/loading/useAction';
import { openRoute } from '../../../ui/navigation/navigate';
import {
  buildGroupCallInvite,
  type CallMode,
  type GroupCallInvite,
  newRoomCode,
} from './callInvite';

export const joinGroupCall = ({ mode, roomCode, title }: GroupCallInvite) =>
  openRoute('MeetingRoom', { roomCode, title, audioOnly: mode === 'audio' });

/** Opens a new room and invites the group into it. */
export function useGroupCall(groupId: number, title: string, me: number) {
  const { t } = useI18n();
  /** An invitation without an answer may have arrived: pressed again, it is the same room. */
  const unanswered = useRef<{ invite: GroupCallInvite; key: string }>(null);
  const { run } = useAction(async (mode: CallMode) => {
    const before = unanswered.current;
    const press =
      before?.invite.mode === mode
        ? before
        : {
            invite: { mode, title, roomCode: newRoomCode(groupId, mode, me, Date.now()) },
            key: newKey(),
          };
    unanswered.current = press;
    const text = buildGroupCallInvite(press.invite);
    try {
      const { message_id } = await GroupsApi.sendGroupMessage(groupId, text, { key: press.key });
      unanswered.current = null;
      announce(() => chatWS.sendGroupMessage(groupId, text, message_id));
      joinGroupCall(press.invite);
    } catch (error) {
      if (!(error instanceof ApiError && error.cause)) unanswered.current = null;
      console.error('Error starting group call:', error);
      Alert.alert(t('common.status.error'), t('screens.call.error'));
    }
  });
  return (mode: CallMode) => void run(mode);
}
