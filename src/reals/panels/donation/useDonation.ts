import { useEffect, useRef, useState } from 'react';
import { NoAnswerError } from '../../../platform/http';
import { createPresses } from '../../../server/presses';
import { COIN_DECIMALS, toUnits } from '../../../ui/format/money';
import { failureText } from '../../../ui/loading/failureText';
import { useLatest } from '../../../ui/loading/useLatest';
import { RealsApi } from '../../RealsApi';
import { toCoins } from './donationRules';

const CLOSES_AFTER_MS = 2000;

const coins = (amount: unknown) => toUnits(amount as number, COIN_DECIMALS) ?? 0;

/** The last balance that was read: the next opening starts from it. */
let lastBalance = 0;

/** Outlives the panel: whoever opens it again after a lost answer repeats that gift. */
const asPress = createPresses();

/**
 * One gift to one author; made anew at each opening. Amounts are whole smallest units of a coin.
 *
 * An answer that got lost may have moved the coins. So the balance is read before anything is said;
 * where that fails too, the same gift sent again is one press, which the back end carries out once.
 */
export function useDonation(recipient_id: number, onDone: () => void) {
  const latest = useLatest();
  const [donationBalance, setBalance] = useState(lastBalance);
  const [state, setState] = useState<'open' | 'busy' | 'success'>('open');
  const [donationError, setDonationError] = useState('');
  const isRunning = useRef(false);

  const show = (balance: number) => {
    lastBalance = balance;
    setBalance(balance);
  };

  const fetchWalletBalance = async () => {
    const balance = coins((await RealsApi.read('wallet')).wallet);
    show(balance);
    return balance;
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: once an opening
  useEffect(() => {
    fetchWalletBalance().catch((failure: unknown) =>
      console.error('Error fetching wallet:', failureText(failure, '')),
    );
  }, []);

  const send = async (units: number) => {
    const before = donationBalance;
    const gift = { recipient_id, amount: toCoins(units) };
    const ask = () =>
      asPress(`${recipient_id} ${units}`, (key) => RealsApi.write('donate', gift, { key }));
    try {
      show(coins((await ask()).new_wallet_balance));
    } catch (failure) {
      const isLost = failure instanceof Error && failure.cause instanceof NoAnswerError;
      if (!isLost || (await fetchWalletBalance()) !== before - units) throw failure;
      // The coins have moved: the repeat only fetches the answer, and so ends this press.
      await ask().catch(() => {});
    }
  };

  const handleDonate = async (units: number | null) => {
    if (isRunning.current) return;
    if (!units) return setDonationError('Please enter a valid amount');
    if (units > donationBalance) return setDonationError('Insufficient funds');
    isRunning.current = true;
    setState('busy');
    setDonationError('');
    const isCurrent = latest.begin();
    try {
      await send(units);
      setState('success');
      // A second tap must not become a second gift: the panel is done now.
      setTimeout(() => isCurrent() && onDone(), CLOSES_AFTER_MS);
    } catch (failure) {
      setState('open');
      setDonationError(failureText(failure, 'Donation failed'));
      isRunning.current = false;
    }
  };

  return {
    donationBalance,
    state,
    donationError,
    clearError: () => setDonationError(''),
    handleDonate,
  };
}
