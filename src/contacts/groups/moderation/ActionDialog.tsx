import { useState } from 'react';
import { Text } from 'react-native';
import { useI18n } from '../../../i18n';
import { GroupsApi } from '../../../messaging/GroupsApi';
import type { ModerationMember } from '../../../server/contracts/groups';
import { WorkDialog } from '../../../ui/layers/WorkDialog';
import { TextField } from '../../../ui/TextField';
import { useTheme } from '../../../ui/theme';
import { Choices } from '../Choices';
import type { Moderation } from './useModeration';

export type DialogAction = 'warn' | 'suspend' | 'ban';

/** The same words in every language; in minutes. */
export const GROUP_SUSPENSION_CHOICES = [
  { label: '1h', value: 60 },
  { label: '6h', value: 360 },
  { label: '24h', value: 1440 },
  { label: '3d', value: 4320 },
  { label: '7d', value: 10_080 },
  { label: '30d', value: 43_200 },
] as const;

const DAY = 1440;

type Props = {
  groupId: number;
  member: ModerationMember;
  action: DialogAction;
  visible: boolean;
  onClose: () => void;
  perform: Moderation['perform'];
};

/** Asks why, and for how long, before somebody is warned, suspended or banned. */
export function ActionDialog({ groupId, member, action, visible, onClose, perform }: Props) {
  const { colors } = useTheme().theme;
  const { t } = useI18n();
  const [reason, setReason] = useState('');
  const [minutes, setMinutes] = useState<number>(DAY);
  const { id_utilisateur: id, pseudo_utilisateur: name } = member;

  const steps = {
    warn: async (key: string) => {
      const { warn_count } = await GroupsApi.warnMember(groupId, id, reason, { key });
      return t('screens.groupModeration.warned', { count: warn_count });
    },
    suspend: async (key: string) => {
      const { until_at } = await GroupsApi.suspendMember(groupId, id, minutes, reason, { key });
      return t('screens.groupModeration.suspended', { until: until_at });
    },
    ban: async (key: string) => {
      await GroupsApi.banMember(groupId, id, reason, { key });
      return t('screens.groupModeration.banned');
    },
  };
  return (
    <WorkDialog
      visible={visible}
      onClose={onClose}
      title={t(`screens.groupModeration.${action}Member`)}
      action={{
        title: t('common.buttons.confirm'),
        kind: action === 'ban' ? 'danger' : 'primary',
        onPress: () => perform(`${action} ${id} ${minutes} ${reason}`, steps[action]),
      }}
    >
      <Text style={{ color: colors.text, fontSize: 16 }}>{name}</Text>
      {action === 'suspend' && (
        <Choices
          title={t('screens.groupModeration.duration')}
          choices={GROUP_SUSPENSION_CHOICES}
          chosen={minutes}
          onChoose={setMinutes}
        />
      )}
      <TextField
        label={t('screens.groupModeration.reasonPlaceholder')}
        hideLabel
        placeholder={t('screens.groupModeration.reasonPlaceholder')}
        value={reason}
        onChangeText={setReason}
        maxLength={500}
        multiline
      />
    </WorkDialog>
  );
}
