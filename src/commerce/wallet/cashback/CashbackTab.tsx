import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { getAbsoluteMediaUrl } from '../../../platform/mediaAddress';
import type { CashbackPayout, CashbackReferral } from '../../../server/contracts/cashback.ts';
import { Avatar } from '../../../ui/Avatar';
import { ContentState } from '../../../ui/loading/ContentState';
import { useListLoad } from '../../../ui/loading/useListLoad';
import { Heading } from '../../../ui/rows/Heading';
import { ListRow } from '../../../ui/rows/ListRow';
import { SectionCard } from '../../../ui/rows/SectionCard';
import { makeStyles, type Theme } from '../../../ui/theme';
import { WalletFailure } from '../../WalletFailure';
import { formatVyc } from '../coinAmount';
import { loadCashback } from './CashbackApi';
import { dayText } from './dayText';
import { PayoutMethod } from './PayoutMethod';
import type { CashbackPart } from './parts';
import { ReferralLink } from './ReferralLink';
import { ReferralStats } from './ReferralStats';

type Props = {
  /** Changes when somebody asks for fresh figures. */
  pulls: number;
  /** Where a part begins, for those who scroll to it. */
  onPlace: (part: CashbackPart, top: number) => void;
};

const LATEST = 5;

/** What bringing people to Vaylo has earned, and how it is paid out. */
export function CashbackTab({ pulls, onPlace }: Props) {
  const styles = useCashbackTabStyles();
  const { t } = useI18n();
  const { data, failure, reload } = useListLoad(loadCashback, {
    name: 'cashback',
    failedText: t('wallet.common.error'),
    subject: pulls,
  });
  if (!data)
    return failure ? (
      <WalletFailure failure={failure} onRetry={() => void reload()} />
    ) : (
      <ContentState state="loading" />
    );

  const { stats, referrals, payouts, code } = data;
  const { breakdown } = stats;
  const place = (part: CashbackPart) => ({
    onLayout: ({ nativeEvent }: { nativeEvent: { layout: { y: number } } }) =>
      onPlace(part, nativeEvent.layout.y),
    style: styles.part,
  });

  const referral = ({ id, name, avatar, joinDate, planName, ...rest }: CashbackReferral) => (
    <ListRow
      key={id}
      picture={<Avatar photo={getAbsoluteMediaUrl(avatar)} size={40} />}
      title={name}
      subtitle={`${t('wallet.cashback.joined')}: ${dayText(joinDate)}\n${t('wallet.cashback.plan')}: ${planName || t('wallet.cashback.freePlan')}`}
      end={
        <View style={styles.facts}>
          <Text style={styles.earned}>{`+${formatVyc(rest.earnings, 2)} EUR`}</Text>
          <Text style={styles.caption}>
            {t(rest.status === 'active' ? 'wallet.cashback.active' : 'wallet.cashback.inactive')}
          </Text>
        </View>
      }
    />
  );
  const payout = ({ id, method, created_at, amount, status }: CashbackPayout) => (
    <ListRow
      key={id}
      title={method.toUpperCase()}
      subtitle={dayText(created_at)}
      end={
        <View style={styles.facts}>
          <Text style={styles.earned}>{`${formatVyc(amount, 2)} EUR`}</Text>
          <Text style={styles.caption}>{status.toUpperCase() || '—'}</Text>
        </View>
      }
    />
  );

  return (
    <>
      <WalletFailure failure={failure} />
      <ReferralStats stats={stats} />
      <View {...place('payout')}>
        <Heading title={t('wallet.cashback.payoutMethod')} />
        <PayoutMethod
          key={`${stats.payoutMethod} ${stats.lightningAddress}`}
          stats={stats}
          onSaved={reload}
        />
      </View>
      <SectionCard title={t('wallet.cashback.breakdown')}>
        {(
          [
            ['wallet.cashback.breakdownFree', breakdown?.free],
            ['wallet.cashback.breakdownLight', breakdown?.light],
            ['wallet.cashback.breakdownPremium', breakdown?.premium],
            ['wallet.cashback.breakdownCreatorPro', breakdown?.creatorPro],
          ] as const
        ).map(([name, count]) => (
          <ListRow key={name} title={t(name)} fact={String(count ?? 0)} />
        ))}
      </SectionCard>
      <View {...place('referrals')}>
        <Heading title={`${t('wallet.cashback.yourReferrals')} (${referrals.length})`} />
        {referrals.length > 0 ? (
          <SectionCard>{referrals.map(referral)}</SectionCard>
        ) : (
          <ContentState
            state="empty"
            icon="people-outline"
            title={t('wallet.cashback.noReferrals')}
            text={t('wallet.cashback.shareLink')}
          />
        )}
      </View>
      <Heading title={t('wallet.cashback.payoutHistory')} />
      <SectionCard>
        {payouts.length > 0 ? (
          payouts.slice(0, LATEST).map(payout)
        ) : (
          <ListRow title={t('wallet.cashback.noPayouts')} />
        )}
      </SectionCard>
      <View {...place('sharing')}>
        <Heading title={t('wallet.cashback.referralLink')} />
        <ReferralLink {...code} />
      </View>
    </>
  );
}

const createCashbackTabStyles = ({ isDark, colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    part: { gap: spacing.md },
    facts: { alignItems: 'flex-end' },
    earned: {
      color: isDark ? '#4ade80' : colors.successDark,
      fontSize: fontSize.md,
      lineHeight: 19,
      fontWeight: fontWeight.semibold,
      fontVariant: ['tabular-nums'],
    },
    caption: { color: colors.textSecondary, fontSize: fontSize.sm, lineHeight: 16 },
  });

const useCashbackTabStyles = makeStyles(createCashbackTabStyles);
