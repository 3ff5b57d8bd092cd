import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { SubscriptionPlan } from '../../server/contracts/payments.ts';
import { Button } from '../../ui/Button';
import { Icon } from '../../ui/icons/Icon';
import { useCardStyles } from '../../ui/rows/Card';
import { makeStyles, type Theme } from '../../ui/theme';
import type { PlanAction } from './planAction';

type Props = {
  plan: SubscriptionPlan;
  action: PlanAction;
  onUpgrade: () => void;
  onContact: () => void;
};

/** What a plan costs and holds, and what can be done about it. */
export function PlanCard({ plan, action, onUpgrade, onContact }: Props) {
  const card = useCardStyles();
  const styles = usePlanCardStyles();
  const { t } = useI18n();
  const { name, label, price, period, tagline, features, footerNote, ribbon, isPopular } = plan;
  const isCurrent = action === 'current';
  const isGlowing = isPopular && !isCurrent;
  const cost = (
    <Text style={isPopular ? styles.bigPrice : styles.price}>
      {price}
      {!plan.isFree && !plan.isEnterprise && !!period && (
        <Text style={styles.period}>{` ${period}`}</Text>
      )}
    </Text>
  );
  return (
    <View
      style={[card.surface, styles.card, isGlowing && styles.popular, isCurrent && styles.current]}
    >
      <View style={styles.inside}>
        <View style={!!ribbon && styles.besideRibbon}>
          <Text style={styles.label}>{label}</Text>
          <View style={styles.line}>
            <Text style={styles.name} role="heading" aria-level={2}>
              {name}
            </Text>
            {!isPopular && cost}
          </View>
          {isPopular && cost}
        </View>
        {!!tagline && <Text style={styles.text}>{tagline}</Text>}
        {features.map((feature) => (
          <View key={feature} style={styles.feature}>
            <Icon name="checkmark" size={20} style={styles.tick} />
            <Text style={styles.featureText}>{feature}</Text>
          </View>
        ))}
        {!!footerNote && <Text style={styles.note}>{footerNote}</Text>}
        {isCurrent && (
          <View style={styles.badge}>
            <Icon name="checkmark-circle" size={20} style={styles.badgeText} />
            <Text style={styles.badgeText}>{t('screens.subscription.currentPlan')}</Text>
          </View>
        )}
        {action === 'contact' && (
          <Button
            title={t('screens.subscription.contactSales')}
            icon="mail-outline"
            kind="quiet"
            onPress={onContact}
          />
        )}
        {action === 'upgrade' && (
          <Button
            title={t('screens.subscription.upgradeNow')}
            label={`${t('screens.subscription.upgradeNow')}: ${name}`}
            kind={isPopular ? 'primary' : 'quiet'}
            onPress={onUpgrade}
          />
        )}
        {!!ribbon && (
          <View style={styles.corner}>
            <Text style={styles.ribbon} numberOfLines={1}>
              {ribbon}
            </Text>
          </View>
        )}
      </View>
    </View>
  );
}

const createPlanCardStyles = ({ isDark, colors, spacing, fontSize, fontWeight }: Theme) => {
  const good = isDark ? colors.successLight : colors.successDark;
  return StyleSheet.create({
    card: {},
    popular: {
      borderWidth: 2,
      borderColor: colors.primary,
      boxShadow: `0 0 18px ${colors.primaryAlpha(0.35)}`,
    },
    current: { borderWidth: 2, borderColor: colors.success },
    inside: { gap: spacing.md, padding: spacing.lg, overflow: 'hidden', borderRadius: 14 },
    // The ribbon crosses this corner.
    besideRibbon: { paddingRight: 72 },
    label: {
      color: colors.textSecondary,
      fontSize: fontSize.sm,
      lineHeight: 18,
      fontWeight: fontWeight.medium,
    },
    line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: spacing.sm },
    name: {
      flexGrow: 1,
      color: colors.text,
      fontSize: fontSize.xl,
      lineHeight: 28,
      fontWeight: fontWeight.bold,
    },
    price: {
      color: colors.text,
      fontSize: fontSize.xl,
      lineHeight: 28,
      fontWeight: fontWeight.bold,
      fontVariant: ['tabular-nums'],
    },
    bigPrice: {
      color: colors.text,
      fontSize: fontSize.xxxl,
      lineHeight: 40,
      fontWeight: fontWeight.bold,
      fontVariant: ['tabular-nums'],
    },
    period: {
      color: colors.textSecondary,
      fontSize: fontSize.md,
      fontWeight: fontWeight.normal,
    },
    text: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
    feature: { flexDirection: 'row', gap: spacing.sm },
    tick: { color: colors.success, lineHeight: 22 },
    featureText: { flex: 1, color: colors.text, fontSize: fontSize.md, lineHeight: 22 },
    note: { color: colors.textSecondary, fontSize: fontSize.sm, lineHeight: 18 },
    badge: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      borderRadius: 24,
      backgroundColor: colors.successAlpha(0.15),
    },
    badgeText: {
      color: good,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    corner: {
      position: 'absolute',
      top: 26,
      right: -46,
      width: 190,
      transform: [{ rotate: '40deg' }],
      pointerEvents: 'none',
    },
    ribbon: {
      height: 24,
      color: '#1a1405',
      backgroundColor: colors.brandGold,
      fontSize: fontSize.sm,
      lineHeight: 24,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
    },
  });
};

const usePlanCardStyles = makeStyles(createPlanCardStyles);
