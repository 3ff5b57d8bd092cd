import { useEffect, useEffectEvent, useState } from 'react';
import { useI18n } from '../../i18n';
import type { ProfileRecord } from '../../server/contracts/profile';
import { useLatest } from '../../ui/loading/useLatest';
import { useListLoad } from '../../ui/loading/useListLoad';
import { ProfileApi } from '../ProfileApi';
import { type AgendaSummary, readAgenda } from './agenda';

/** The profile, and what its cards tell of the other areas, read anew at every visit. */
export function useHub() {
  const { t } = useI18n();
  const { data, ...load } = useListLoad(ProfileApi.getProfile, {
    name: 'profile',
    failedText: t('screens.profile.error'),
  });
  // Words that were just saved show at once; the next load brings them by itself.
  const [saved, setSaved] = useState<{ of: ProfileRecord; description: string }>();
  const profile = data && saved?.of === data ? { ...data, description: saved.description } : data;
  return {
    ...load,
    profile,
    agenda: useAgenda(data),
    showDescription: (description: string) => data && setSaved({ of: data, description }),
  };
}

/** Nothing while it is being read. */
function useAgenda(profile: ProfileRecord | undefined): AgendaSummary | undefined {
  const { t, language } = useI18n();
  const latest = useLatest();
  const [agenda, setAgenda] = useState<AgendaSummary>();
  const load = useEffectEvent(async () => {
    const isCurrent = latest.begin();
    const summary = await readAgenda(Date.now(), language, t);
    if (isCurrent()) setAgenda(summary);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: its texts are in this language
  useEffect(() => {
    if (profile) void load();
  }, [profile, language]);
  return agenda;
}
