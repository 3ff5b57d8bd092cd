import { NoAnswerError } from '../platform/http';
import { getWalletErrorKind, needsWallet, walletErrorMessage } from './walletFailure';

const failureOf = (status: number, body: object) => {
  try {
    needsWallet({ ok: status < 300, status, body });
  } catch (failure) {
    return failure;
  }
  return undefined;
};

test.each([
  [401, { error: 'wallet_team_required' }, 'session', 'wallet.common.sessionExpired'],
  [403, { error: ' crypto_not_available ' }, 'team', 'wallet.accessDenied.teamRequired'],
  [200, { error: 'wallet_team_required' }, 'other', 'wallet.common.error'],
  [200, { message: ' Recipient not found ' }, 'other', 'wallet.vaycoin.recipientNotFound'],
  [200, { message: 'recipient not found' }, 'other', 'wallet.common.error'],
  [500, 'A page', 'other', 'wallet.common.error'],
])('%i with %j is of the kind %s', (status, body, kind, text) => {
  const failure = failureOf(status, body as object);
  expect(getWalletErrorKind(failure)).toBe(kind);
  expect(walletErrorMessage((key) => key, failure)).toBe(text);
});

test('no answer blames the network, and anything else uses the own text', () => {
  const silent = new Error('Network error');
  silent.cause = new NoAnswerError('network');
  expect(getWalletErrorKind(silent)).toBe('network');
  expect(walletErrorMessage((key) => key, null, 'wallet.vaycoin.sendError')).toBe(
    'wallet.vaycoin.sendError',
  );
});
