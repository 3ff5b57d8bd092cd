import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Alert } from 'react-native';
import { useI18n } from '../../i18n';
import { onAppState } from '../../platform/appState';
import { onBackAction } from '../../platform/backAction';
import type { PublisherHandle } from '../../platform/facilities';
import { newKey } from '../../platform/newKey';
import { ApiError } from '../../server/client';
import type { RoomStats } from '../../server/contracts/live.ts';
import { usePoller } from '../../ui/loading/usePoller';
import { openRoute } from '../../ui/navigation/navigate';
import { LiveApi } from '../LiveApi';
import { StudioApi } from '../StudioApi';
import { missing, NEW_FORM, type StudioForm } from './form';

const STATS_MS = 5000;
const PAUSE_SECONDS = 300;

type OnAir = { room: string; address: string; startedAt: number };

/**
 *     setup -- go live --> starting -- the back end has a room --> live <--> paused
 *        ^------- refused -------|                                   |-- end --> the screen closes
 */
export type Studio = { phase: 'setup' | 'starting' } | ({ phase: 'live' | 'paused' } & OnAir);

/** The studio's one state, from the form to the end of the live. */
export function useStudio() {
  const { t } = useI18n();
  const navigation = useNavigation();
  const camera = useRef<PublisherHandle>(null);
  const [form, setForm] = useState<StudioForm>(NEW_FORM);
  const [studio, setStudio] = useState<Studio>({ phase: 'setup' });
  const [stats, setStats] = useState<RoomStats | null>(null);
  const [isMuted, setMuted] = useState(false);
  const isGone = useRef(false);

  const isOnAir = studio.phase === 'live' || studio.phase === 'paused';
  const room = isOnAir ? studio.room : null;

  const refuse = (error: unknown) => {
    setStudio({ phase: 'setup' });
    const { code, message } = error instanceof ApiError ? error : new ApiError('');
    if (code === 'subscription_required')
      return Alert.alert('Vay-Live', t('vayLive.studio.alert.paidOnly'), [
        { text: t('vayLive.studio.alert.later'), style: 'cancel' },
        {
          text: t('vayLive.studio.alert.seePlans'),
          onPress: () => openRoute('Subscription'),
        },
      ]);
    Alert.alert(
      t('vayLive.studio.alert.genericError'),
      message || t('vayLive.studio.alert.cantGoLive'),
    );
  };

  const goLive = async () => {
    const problem = missing(form);
    if (problem) return Alert.alert('Vay-Live', t(problem));
    if (studio.phase !== 'setup') return;
    setStudio({ phase: 'starting' });
    try {
      const live = await StudioApi.goLive(
        {
          title: form.title.trim(),
          room_type: form.roomType,
          access_type: form.access,
          password: form.access === 'private' ? form.password.trim() : '',
          visibilita: form.access === 'private' ? 'privato' : 'pubblico',
          restrizioni_eta: form.pegi,
          max_participants: 1000,
        },
        newKey(),
      );
      // Whoever has left meanwhile isn't live behind their own back.
      if (isGone.current) return void StudioApi.endLive(live.room_code);
      if (live.rtmp_url) camera.current?.startStream(live.rtmp_url);
      setStudio({
        phase: 'live',
        room: live.room_code,
        address: live.rtmp_url,
        startedAt: Date.now(),
      });
    } catch (error) {
      if (!isGone.current) refuse(error);
    }
  };

  const end = () => {
    camera.current?.stopStream();
    if (room) void StudioApi.endLive(room);
    setStudio({ phase: 'setup' });
    navigation.goBack();
  };

  const pause = (message = '') => {
    if (studio.phase !== 'live') return;
    setStudio({ ...studio, phase: 'paused' });
    // First the word, so that viewers see a pause and no broken picture.
    StudioApi.pause(studio.room, message, PAUSE_SECONDS)
      .catch(() => {})
      .finally(() => camera.current?.stopStream());
  };

  const resume = async () => {
    if (studio.phase !== 'paused') return;
    camera.current?.startStream(studio.address);
    await StudioApi.resume(studio.room);
    setStudio({ ...studio, phase: 'live' });
  };

  usePoller(
    async (isCurrent) => {
      const now = room && (await LiveApi.roomStats(room));
      // A lost answer leaves the figures as they were.
      if (now && isCurrent()) setStats(now);
    },
    STATS_MS,
    isOnAir,
  );

  // The camera stops in the background anyway: viewers see a pause in place of a frozen picture.
  const pauseInBackground = useEffectEvent(() => pause());
  useEffect(() => onAppState((state) => state === 'background' && pauseInBackground()), []);

  const goBack = useEffectEvent(() => {
    if (isOnAir) end();
    return isOnAir;
  });
  useEffect(() => onBackAction(() => goBack()), []);

  const leave = useEffectEvent(() => {
    isGone.current = true;
    if (room) void StudioApi.endLive(room);
  });
  useEffect(() => {
    isGone.current = false;
    return () => leave();
  }, []);

  return {
    camera,
    form,
    change: (fields: Partial<StudioForm>) => setForm((before) => ({ ...before, ...fields })),
    studio,
    stats,
    isMuted,
    toggleMic: () => setMuted((muted) => !muted),
    goLive,
    end,
    pause,
    resume,
  };
}
