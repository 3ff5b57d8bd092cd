import { useState } from 'react';
import { Alert } from 'react-native';
import { CallApi } from '../../../calls/CallApi';
import { useI18n } from '../../../i18n';
import { openRoute } from '../../../ui/navigation/navigate';
import type { CallInvite } from '../../kit/callInvite/callInvite';

/** Joins the call that a message invites into, unless its room has closed or is full. */
export function useCallInvites() {
  const { t } = useI18n();
  const [isJoining, setJoining] = useState(false);

  const join = async ({ room, roomType }: CallInvite) => {
    if (isJoining) return;
    setJoining(true);
    try {
      const { ok, state, maxParticipants: max = 0 } = await CallApi.checkCallInviteJoin(room);
      if (ok && state === 'closed')
        Alert.alert(
          t('screens.conversation.callInvite.endedTitle'),
          t('screens.conversation.callInvite.endedMsg'),
        );
      else if (ok && state === 'full')
        Alert.alert(
          t('screens.conversation.callInvite.fullTitle'),
          max > 0
            ? t('screens.conversation.callInvite.fullMsgN', { max })
            : t('screens.conversation.callInvite.fullMsg'),
        );
      else openRoute('MeetingRoom', { roomCode: room, audioOnly: roomType === 'audio' });
    } catch {
      Alert.alert(
        t('screens.conversation.callInvite.errorTitle'),
        t('screens.conversation.callInvite.errorMsg'),
      );
    }
    setJoining(false);
  };

  return { isJoining, join };
}
