import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import type { GoogleProfile } from '../platform/userRecord';
import type { AuthRoutes } from '../ui/navigation/routes';
import { storeSession, useAuth } from './AuthProvider';
import { PushManager } from './PushManager';
import type { AuthReply } from './records';

export const useAuthNavigation = () => useNavigation<NavigationProp<AuthRoutes>>();

type AuthNavigation = ReturnType<typeof useAuthNavigation>;

/** Puts a screen in the place of all others, so that back doesn't lead into a finished step. */
export const startOver = <Name extends keyof AuthRoutes>(
  navigation: AuthNavigation,
  name: Name,
  params: AuthRoutes[Name],
) => navigation.reset({ index: 0, routes: [{ name, params }] });

/** What every step in progress hands to the next one. */
export const stepParams = ({ temp_token = '', user_id = '', username }: AuthReply) => ({
  temp_token,
  user_id,
  username,
});

/** Follows a first factor to the PIN or to the e-mailed code, whichever the back end chose. */
export function openSecondStep(navigation: AuthNavigation, reply: AuthReply, email: string) {
  const step = stepParams(reply);
  if (reply.next_step === 'pin') {
    const { profilePhoto, profile_photo_url } = reply;
    navigation.navigate('PinEntry', { ...step, profilePhoto, profile_photo_url, email });
  }
  if (reply.next_step === 'email_code') {
    const { email_masked, code_expires_in, google_profile } = reply;
    navigation.navigate('VerificationCode', {
      ...step,
      email_masked,
      code_expires_in,
      google_profile,
    });
  }
}

/** Null and an empty text count as 0, as in a number; a record without the field is complete. */
export const isProfileMissing = (user: AuthReply['user']) =>
  !!user && Number(user.finalise_profile) === 0;

type Ending = {
  google_profile?: GoogleProfile;
  /** Registers the device for push at once instead of at the next return to the app. */
  withPush?: boolean;
};

/**
 * The end of every sign-in: into the app, or first to the profile that is still missing. Nothing
 * is stored in that case, so whoever leaves there has to sign in again.
 */
export function useCompleteSignIn() {
  const navigation = useAuthNavigation();
  const { signIn } = useAuth();
  return async ({ token = '', user }: AuthReply, { google_profile, withPush }: Ending = {}) => {
    if (user && isProfileMissing(user))
      return startOver(navigation, 'FinalizeProfile', { token, user, google_profile });
    if (withPush) {
      // The registration reads the stored token.
      await storeSession(token, user);
      void PushManager.syncFromAuth().catch(() => {});
    }
    await signIn(token, user);
  };
}

/** Does something a while after `isDue`, unless the screen has gone by then. */
export function useLater(isDue: boolean, delayMs: number, action: () => void) {
  const act = useEffectEvent(action);
  useEffect(() => {
    if (!isDue) return;
    const timer = setTimeout(act, delayMs);
    return () => clearTimeout(timer);
  }, [isDue, delayMs]);
}

/**
 * A step whose session has ended shows why and then leads back to a fresh sign-in, whatever is typed
 * meanwhile. The answered function takes the code of every refusal.
 */
export function useExpiry() {
  const navigation = useAuthNavigation();
  const [isExpired, setExpired] = useState(false);
  useLater(isExpired, 2000, () => startOver(navigation, 'Login', undefined));
  return (code: string | undefined) => {
    if (code === 'session_expired' || code === 'invalid_session') setExpired(true);
  };
}

/** Closes everything above the sign-in form, which keeps what was typed in it. */
export function useReturnToLogin() {
  const navigation = useAuthNavigation();
  return () => navigation.navigate('Login', undefined, { pop: true });
}
