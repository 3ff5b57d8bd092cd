import { useRef, useState } from 'react';
import { Alert, ScrollView, StyleSheet, Text } from 'react-native';
import { useI18n } from '../../i18n';
import { newKey } from '../../platform/newKey';
import { Button } from '../../ui/Button';
import { AmountField } from '../../ui/form/AmountField';
import { ErrorLine } from '../../ui/form/ErrorLine';
import { COIN_DECIMALS, formatUnits, toDecimal, toUnits } from '../../ui/format/money';
import { Sheet } from '../../ui/layers/Sheet';
import { useAction } from '../../ui/loading/useAction';
import { TextField } from '../../ui/TextField';
import { makeStyles, type Theme } from '../../ui/theme';
import { SignInAgainButton } from '../SignInAgainButton';
import { VayCoinApi } from '../VayCoinApi';
import { getWalletErrorKind, walletErrorMessage } from '../walletFailure';

type Props = {
  visible: boolean;
  onClose: () => void;
  balance: number;
  onSent: () => void;
};

/** Sends coins to somebody by their user name. What was typed stays until it has been sent. */
export function SendVayCoinSheet({ visible, onClose, balance, onSent }: Props) {
  const styles = useSendVayCoinSheetStyles();
  const { t } = useI18n();
  const [recipient, setRecipient] = useState('');
  const [amount, setAmount] = useState<{ text: string; units: number | null }>(NOTHING);
  const [isSignedOut, setSignedOut] = useState(false);
  const press = usePress();
  const available = toUnits(balance, COIN_DECIMALS) ?? 0;

  const { run, isBusy, error, clearError } = useAction(async () => {
    setSignedOut(false);
    const { units } = amount;
    if (!units) throw new Error(t('wallet.vaycoin.invalidAmount'));
    if (units > available) throw new Error(t('wallet.vaycoin.insufficientBalance'));
    const key = press.keyFor(`${recipient} ${units}`);
    try {
      await VayCoinApi.send(recipient, Number(toDecimal(units, COIN_DECIMALS)), key);
    } catch (failure) {
      const kind = getWalletErrorKind(failure);
      if (kind !== 'network') press.end();
      setSignedOut(kind === 'session');
      throw new Error(walletErrorMessage(t, failure, 'wallet.vaycoin.sendError'));
    }
    press.end();
  });
  const send = async () => {
    if (!(await run())) return;
    setRecipient('');
    setAmount(NOTHING);
    onClose();
    onSent();
    Alert.alert(t('common.success'), t('wallet.vaycoin.sendSuccess'));
  };

  return (
    <Sheet visible={visible} onClose={onClose} title={t('wallet.vaycoin.sendTitle')}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <TextField
          label={t('wallet.vaycoin.recipient')}
          placeholder={t('wallet.vaycoin.recipientPlaceholder')}
          value={recipient}
          onChangeText={(text) => {
            setRecipient(text);
            clearError();
          }}
          autoCapitalize="none"
          autoCorrect={false}
        />
        <AmountField
          label={t('wallet.vaycoin.amount')}
          placeholder="0.00"
          unit="VYC"
          decimals={COIN_DECIMALS}
          value={amount.text}
          onChange={(text, units) => {
            setAmount({ text, units });
            clearError();
          }}
        />
        <Text style={styles.available}>
          {`${t('wallet.vaycoin.availableBalance')}: ${formatUnits(available, COIN_DECIMALS, { thousands: '' })} VYC`}
        </Text>
        <ErrorLine text={error} />
        {isSignedOut && error && <SignInAgainButton />}
        <Button
          title={t('wallet.vaycoin.sendNow')}
          icon="paper-plane"
          busy={isBusy}
          disabled={!recipient.trim() || !amount.text.trim()}
          onPress={() => void send()}
        />
      </ScrollView>
    </Sheet>
  );
}

const NOTHING = { text: '', units: null };

/**
 * A payment whose answer got lost may have gone through. Pressed again with the same content it
 * keeps its key, and the back end sends it once; any answer ends it.
 */
function usePress() {
  const last = useRef<{ content: string; key: string } | null>(null);
  return {
    keyFor: (content: string) => {
      if (last.current?.content !== content) last.current = { content, key: newKey() };
      return last.current.key;
    },
    end: () => {
      last.current = null;
    },
  };
}

const createSendVayCoinSheetStyles = ({ colors, spacing, fontSize }: Theme) =>
  StyleSheet.create({
    form: { gap: spacing.md, paddingBottom: spacing.sm },
    available: {
      color: colors.textSecondary,
      fontSize: fontSize.md,
      lineHeight: 20,
      fontVariant: ['tabular-nums'],
    },
  });

const useSendVayCoinSheetStyles = makeStyles(createSendVayCoinSheetStyles);
