import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { ContentState } from '../../ui/loading/ContentState';
import { useListLoad } from '../../ui/loading/useListLoad';
import { openRoute } from '../../ui/navigation/navigate';
import { Card } from '../../ui/rows/Card';
import { Heading } from '../../ui/rows/Heading';
import { makeStyles, type Theme } from '../../ui/theme';
import { goldText } from '../gold';
import { VayCoinApi } from '../VayCoinApi';
import { BalanceCard } from './BalanceCard';
import { CoinFacts } from './CoinFacts';
import { formatVyc, signedVyc } from './coinAmount';
import { listed, MovementRow } from './MovementRow';
import { MovementsSheet } from './MovementsSheet';
import { ReceiveVayCoinSheet } from './ReceiveVayCoinSheet';
import { SendVayCoinSheet } from './SendVayCoinSheet';

type Props = {
  /** Changes when somebody asks for fresh figures. */
  pulls: number;
  onOpenOptions: () => void;
  username: string;
};

/** Balance, price, the last 30 days and the latest movements. */
export function VayCoinTab({ pulls, onOpenOptions, username }: Props) {
  const styles = useVayCoinTabStyles();
  const { t } = useI18n();
  const [sheet, setSheet] = useState<'send' | 'receive' | 'movements' | null>(null);
  const closeSheet = () => setSheet(null);
  const { data, failure, reload } = useListLoad(VayCoinApi.getWallet, {
    name: 'wallet',
    failedText: t('wallet.common.error'),
    subject: pulls,
  });
  if (!data && !failure) return <ContentState state="loading" />;

  const { wallet, transactions = [] } = data ?? {};
  const { sent = 0, received = 0, net = 0 } = wallet?.stats30d ?? {};
  const movements = listed(transactions);
  return (
    <>
      <BalanceCard
        wallet={wallet}
        failure={failure}
        actions={[
          { title: t('wallet.vaycoin.send'), icon: 'paper-plane', onPress: () => setSheet('send') },
          {
            title: t('wallet.vaycoin.receive'),
            icon: 'qr-code-outline',
            onPress: () => setSheet('receive'),
          },
          {
            title: t('wallet.vaycoin.buy'),
            icon: 'cart-outline',
            onPress: () => openRoute('BuyVayCoin'),
          },
          { title: 'Options', icon: 'settings-outline', onPress: onOpenOptions },
        ]}
      />
      <Card style={styles.priceCard}>
        <Text style={styles.priceLabel}>{t('wallet.vaycoin.currentPrice')}</Text>
        <Text style={styles.price}>{`${formatVyc(wallet?.price, 4)} EUR`}</Text>
      </Card>
      <Heading title={t('wallet.vaycoin.stats30d')} />
      <View style={styles.figures}>
        <Figure
          name={t('wallet.vaycoin.sent')}
          value={`${formatVyc(sent, 0)} VYC`}
          icon="arrow-up"
          kind="out"
        />
        <Figure
          name={t('wallet.vaycoin.received')}
          value={`${formatVyc(received, 0)} VYC`}
          icon="arrow-down"
          kind="in"
        />
        <Figure
          name={t('wallet.vaycoin.netChange')}
          value={signedVyc(net)}
          icon="trending-up"
          kind="gold"
          valueKind={net >= 0 ? 'in' : 'out'}
        />
      </View>
      <Heading
        title={t('wallet.vaycoin.recentTx')}
        action={{ title: t('wallet.vaycoin.viewAll'), onPress: () => setSheet('movements') }}
      />
      {movements.length > 0 ? (
        <Card style={styles.movements}>
          {movements.map((movement, place) => (
            <View key={movement.id} style={place > 0 && styles.ruled}>
              <MovementRow movement={movement} />
            </View>
          ))}
        </Card>
      ) : (
        // Without an answer nobody knows whether there are any.
        data && (
          <ContentState state="empty" icon="receipt-outline" title={t('wallet.vaycoin.noTx')} />
        )
      )}
      <CoinFacts />
      <SendVayCoinSheet
        visible={sheet === 'send'}
        onClose={closeSheet}
        balance={wallet?.balance ?? 0}
        onSent={reload}
      />
      <ReceiveVayCoinSheet visible={sheet === 'receive'} onClose={closeSheet} username={username} />
      <MovementsSheet visible={sheet === 'movements'} onClose={closeSheet} />
    </>
  );
}

type Kind = 'in' | 'out' | 'gold';

type FigureProps = { name: string; value: string; icon: IconName; kind: Kind; valueKind?: Kind };

function Figure({ name, value, icon, kind, valueKind }: FigureProps) {
  const styles = useVayCoinTabStyles();
  return (
    <Card style={styles.figure}>
      <View style={styles.figureHead}>
        <View style={[styles.disc, styles[`${kind}Tint`]]}>
          <Icon name={icon} size={14} style={styles[kind]} />
        </View>
        <Text style={styles.figureName}>{name}</Text>
      </View>
      <Text style={[styles.figureValue, valueKind && styles[valueKind]]}>{value}</Text>
    </Card>
  );
}

const createVayCoinTabStyles = (theme: Theme) => {
  const { isDark, colors, spacing, fontSize, fontWeight } = theme;
  return StyleSheet.create({
    priceCard: { flexDirection: 'row', alignItems: 'center' },
    priceLabel: { flex: 1, color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
    price: {
      color: goldText(theme),
      fontSize: fontSize.lg,
      lineHeight: 24,
      fontWeight: fontWeight.bold,
      fontVariant: ['tabular-nums'],
    },
    figures: { flexDirection: 'row', gap: spacing.sm },
    figure: { flex: 1, gap: spacing.sm, padding: spacing.md },
    figureHead: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
    disc: {
      width: 26,
      height: 26,
      borderRadius: 13,
      alignItems: 'center',
      justifyContent: 'center',
    },
    in: { color: isDark ? colors.success : colors.successDark },
    out: { color: isDark ? colors.errorLight : colors.errorDark },
    gold: { color: goldText(theme) },
    inTint: { backgroundColor: 'rgba(34, 197, 94, 0.1)' },
    outTint: { backgroundColor: 'rgba(239, 68, 68, 0.1)' },
    goldTint: { backgroundColor: 'rgba(212, 175, 55, 0.1)' },
    figureName: {
      flexShrink: 1,
      color: colors.textSecondary,
      fontSize: fontSize.sm,
      lineHeight: 16,
    },
    figureValue: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 20,
      fontWeight: fontWeight.bold,
      fontVariant: ['tabular-nums'],
    },
    movements: { gap: 0, paddingVertical: spacing.xs },
    ruled: { borderTopWidth: 1, borderTopColor: colors.hairline },
  });
};

const useVayCoinTabStyles = makeStyles(createVayCoinTabStyles);
