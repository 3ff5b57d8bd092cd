import type { TextKey, Translate } from '../i18n';
import { NoAnswerError } from '../platform/http';
import type { FailureRule } from '../server/client';

/** What the back end said in place of an answer. */
export class WalletError extends Error {
  /** The HTTP status of an error; nothing where the refusal itself came as a success. */
  readonly status?: number;
  readonly code?: string;

  constructor(message: string, status?: number, code?: string) {
    super(message);
    this.name = 'WalletError';
    this.status = status;
    this.code = code;
  }
}

/** How every script of the wallet says no. */
export const needsWallet: FailureRule = ({ ok, status, body }) => {
  if (ok && body.success) return;
  const { message, error, error_code: code = error } = body;
  throw new WalletError((message || error || '').trim(), ok ? undefined : status, code?.trim());
};

export type WalletErrorKind = 'session' | 'team' | 'network' | 'other';

/** The account's plan doesn't open the wallet. */
export const WALLET_TEAM_ERROR_CODES = ['wallet_team_required', 'crypto_not_available'];

export function getWalletErrorKind(failure: unknown): WalletErrorKind {
  if (failure instanceof WalletError) {
    const { status, code = '' } = failure;
    if (status === 401) return 'session';
    return status && WALLET_TEAM_ERROR_CODES.includes(code) ? 'team' : 'other';
  }
  return failure instanceof Error && failure.cause instanceof NoAnswerError ? 'network' : 'other';
}

const KIND_TEXTS = {
  session: 'wallet.common.sessionExpired',
  team: 'wallet.accessDenied.teamRequired',
  network: 'wallet.common.networkError',
} as const;

/** The back end says these in English, to the letter. */
const KNOWN_MESSAGES: Record<string, TextKey> = {
  'Insufficient balance': 'wallet.vaycoin.insufficientBalance',
  'Recipient not found': 'wallet.vaycoin.recipientNotFound',
  'Cannot send to yourself': 'wallet.vaycoin.cannotSendToSelf',
  'Invalid recipient or amount': 'wallet.vaycoin.invalidAmount',
};

export function walletErrorMessage(
  t: Translate,
  failure: unknown,
  fallback: TextKey = 'wallet.common.error',
): string {
  const kind = getWalletErrorKind(failure);
  if (kind !== 'other') return t(KIND_TEXTS[kind]);
  const message = failure instanceof Error ? failure.message : '';
  return t((Object.hasOwn(KNOWN_MESSAGES, message) && KNOWN_MESSAGES[message]) || fallback);
}
