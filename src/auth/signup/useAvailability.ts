import { useEffect, useRef, useState } from 'react';
import { useLatest } from '../../ui/loading/useLatest';
import { postAuth } from '../authRequest';
import { isWorthChecking, PATTERNS, type UniquenessStatus } from './signupRules';

const PAUSE_MS = 600;

const FIELDS = {
  username: { sent: 'pseudo', answered: 'pseudo_utilisateur' },
  email: { sent: 'email', answered: 'email_utilisateur' },
} as const;

type Answer = { errors?: Record<string, unknown> };

/** Looks up, once the person pauses, whether a name or an address is free. */
export function useAvailability(field: keyof typeof FIELDS) {
  const [status, setStatus] = useState<UniquenessStatus>('idle');
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const latest = useLatest();
  useEffect(() => () => clearTimeout(waiting.current), []);

  const checkUniqueness = async (text: string, isCurrent: () => boolean) => {
    if (!PATTERNS[field].test(text)) return setStatus('invalid');
    setStatus('checking');
    const { sent, answered } = FIELDS[field];
    // Whatever goes wrong here is left to the sign-up itself, which judges last.
    const next = await postAuth('ApiCheckUniqueness', { [sent]: text }, { timeoutMs: 10_000 }).then(
      ({ ok, body }): UniquenessStatus => {
        if (!ok) return 'idle';
        return (body as Answer | null)?.errors?.[answered] ? 'taken' : 'available';
      },
      (): UniquenessStatus => 'idle',
    );
    if (isCurrent()) setStatus(next);
  };

  const check = (text: string) => {
    const isCurrent = latest.begin();
    setStatus('idle');
    clearTimeout(waiting.current);
    if (isWorthChecking[field](text))
      waiting.current = setTimeout(() => checkUniqueness(text, isCurrent), PAUSE_MS);
  };
  return { status, check };
}
