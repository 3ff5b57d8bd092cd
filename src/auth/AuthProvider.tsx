import {
  createContext,
  type PropsWithChildren,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useState,
} from 'react';
import { clearSessionStorage } from '../platform/browserStorage';
import { googleSignIn } from '../platform/googleSignIn';
import { keyValueStore } from '../platform/keyValueStore';
import { endSessionServices, readToken, TOKEN_KEY, USER_KEY } from '../platform/session';
import { startValue } from '../platform/startValues';
import type { UserRecord } from '../platform/userRecord';
import { ask } from '../server/ask';
import { PushManager } from './PushManager';

export type AuthContextValue = {
  isAuthenticated: boolean;
  token: string | null;
  user: UserRecord | null;
  signIn: (token: string, user?: UserRecord) => Promise<void>;
  signOut: () => Promise<void>;
};

type Session = Pick<AuthContextValue, 'isAuthenticated' | 'token' | 'user'>;

const SIGNED_OUT: Session = { isAuthenticated: false, token: null, user: null };

const AuthContext = createContext<AuthContextValue | null>(null);

/** Only a refusal ends a stored session; without an answer the person stays signed in. */
async function isRefused(token: string): Promise<boolean> {
  try {
    const options = { token, timeoutMs: 10_000 };
    const { status, ok, body } = await ask('GET', '/profile/ApiProfile.php', 'info', {}, options);
    if (!ok) return status === 401;
    return body?.status !== 200 && body?.success !== true;
  } catch {
    return false;
  }
}

async function readUser(): Promise<UserRecord | null> {
  try {
    return JSON.parse((await keyValueStore.get(USER_KEY)) ?? 'null');
  } catch (error) {
    console.error('Error fetching user data:', error);
    return null;
  }
}

async function loadSession(): Promise<Session> {
  const token = await readToken();
  if (!token) return SIGNED_OUT;
  if (!(await isRefused(token))) return { isAuthenticated: true, token, user: await readUser() };
  await keyValueStore.remove(TOKEN_KEY);
  await keyValueStore.remove(USER_KEY);
  clearSessionStorage();
  return SIGNED_OUT;
}

export async function storeSession(token: string, user?: UserRecord) {
  await keyValueStore.set(TOKEN_KEY, token);
  if (user) await keyValueStore.set(USER_KEY, JSON.stringify(user));
  else await keyValueStore.remove(USER_KEY);
}

/** Each step runs whatever became of the one before, so that no token stays on the device. */
async function closeSession(heldToken: string | null) {
  const steps = [
    () => PushManager.stop(),
    async () => {
      const token = heldToken ?? (await readToken());
      if (!token) return;
      const options = { token, timeoutMs: 5000 };
      await ask('POST', '/auth/ApiLogin.php', 'POST', {}, options).catch(() => {});
    },
    endSessionServices,
    () => keyValueStore.remove(TOKEN_KEY),
    () => keyValueStore.remove(USER_KEY),
    () => keyValueStore.removeAll(),
    async () => clearSessionStorage(),
    () => googleSignIn.signOut().catch(() => {}),
  ];
  for (const step of steps)
    try {
      await step();
    } catch (error) {
      console.error('Error during logout:', error);
    }
}

type Props = PropsWithChildren<{
  /** Covers everything while the back end is asked: at the start, and during a sign-out. */
  cover?: ReactNode;
}>;

/** Holds the session. Nothing below it shows until the stored one was checked. */
export function AuthProvider({ children, cover }: Props) {
  const [session, setSession] = useState(SIGNED_OUT);
  const [isChecked, setChecked] = useState(() => !startValue(TOKEN_KEY));
  const [isEnding, setEnding] = useState(false);

  useEffect(() => {
    if (isChecked) return;
    loadSession()
      .then(setSession, (error: unknown) => console.error('Error reading the session:', error))
      .finally(() => setChecked(true));
  }, [isChecked]);

  const signIn = useCallback(async (token: string, user?: UserRecord) => {
    try {
      await storeSession(token, user);
      setSession({ isAuthenticated: true, token, user: user ?? null });
    } catch (error) {
      console.error('Error storing the session:', error);
    }
  }, []);

  const { token } = session;
  const signOut = useCallback(async () => {
    setEnding(true);
    await closeSession(token);
    setSession(SIGNED_OUT);
    setEnding(false);
  }, [token]);

  const value = useMemo(() => ({ ...session, signIn, signOut }), [session, signIn, signOut]);
  return (
    <AuthContext value={value}>
      {isChecked && children}
      {(!isChecked || isEnding) && cover}
    </AuthContext>
  );
}

export function useAuth(): AuthContextValue {
  const value = useContext(AuthContext);
  if (!value) throw new Error('useAuth must be used within an AuthProvider');
  return value;
}
