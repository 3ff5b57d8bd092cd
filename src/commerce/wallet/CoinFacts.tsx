import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon } from '../../ui/icons/Icon';
import { Card } from '../../ui/rows/Card';
import { Heading } from '../../ui/rows/Heading';
import { makeStyles, type Theme } from '../../ui/theme';
import { goldText } from '../gold';

const FACTS = [
  ['utilityToken', 'pricetag-outline'],
  ['subscriptionRequired', 'card-outline'],
  ['beforeExpires', 'time-outline'],
  ['haveFunds', 'refresh'],
] as const;

/** What everybody should know about the coin. */
export function CoinFacts() {
  const styles = useCoinFactsStyles();
  const { t } = useI18n();
  return (
    <>
      <Heading title={t('wallet.vaycoin.disclaimer.title')} />
      <Card style={styles.card}>
        {FACTS.map(([fact, icon]) => (
          <View key={fact} style={styles.fact}>
            <Icon name={icon} size={20} style={styles.gold} />
            <View style={styles.texts}>
              <Text style={[styles.badge, styles.gold]}>
                {t(`wallet.vaycoin.disclaimer.${fact}.badge`)}
              </Text>
              <Text style={styles.text}>{t(`wallet.vaycoin.disclaimer.${fact}.text`)}</Text>
            </View>
          </View>
        ))}
        <Text style={styles.footer}>{t('wallet.vaycoin.disclaimer.footer')}</Text>
      </Card>
    </>
  );
}

const createCoinFactsStyles = (theme: Theme) => {
  const { colors, spacing, fontSize, fontWeight } = theme;
  return StyleSheet.create({
    card: { gap: spacing.lg },
    fact: { flexDirection: 'row', gap: spacing.md },
    texts: { flex: 1, gap: spacing.xs },
    gold: { color: goldText(theme) },
    badge: { fontSize: fontSize.md, lineHeight: 20, fontWeight: fontWeight.bold },
    text: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
    footer: {
      color: colors.textSecondary,
      fontSize: fontSize.md,
      lineHeight: 20,
      fontStyle: 'italic',
    },
  });
};

const useCoinFactsStyles = makeStyles(createCoinFactsStyles);
