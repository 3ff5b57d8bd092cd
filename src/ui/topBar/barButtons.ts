import type { IconName } from '../icons/Icon';

export type BarAction = 'back' | 'home' | 'camera' | 'notifications';
export type BarButton = { icon: IconName; action: BarAction };

const BACK: BarButton = { icon: 'arrow-back', action: 'back' };
const HOME: BarButton = { icon: 'home-outline', action: 'home' };
const BELL: BarButton = { icon: 'notifications-outline', action: 'notifications' };

type Sides = { left: BarButton; right: BarButton };

const PROFILE_BAR: Sides = { left: BACK, right: BELL };

const BARS: Record<string, Sides> = {
  Reals: { left: { icon: 'camera-outline', action: 'camera' }, right: BELL },
  ProfileMain: PROFILE_BAR,
  Profile: PROFILE_BAR,
  UserProfile: PROFILE_BAR,
  Settings: PROFILE_BAR,
  Privacy: PROFILE_BAR,
  EditProfile: PROFILE_BAR,
  Help: PROFILE_BAR,
};

/** The two buttons of a bar by its route key; other screens have back (or home) and home. */
export const barButtons = (routeKey: string, showBackButton: boolean): Sides =>
  Object.hasOwn(BARS, routeKey) && BARS[routeKey]
    ? BARS[routeKey]
    : { left: showBackButton ? BACK : HOME, right: HOME };
