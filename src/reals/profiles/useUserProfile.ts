import { useEffect, useRef, useState } from 'react';
import { Alert } from 'react-native';
import { ContactsApi } from '../../contacts/ContactsApi';
import { requestRefusal } from '../../contacts/requestRefusal';
import { useI18n } from '../../i18n';
import type { CircleId } from '../../server/contracts/contacts';
import type { UserPublicProfile } from '../../server/contracts/profile';
import { createPresses } from '../../server/presses';
import { failureText } from '../../ui/loading/failureText';
import { useLatest } from '../../ui/loading/useLatest';
import { RealsApi } from '../RealsApi';
import { type Real, realsIn } from '../records';
import { UserProfileApi } from '../UserProfileApi';

export type ShownProfile = Partial<Omit<UserPublicProfile, 'reals' | 'stats'>> & {
  id: number;
  pseudo: string;
  stats: { followers: number; following: number };
  reals: Real[];
};

/** Somebody's page. The screen makes this anew for each person, so that nobody's page shows another. */
export function useUserProfile(userId: number) {
  const { t, language } = useI18n();
  const latest = useLatest();
  const [asPress] = useState(createPresses);
  const [profile, setProfile] = useState<ShownProfile | null>(null);
  const [isLoading, setLoading] = useState(true);
  const [isRefreshing, setRefreshing] = useState(false);
  const [loadError, setLoadError] = useState<string | null>(null);
  const [isFollowBusy, setFollowBusy] = useState(false);
  const isFollowing = useRef(false);

  const loadProfile = async () => {
    const isCurrent = latest.begin();
    setLoadError(null);
    try {
      const { reals, stats, ...data } = await UserProfileApi.getUserProfile(userId);
      if (!isCurrent()) return;
      setProfile({
        ...data,
        id: data.id ?? userId,
        pseudo: data.pseudo ?? '',
        stats: { followers: stats?.followers ?? 0, following: stats?.following ?? 0 },
        reals: realsIn(reals),
      });
    } catch (failure) {
      if (!isCurrent()) return;
      const words = failureText(failure, t('screens.profile.error'));
      console.error('Error loading user profile:', words);
      setLoadError(words);
    }
    setLoading(false);
    setRefreshing(false);
  };
  // The server names preferences in the reader's language.
  // biome-ignore lint/correctness/useExhaustiveDependencies: again in another language
  useEffect(() => {
    void loadProfile();
  }, [language]);

  const handleFollow = async () => {
    if (!profile || isFollowing.current) return;
    isFollowing.current = true;
    setFollowBusy(true);
    const action = profile.is_following ? 'unfollow' : 'follow';
    try {
      const { is_following } = await asPress(action, (key) =>
        RealsApi.write(action, { user_id: userId }, { key }),
      );
      setProfile((before) => {
        if (!before) return before;
        const { stats } = before;
        const followers = Math.max(0, stats.followers + (is_following ? 1 : -1));
        return { ...before, is_following: !!is_following, stats: { ...stats, followers } };
      });
    } catch (failure) {
      console.error('Error following/unfollowing:', failureText(failure, ''));
    }
    isFollowing.current = false;
    setFollowBusy(false);
  };

  return {
    profile,
    isLoading,
    loadError,
    loadProfile,
    isRefreshing,
    handleRefresh: () => {
      setRefreshing(true);
      void loadProfile();
    },
    handleFollow,
    isFollowBusy,
  };
}

/** Whether this person has been asked to become a contact, and asking them. */
export function useInvitation(userId: number | undefined) {
  const { t } = useI18n();
  const [asPress] = useState(createPresses);
  const [isRequestPending, setRequestPending] = useState(false);
  const [isRequestBusy, setRequestBusy] = useState(false);
  const isRunning = useRef(false);

  useEffect(() => {
    if (!userId) return;
    let isCurrent = true;
    ContactsApi.getSentRequests().then(
      (sent) =>
        isCurrent &&
        setRequestPending(
          sent.some(({ id_utilisateur }) => String(id_utilisateur) === String(userId)),
        ),
      () => {},
    );
    return () => {
      isCurrent = false;
    };
  }, [userId]);

  const invite = async (circle: CircleId) => {
    if (!userId || isRunning.current) return;
    isRunning.current = true;
    setRequestBusy(true);
    try {
      await asPress(`${circle}`, (key) => ContactsApi.sendContactRequest(userId, circle, key));
      setRequestPending(true);
      Alert.alert('', t('screens.contacts.requestSent'));
    } catch (failure) {
      Alert.alert('', requestRefusal(t, failure).text);
    }
    isRunning.current = false;
    setRequestBusy(false);
  };

  return { isRequestPending, isRequestBusy, invite };
}
