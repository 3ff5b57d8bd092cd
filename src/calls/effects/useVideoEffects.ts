import { useEffect, useRef, useState } from 'react';
import { getAbsoluteMediaUrl } from '../../platform/mediaAddress';
import type { FxMode, FxPreferences } from '../../server/contracts/calls';
import type { FxBackground, FxMask } from '../../server/contracts/store';
import { CallApi } from '../CallApi';
import { liveKitService } from '../liveKitService';
import { useLocalStream } from '../media/useMedia';
import { VideoFxNativeService } from '../VideoFxNativeService';

type Offer = { masks: readonly FxMask[]; backgrounds: readonly FxBackground[] };

const NOTHING: Offer = { masks: [], backgrounds: [] };

const reasonOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

export type VideoEffects = ReturnType<typeof useVideoEffects>;

/** The masks and backgrounds on offer, the choice among them, and its way into the own picture. */
export function useVideoEffects(mode: FxMode, hasVideo: boolean) {
  const tag = mode === 'video' ? '[VideoCall]' : '[MeetingRoom]';
  const stream = useLocalStream();
  const [offer, setOffer] = useState(NOTHING);
  const [isLoading, setLoading] = useState(hasVideo);
  const [choice, setChoice] = useState<FxPreferences>({ id_mask: null, id_background: null });
  /** Whether something here draws them; unknown before there is a picture. */
  const [isDrawn, setDrawn] = useState<boolean | null>(null);

  useEffect(() => {
    if (!hasVideo) return;
    let isOpen = true;
    CallApi.getVideoFxOptions(mode)
      .then(({ masks, backgrounds, preferences }) => {
        if (!isOpen) return;
        setOffer({ masks, backgrounds });
        setChoice(preferences);
      })
      .catch((error) => console.warn(`${tag} loadFxOptions error:`, reasonOf(error)))
      .finally(() => isOpen && setLoading(false));
    return () => {
      isOpen = false;
    };
  }, [mode, hasVideo, tag]);

  const mask = offer.masks.find(({ id_mask }) => id_mask === choice.id_mask);
  const background = offer.backgrounds.find((one) => one.id_background === choice.id_background);
  const maskAddress = getAbsoluteMediaUrl(mask?.url_mask);
  const backgroundAddress = getAbsoluteMediaUrl(background?.url_background);

  useEffect(() => {
    if (!hasVideo) VideoFxNativeService.clearFxAssets();
    if (!hasVideo || !stream) return;
    let isLatest = true;
    const apply = async () => {
      const isRegistered = await VideoFxNativeService.ensureProcessorRegistered();
      if (!isLatest) return;
      setDrawn(isRegistered && liveKitService.setVideoFxProcessorEnabled(true));
      if (!isRegistered) return;
      if (backgroundAddress || maskAddress)
        VideoFxNativeService.setFxAssets(backgroundAddress, maskAddress);
      else VideoFxNativeService.clearFxAssets();
    };
    apply().catch((error) => console.warn(`${tag} Unable to apply native FX:`, reasonOf(error)));
    return () => {
      isLatest = false;
    };
  }, [hasVideo, stream, backgroundAddress, maskAddress, tag]);

  useEffect(() => VideoFxNativeService.clearFxAssets, []);

  // Saves one after the other, so that the latest choice is the one that stays.
  const saving = useRef(Promise.resolve<unknown>(undefined));
  const choose = (change: Partial<FxPreferences>) => {
    const next = { ...choice, ...change };
    setChoice(next);
    saving.current = saving.current.then(() =>
      CallApi.saveVideoFxPreferences({ mode, ...next }).catch((error) =>
        console.warn(`${tag} save effects error:`, reasonOf(error)),
      ),
    );
  };

  return { ...offer, choice, choose, isLoading, isDrawn };
}
