import type { PropsWithChildren } from 'react';
import { Alert, ImageBackground, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { shareText } from '../../platform/share';
import type { ProfileRecord } from '../../server/contracts/profile';
import { Button } from '../../ui/Button';
import { openRoute } from '../../ui/navigation/navigate';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { AffiliationPicture } from './AffiliationPicture';
import { GOLD_GROUND, ON_GOLD_GROUND } from './GoldPanel';
import { Panel } from './Panel';
import { getSubscriptionEndDateText, getSubscriptionStatusText } from './planTexts';

type Props = { profile: ProfileRecord; onClose: () => void };

/** The gold panel over the whole screen: the plan, and the link that brings others. */
export function GoldPage({ profile: { subscription, affiliation }, onClose }: Props) {
  const { theme } = useTheme();
  const { t } = useI18n();
  const { code, url, qr_code_url } = affiliation ?? {};

  const share = async (text: string, onFailed: () => void) => {
    const outcome = await shareText(text);
    if (outcome === 'copied') Alert.alert('', t('common.labels.linkCopied'));
    if (outcome === 'failed') onFailed();
  };
  const copyAffiliationLink = () => url && void share(url, () => Alert.alert('Link', url));
  const shareAffiliationLink = () =>
    url &&
    void share(t('screens.profile.affiliation.shareMessage', { url }), () =>
      console.warn('Error sharing:', url),
    );

  return (
    <Panel
      from="bottom"
      color={GOLD_GROUND}
      onClose={onClose}
      ground={
        <ImageBackground
          source={theme.assets.backgrounds.card}
          resizeMode="cover"
          style={StyleSheet.absoluteFill}
          imageStyle={{ width: '100%', height: '100%' }}
        />
      }
    >
      <GoldCard title={t('screens.profile.subscription.title')}>
        <Fact
          label={t('screens.profile.subscription.currentPlan')}
          value={subscription?.name ?? '–'}
        />
        <Fact
          label={t('screens.profile.subscription.statusLabel')}
          value={getSubscriptionStatusText(t, subscription)}
        />
        <Fact
          label={t('screens.profile.subscription.endDateLabel')}
          value={getSubscriptionEndDateText(t, subscription)}
        />
        <Button
          title={t('screens.profile.subscription.manage')}
          onPress={() => openRoute('Subscription')}
        />
      </GoldCard>
      <GoldCard title={t('screens.profile.affiliation.title')}>
        <Fact
          label={t('screens.profile.affiliation.codeLabel')}
          value={code || t('screens.profile.affiliation.noCode')}
        />
        <Fact label={t('screens.profile.affiliation.linkLabel')} value={url || 'N/A'} />
        <Button
          title={t('screens.profile.affiliation.copyLink')}
          icon="link-outline"
          kind="quiet"
          onPress={copyAffiliationLink}
        />
        <Button
          title={t('screens.profile.affiliation.share')}
          icon="share-social-outline"
          kind="quiet"
          onPress={shareAffiliationLink}
        />
        {qr_code_url && <AffiliationPicture address={qr_code_url} />}
      </GoldCard>
    </Panel>
  );
}

function GoldCard({ title, children }: PropsWithChildren<{ title: string }>) {
  const styles = useGoldPageStyles();
  return (
    <View style={styles.card}>
      <Text style={styles.title} role="heading" aria-level={2}>
        {title}
      </Text>
      {children}
    </View>
  );
}

function Fact({ label, value }: { label: string; value: string }) {
  const styles = useGoldPageStyles();
  return (
    <View style={styles.fact}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.value} numberOfLines={1}>
        {value}
      </Text>
    </View>
  );
}

const createGoldPageStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    card: {
      gap: spacing.md,
      padding: spacing.lg,
      borderRadius: borderRadius.xl,
      borderWidth: 1,
      borderColor: `${colors.brandGold}40`,
      backgroundColor: `${colors.brandGold}14`,
    },
    title: {
      color: colors.brandGold,
      fontSize: fontSize.lg,
      lineHeight: 24,
      fontWeight: fontWeight.bold,
    },
    fact: {
      minHeight: 32,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.lg,
    },
    label: { color: `${ON_GOLD_GROUND}B3`, fontSize: fontSize.md, lineHeight: 20 },
    value: {
      flexShrink: 1,
      color: ON_GOLD_GROUND,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
  });

const useGoldPageStyles = makeStyles(createGoldPageStyles);
