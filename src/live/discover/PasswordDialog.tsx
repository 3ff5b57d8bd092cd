import { useState } from 'react';
import { useI18n } from '../../i18n';
import { ApiError } from '../../server/client';
import type { LiveRoom } from '../../server/contracts/live.ts';
import { WorkDialog } from '../../ui/layers/WorkDialog';
import { TextField } from '../../ui/TextField';
import { LiveApi } from '../LiveApi';

type Props = {
  room: LiveRoom | null;
  onClose: () => void;
  /** The door is open: the list, read again, tells the live's address. */
  onJoined: (room: LiveRoom) => Promise<unknown>;
};

export function PasswordDialog({ room, onClose, onJoined }: Props) {
  const { t } = useI18n();
  const [typed, setTyped] = useState({ room, password: '' });
  if (typed.room !== room) setTyped({ room, password: '' });

  const join = async () => {
    if (!room) return;
    try {
      await LiveApi.joinCheck(room.room_code, typed.password);
    } catch (error) {
      // Without a network the password may well be right.
      if (error instanceof ApiError && error.code === 'wrong_password')
        throw new ApiError(t('vayLive.incorrectPassword'));
      throw error;
    }
    await onJoined(room);
  };

  return (
    <WorkDialog
      visible={!!room}
      onClose={onClose}
      title={t('vayLive.passwordRequired')}
      text={t('vayLive.enterPassword')}
      action={{ title: t('vayLive.join'), onPress: join }}
    >
      <TextField
        label={t('vayLive.password')}
        value={typed.password}
        onChangeText={(password) => setTyped({ room, password })}
        secureTextEntry
        autoFocus
        autoCapitalize="none"
        autoComplete="off"
      />
    </WorkDialog>
  );
}
