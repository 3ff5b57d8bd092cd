import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import { Icon } from '../../ui/icons/Icon';
import { ContentState } from '../../ui/loading/ContentState';
import { useListLoad } from '../../ui/loading/useListLoad';
import { openRoute } from '../../ui/navigation/navigate';
import { Card } from '../../ui/rows/Card';
import { makeStyles, type Theme } from '../../ui/theme';
import { GOLD, goldText } from '../gold';
import { VayCoinApi } from '../VayCoinApi';
import { WalletFailure } from '../WalletFailure';
import { getWalletErrorKind } from '../walletFailure';
import { CoinAmount } from './CoinAmount';
import { formatVyc } from './coinAmount';

/** What people see whose plan has no wallet: what rests there, and the way to it. */
export function ClosedWallet() {
  const styles = useClosedWalletStyles();
  const { t } = useI18n();
  const { data, failure } = useListLoad(VayCoinApi.getWallet, {
    name: 'wallet',
    failedText: t('wallet.common.error'),
  });
  return (
    <View style={styles.content}>
      <View style={styles.disc}>
        <Icon name="lock-closed" size={44} color={GOLD} />
      </View>
      <Text style={styles.text}>{t('wallet.accessDenied.teamRequired')}</Text>
      {getWalletErrorKind(failure) !== 'team' && (
        <Card style={styles.card}>
          <Text style={styles.label}>{t('wallet.accessDenied.readOnlyBalance')}</Text>
          {data ? (
            <View>
              <CoinAmount
                amount={data.wallet.balance}
                style={styles.balance}
                fineStyle={styles.fine}
                codeStyle={styles.code}
              />
              <Text style={styles.label}>{`${formatVyc(data.wallet.balanceEur, 2)} EUR`}</Text>
            </View>
          ) : failure ? (
            <WalletFailure failure={failure} />
          ) : (
            <ContentState state="loading" />
          )}
        </Card>
      )}
      <Button title={t('screens.subscription.title')} onPress={() => openRoute('Subscription')} />
    </View>
  );
}

const createClosedWalletStyles = (theme: Theme) => {
  const { colors, spacing, fontSize, fontWeight } = theme;
  return StyleSheet.create({
    content: { gap: spacing.xl, paddingTop: spacing.xl },
    disc: {
      width: 96,
      height: 96,
      alignSelf: 'center',
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 48,
      backgroundColor: 'rgba(212, 175, 55, 0.12)',
    },
    text: {
      alignSelf: 'center',
      maxWidth: 320,
      color: colors.text,
      fontSize: fontSize.lg,
      lineHeight: 26,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
    },
    card: { gap: spacing.sm },
    label: { color: colors.textSecondary, fontSize: fontSize.md, lineHeight: 20 },
    balance: {
      color: goldText(theme),
      fontSize: 28,
      lineHeight: 36,
      fontWeight: fontWeight.bold,
    },
    fine: { fontSize: fontSize.base, fontWeight: fontWeight.medium },
    code: { fontSize: fontSize.base },
  });
};

const useClosedWalletStyles = makeStyles(createClosedWalletStyles);
