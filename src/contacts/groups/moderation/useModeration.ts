import { useRef, useState } from 'react';
import { Alert } from 'react-native';
import { useI18n } from '../../../i18n';
import { GroupsApi } from '../../../messaging/GroupsApi';
import { createPresses } from '../../../server/presses';
import { failureText } from '../../../ui/loading/failureText';
import { useListLoad } from '../../../ui/loading/useListLoad';

/** What a press does to somebody; its answer is what the person is told afterwards, if anything. */
export type Step = (key: string) => Promise<string | undefined>;

/** Who is in a group, asks to join or is banned, and one action at a time for each of them. */
export function useModeration(groupId: number) {
  const { t, language } = useI18n();
  const { data, error, isRefreshing, refresh, reload } = useListLoad(
    () => GroupsApi.getModerationData(groupId),
    {
      name: 'moderation data',
      failedText: t('screens.groupModeration.loadError'),
      subject: language,
    },
  );
  const [asPress] = useState(createPresses);

  /** Repeats of a press that got no answer are the same press. */
  const perform = async (what: string, step: Step) => {
    const text = await asPress(what, step);
    if (text) Alert.alert(t('common.status.success'), text);
    await reload();
  };

  // A double tap would promote somebody twice.
  const running = useRef(new Set<number>());
  const [busy, setBusy] = useState<readonly number[]>([]);
  const act = async (userId: number, what: string, step: Step) => {
    if (running.current.has(userId)) return;
    running.current.add(userId);
    setBusy([...running.current]);
    try {
      await perform(`${what} ${userId}`, step);
    } catch (failure) {
      Alert.alert(t('common.status.error'), failureText(failure, t('common.errors.unknown')));
    }
    running.current.delete(userId);
    setBusy([...running.current]);
  };

  return { data, error, isRefreshing, refresh, reload, perform, act, busy };
}

export type Moderation = ReturnType<typeof useModeration>;
