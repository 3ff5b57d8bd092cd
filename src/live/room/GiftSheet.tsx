import { useRef, useState } from 'react';
import { Alert, StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import { newKey } from '../../platform/newKey';
import { ApiError } from '../../server/client';
import { Button } from '../../ui/Button';
import { AmountField } from '../../ui/form/AmountField';
import { ErrorLine } from '../../ui/form/ErrorLine';
import { COIN_DECIMALS, toDecimal } from '../../ui/format/money';
import { Sheet } from '../../ui/layers/Sheet';
import { useAction } from '../../ui/loading/useAction';
import { LiveChatApi } from '../LiveChatApi';

const PRESETS = [1, 5, 10, 50];

type Props = { room: string; visible: boolean; onClose: () => void; onGiven: () => void };

/** Coins for the streamer. A gift whose answer was lost is the same gift when pressed again. */
export function GiftSheet({ room, visible, onClose, onGiven }: Props) {
  const { t } = useI18n();
  const [amount, setAmount] = useState<{ text: string; units: number | null }>({
    text: '',
    units: null,
  });
  const press = useRef({ amount: 0, key: '' });

  const give = useAction(async (coins: number) => {
    if (press.current.amount !== coins) press.current = { amount: coins, key: newKey() };
    try {
      await LiveChatApi.donate(room, coins, press.current.key);
    } catch (error) {
      if (!(error instanceof ApiError) || !error.code) throw error;
      press.current = { amount: 0, key: '' };
      if (error.code === 'self_donate')
        return Alert.alert(t('vayLive.chat.selfDonateTitle'), t('vayLive.chat.selfDonateMsg'));
      if (error.code === 'insufficient_vay_coin')
        return Alert.alert(
          t('vayLive.chat.insufficientTitle'),
          t('vayLive.chat.insufficientMsg', { balance: error.refusal?.balance ?? 0 }),
        );
      throw new ApiError(t('vayLive.chat.donateFailed'));
    }
    press.current = { amount: 0, key: '' };
    setAmount({ text: '', units: null });
    onClose();
    onGiven();
  });

  const { units } = amount;
  return (
    <Sheet visible={visible} onClose={onClose} title={t('vayLive.chat.donateTitle')}>
      <View style={styles.content}>
        <View style={styles.presets}>
          {PRESETS.map((coins) => (
            <View key={coins} style={styles.preset}>
              <Button
                kind="quiet"
                title={`${coins} VC`}
                disabled={give.isBusy}
                onPress={() => void give.run(coins)}
              />
            </View>
          ))}
        </View>
        <AmountField
          label={t('vayLive.chat.donateCustom')}
          value={amount.text}
          onChange={(text, typed) => setAmount({ text, units: typed })}
          decimals={COIN_DECIMALS}
          unit="VC"
        />
        <ErrorLine text={give.error} />
        <Button
          title={t('vayLive.chat.donateBtn')}
          busy={give.isBusy}
          disabled={!units}
          onPress={() => units && void give.run(Number(toDecimal(units, COIN_DECIMALS)))}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, padding: 16 },
  presets: { flexDirection: 'row', gap: 8 },
  preset: { flex: 1 },
});
