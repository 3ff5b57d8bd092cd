import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useI18n } from '../../../i18n';
import { shareText } from '../../../platform/share';
import { Button } from '../../../ui/Button';
import { Card } from '../../../ui/rows/Card';
import { makeStyles, type Theme } from '../../../ui/theme';

/** The link with which somebody brings others. */
export function ReferralLink({ code, link }: { code: string; link: string }) {
  const styles = useReferralLinkStyles();
  const { t } = useI18n();
  const [isCopied, setCopied] = useState(false);
  const share = async () => {
    const outcome = await shareText(link);
    setCopied(outcome === 'copied');
    if (outcome === 'failed') console.error('Error sharing referral link');
  };
  return (
    <Card>
      <Text style={styles.code}>{`${t('wallet.cashback.referralCode')}: ${code || '—'}`}</Text>
      <Text style={styles.link} selectable>
        {link || '—'}
      </Text>
      {!!link && (
        <Button
          title={t(isCopied ? 'wallet.common.copied' : 'wallet.common.share')}
          icon={isCopied ? 'checkmark' : 'share-social-outline'}
          onPress={() => void share()}
        />
      )}
    </Card>
  );
}

const createReferralLinkStyles = ({ colors, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    code: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    link: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
  });

const useReferralLinkStyles = makeStyles(createReferralLinkStyles);
