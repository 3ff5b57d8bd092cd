import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { ErrorLine } from '../../../ui/form/ErrorLine';
import { COIN_DECIMALS, parseAmount } from '../../../ui/format/money';
import { Icon } from '../../../ui/icons/Icon';
import { DialogButtons } from '../../../ui/layers/DialogButtons';
import { DialogCard } from '../../../ui/layers/DialogCard';
import { TextField } from '../../../ui/TextField';
import { makeStyles, type Theme } from '../../../ui/theme';
import { type PanelProps, usePanel } from '../usePanel';
import { cleanAmount, PRESETS, presetLabel, shownCoins } from './donationRules';
import { useDonation } from './useDonation';

/** Gives coins to the author of a post. */
export function DonationDialog({ visible, onClose }: PanelProps) {
  const { t } = useI18n();
  const recipient = usePanel('donation');
  const [opening, setOpening] = useState({ visible, count: 0 });
  // Each opening starts with an empty amount, and its timer can't close the next one.
  if (visible !== opening.visible) setOpening({ visible, count: opening.count + Number(visible) });
  return (
    <DialogCard
      visible={visible}
      onClose={onClose}
      title={t('screens.reals.donationModal.title')}
      icon="cash-outline"
    >
      {recipient && <Content key={opening.count} {...recipient} onClose={onClose} />}
    </DialogCard>
  );
}

function Content({ id, name, onClose }: { id: number; name: string; onClose: () => void }) {
  const styles = useDonationStyles();
  const { t } = useI18n();
  const [donationAmount, setAmount] = useState('');
  const donation = useDonation(id, onClose);
  const { donationBalance, state, donationError, handleDonate } = donation;
  const units = parseAmount(donationAmount, COIN_DECIMALS);
  const change = (text: string) => {
    setAmount(cleanAmount(text));
    donation.clearError();
  };
  return (
    <>
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      >
        <View style={styles.facts}>
          <View style={styles.fact}>
            <Text style={styles.label}>{t('screens.reals.donationModal.donateTo')}</Text>
            <Text style={styles.name} numberOfLines={1}>
              {name}
            </Text>
          </View>
          <View style={styles.fact}>
            <Text style={styles.label}>{t('screens.reals.donationModal.walletBalance')}</Text>
            <Text style={styles.balance}>
              {shownCoins(donationBalance)}
              <Text style={styles.label}> Vay-Coins</Text>
            </Text>
          </View>
        </View>
        <Text style={styles.label}>{t('screens.reals.donationModal.quickSelect')}</Text>
        <View style={styles.presets}>
          {PRESETS.map((preset) => {
            const isChosen = donationAmount === preset.plain;
            const isTooMuch = preset.units > donationBalance;
            return (
              <Pressable
                key={preset.plain}
                onPress={() => change(preset.plain)}
                disabled={isTooMuch}
                role="button"
                aria-pressed={isChosen}
                aria-disabled={isTooMuch}
                style={({ pressed }) => [
                  styles.preset,
                  isChosen && styles.chosen,
                  isTooMuch && styles.disabled,
                  pressed && styles.pressed,
                ]}
              >
                <Text style={[styles.presetText, isChosen && styles.chosenText]}>
                  {presetLabel(preset.units)}
                </Text>
              </Pressable>
            );
          })}
        </View>
        <TextField
          label={t('screens.reals.donationModal.customAmount')}
          icon="cash-outline"
          value={donationAmount}
          onChangeText={change}
          maxLength={10}
          keyboardType="decimal-pad"
          placeholder="0.00"
        />
        <ErrorLine text={donationError} />
        <View aria-live="polite" style={state === 'success' && styles.success}>
          {state === 'success' && (
            <>
              <Icon name="checkmark-circle" size={20} style={styles.successText} />
              <Text style={styles.successText}>{t('screens.reals.donationModal.success')}</Text>
            </>
          )}
        </View>
      </ScrollView>
      <DialogButtons
        buttons={[
          { title: t('screens.reals.donationModal.cancel'), kind: 'quiet', onPress: onClose },
          {
            title: `Send ${shownCoins(units ?? 0)} Vay-Coins`,
            onPress: () => handleDonate(units),
            busy: state === 'busy',
            disabled:
              state !== 'open' || !donationAmount || units === 0 || (units ?? 0) > donationBalance,
          },
        ]}
      />
    </>
  );
}

const createDonationStyles = ({ isDark, colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    scroll: { flexGrow: 0, flexShrink: 1 },
    content: { gap: spacing.md },
    facts: {
      borderRadius: 16,
      padding: spacing.lg,
      gap: spacing.md,
      backgroundColor: colors.surface2,
    },
    fact: { gap: 2 },
    label: {
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.medium,
    },
    name: {
      color: colors.text,
      fontSize: fontSize.lg,
      lineHeight: 24,
      fontWeight: fontWeight.semibold,
    },
    balance: {
      color: colors.text,
      fontSize: fontSize.xxl,
      lineHeight: 30,
      fontWeight: fontWeight.bold,
      fontVariant: ['tabular-nums'],
    },
    presets: { flexDirection: 'row', gap: 6 },
    preset: {
      flex: 1,
      minHeight: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 22,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.surface2,
    },
    chosen: { backgroundColor: colors.primary, borderColor: colors.primary },
    disabled: { opacity: 0.4 },
    pressed: { opacity: 0.75 },
    presetText: {
      color: colors.text,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.semibold,
      fontVariant: ['tabular-nums'],
    },
    chosenText: { color: colors.textInverse },
    success: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    successText: {
      color: isDark ? colors.successLight : colors.successDark,
      fontSize: fontSize.base,
      fontWeight: fontWeight.semibold,
    },
  });

const useDonationStyles = makeStyles(createDonationStyles);
