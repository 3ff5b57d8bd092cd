import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { BuyerType } from '../../server/contracts/payments.ts';
import { Button } from '../../ui/Button';
import { Page } from '../../ui/page/Page';
import { Card } from '../../ui/rows/Card';
import { OptionRow } from '../../ui/rows/OptionRow';
import { TextField } from '../../ui/TextField';
import { makeStyles, type Theme } from '../../ui/theme';

type Props = {
  plan: { name: string; price: string };
  buyerType: BuyerType;
  onBuyerType: (type: BuyerType) => void;
  vat: string;
  onVat: (text: string) => void;
  error: string | null;
  onContinue: () => void;
};

/** Asks who buys: companies give their VAT number. */
export function BuyerGate(props: Props) {
  const { plan, buyerType, onBuyerType, vat, onVat, error, onContinue } = props;
  const styles = useBuyerGateStyles();
  const { t } = useI18n();
  const navigation = useNavigation();
  const options = [
    ['particulier', t('screens.subscriptionPayment.buyerPrivate'), 'person-outline'],
    ['entreprise', t('screens.subscriptionPayment.buyerCompany'), 'business-outline'],
  ] as const;
  return (
    <Page
      title={plan.name || t('screens.subscriptionPayment.title')}
      leftOverride={{
        icon: 'close',
        label: t('screens.paypalPayment.close'),
        onPress: () => navigation.goBack(),
      }}
      end={null}
      foot={<Button title={t('screens.subscriptionPayment.continue')} onPress={onContinue} />}
    >
      <Text style={styles.question} role="heading" aria-level={2}>
        {t('screens.subscriptionPayment.buyerQuestion')}
      </Text>
      <View
        role="radiogroup"
        aria-label={t('screens.subscriptionPayment.buyerQuestion')}
        style={styles.options}
      >
        {options.map(([type, title, icon]) => (
          <Card key={type} style={[styles.option, type === buyerType && styles.chosen]}>
            <OptionRow
              title={title}
              icon={icon}
              isChosen={type === buyerType}
              onChoose={() => onBuyerType(type)}
            />
          </Card>
        ))}
      </View>
      {buyerType === 'entreprise' && (
        <TextField
          label={t('screens.subscriptionPayment.vatNumber')}
          value={vat}
          onChangeText={onVat}
          placeholder="IT12345678901"
          autoCapitalize="characters"
          autoCorrect={false}
          error={error}
          onSubmitEditing={onContinue}
        />
      )}
    </Page>
  );
}

const createBuyerGateStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    question: {
      color: colors.text,
      fontSize: fontSize.xxl,
      lineHeight: 30,
      fontWeight: fontWeight.bold,
      paddingVertical: spacing.sm,
    },
    options: { gap: spacing.sm },
    option: { paddingVertical: spacing.xs },
    chosen: { borderColor: colors.primary },
  });

const useBuyerGateStyles = makeStyles(createBuyerGateStyles);
