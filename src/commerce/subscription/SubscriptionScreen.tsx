import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { SALES_EMAIL } from '../../platform/config';
import { openAddress } from '../../platform/links';
import { scriptClient } from '../../server/client';
import { Icon } from '../../ui/icons/Icon';
import { ContentState } from '../../ui/loading/ContentState';
import { useListLoad } from '../../ui/loading/useListLoad';
import { openRoute } from '../../ui/navigation/navigate';
import { Page } from '../../ui/page/Page';
import { Card } from '../../ui/rows/Card';
import { Heading } from '../../ui/rows/Heading';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { WalletFailure } from '../WalletFailure';
import { needsWallet } from '../walletFailure';
import { PlanCard } from './PlanCard';
import { planAction } from './planAction';

const offers = scriptClient('/store/ApiSubscription.php', needsWallet);

/** The same in every language. */
const COMMON_FEATURES = [
  'End-to-end encrypted chat',
  'Privacy-focused',
  'Limited ads',
  'Effects Shop access',
  'Secure payments',
];

const QUESTIONS = ['cancel', 'upgrade', 'payment'] as const;

/** The plans, and the way to a higher one. */
export function SubscriptionScreen() {
  const styles = useSubscriptionStyles();
  const { t, language } = useI18n();
  const { colors } = useTheme().theme;
  // Loads whenever it comes into view: after a payment the new plan is the current one.
  const { data, failure, isRefreshing, refresh } = useListLoad(
    () => offers.read('plans', { lang: language }),
    { name: 'plans', failedText: t('wallet.common.error'), subject: language },
  );
  const writeToSales = () => openAddress(`mailto:${SALES_EMAIL}?subject=Enterprise`);

  const plans = data?.plans.map((plan) => (
    <PlanCard
      key={plan.id}
      plan={plan}
      action={planAction(plan, data.plans, data.currentPlanId)}
      onUpgrade={() => {
        const { id, name, price } = plan;
        openRoute('SubscriptionPayment', { plan: { id, name, price } });
      }}
      onContact={writeToSales}
    />
  ));
  return (
    <Page
      title={t('screens.subscription.title')}
      end={null}
      refresh={{ isRefreshing, onRefresh: refresh }}
    >
      <View style={styles.head}>
        <Text style={styles.title} role="heading" aria-level={2}>
          {t('screens.subscription.headerTitle')}
        </Text>
        <Text style={styles.subtitle}>{t('screens.subscription.subtitle')}</Text>
      </View>
      <Card>
        <Text style={styles.strong}>{t('screens.subscription.allPlansInclude')}</Text>
        <View style={styles.features}>
          {COMMON_FEATURES.map((feature) => (
            <View key={feature} style={styles.feature}>
              <Icon name="shield-checkmark-outline" size={18} color={colors.primary} />
              <Text style={styles.text}>{feature}</Text>
            </View>
          ))}
        </View>
      </Card>
      {plans ??
        (failure ? (
          <WalletFailure failure={failure} onRetry={refresh} />
        ) : (
          <ContentState state="loading" />
        ))}
      <Heading title={t('screens.subscription.faq.title')} />
      <Card style={styles.questions}>
        {QUESTIONS.map((question) => (
          <View key={question} style={styles.question}>
            <Text style={styles.strong}>{t(`screens.subscription.faq.${question}Question`)}</Text>
            <Text style={styles.text}>{t(`screens.subscription.faq.${question}Answer`)}</Text>
          </View>
        ))}
      </Card>
    </Page>
  );
}

const createSubscriptionStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    head: { alignItems: 'center', gap: spacing.xs, paddingBottom: spacing.xs },
    title: {
      color: colors.text,
      fontSize: fontSize.xxl,
      lineHeight: 30,
      fontWeight: fontWeight.bold,
      textAlign: 'center',
    },
    subtitle: {
      maxWidth: 320,
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 20,
      textAlign: 'center',
    },
    strong: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    text: { flexShrink: 1, color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
    features: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.lg, rowGap: spacing.sm },
    feature: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    questions: { gap: spacing.lg },
    question: { gap: spacing.xs },
  });

const useSubscriptionStyles = makeStyles(createSubscriptionStyles);
