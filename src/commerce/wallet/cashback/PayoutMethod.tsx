import { useState } from 'react';
import { Alert, Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import type { CashbackStats, PayoutMethod as Method } from '../../../server/contracts/cashback.ts';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/icons/Icon';
import { useAction } from '../../../ui/loading/useAction';
import { useCardStyles } from '../../../ui/rows/Card';
import { TextField } from '../../../ui/TextField';
import { makeStyles, type Theme } from '../../../ui/theme';
import { methodOf, savePayout } from './CashbackApi';

type Props = { stats: CashbackStats; onSaved: () => void };

const CHOICES = [
  ['paypal', 'wallet.cashback.methodPayPal', 'logo-paypal'],
  ['none', 'wallet.cashback.methodNone', 'close-circle-outline'],
] as const;

/** How payouts come. Lightning is for those who have it already; nobody new is offered it. */
export function PayoutMethod({ stats, onSaved }: Props) {
  const card = useCardStyles();
  const styles = usePayoutMethodStyles();
  const { t } = useI18n();
  const stored = methodOf(stats);
  const [method, setMethod] = useState<Method>(stored);
  const [address, setAddress] = useState(stats.lightningAddress);
  const hasChanged =
    method !== stored || (method === 'btc' && address.trim() !== stats.lightningAddress);

  const save = useAction(async () => {
    try {
      await savePayout(method, address.trim());
    } catch (error) {
      console.error('Error saving payout method:', error);
      return Alert.alert(t('wallet.common.error'), t('wallet.common.retry'));
    }
    onSaved();
    Alert.alert(t('wallet.cashback.saved'));
  });

  return (
    <>
      <View style={styles.choices} role="radiogroup" aria-label={t('wallet.cashback.payoutMethod')}>
        {CHOICES.map(([choice, name, icon]) => {
          const isChosen = choice === method;
          return (
            <Pressable
              key={choice}
              onPress={() => setMethod(choice)}
              role="radio"
              aria-checked={isChosen}
              style={({ pressed }) => [
                card.surface,
                styles.choice,
                isChosen && styles.chosen,
                pressed && styles.pressed,
              ]}
            >
              <Icon name={icon} size={28} style={[styles.text, isChosen && styles.good]} />
              <Text style={[styles.text, isChosen && styles.good]}>{t(name)}</Text>
              {isChosen && (
                <Icon name="checkmark-circle" size={20} style={[styles.tick, styles.good]} />
              )}
            </Pressable>
          );
        })}
      </View>
      {method === 'btc' && (
        <TextField
          label={t('wallet.cashback.lightningAddress')}
          placeholder={t('wallet.cashback.lightningPlaceholder')}
          value={address}
          onChangeText={setAddress}
          autoCapitalize="none"
          autoCorrect={false}
          keyboardType="email-address"
        />
      )}
      {hasChanged && (
        <Button
          title={t('wallet.cashback.saveSettings')}
          busy={save.isBusy}
          onPress={() => void save.run()}
        />
      )}
    </>
  );
}

const createPayoutMethodStyles = ({ isDark, colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    choices: { flexDirection: 'row', gap: spacing.md },
    choice: { flex: 1, alignItems: 'center', gap: spacing.sm, padding: spacing.lg },
    chosen: { borderColor: '#22c55e', backgroundColor: 'rgba(34, 197, 94, 0.08)' },
    pressed: { opacity: 0.75 },
    text: {
      color: colors.textMuted,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    good: { color: isDark ? '#4ade80' : colors.successDark },
    tick: { position: 'absolute', top: spacing.sm, right: spacing.sm },
  });

const usePayoutMethodStyles = makeStyles(createPayoutMethodStyles);
