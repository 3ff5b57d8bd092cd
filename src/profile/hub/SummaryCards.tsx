import type { PropsWithChildren } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { useSlowly } from '../../ui/loading/useSlowly';
import { RoundFace } from '../../ui/RoundFace';
import { useCardStyles } from '../../ui/rows/Card';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { type AgendaSummary, todaySummary } from './agenda';

export type QuoteCounters = { sent: number; paid: number; received: number };

type CardProps = PropsWithChildren<{
  icon: IconName;
  title: string;
  isSmall: boolean;
  /** Stands below the whole head instead of below the title. */
  isWide?: boolean;
  onPress: () => void;
}>;

/** What another area has to tell, and the way there. */
function SummaryCard({ icon, title, isSmall, isWide = false, onPress, children }: CardProps) {
  const card = useCardStyles();
  const styles = useSummaryCardStyles();
  const { theme } = useTheme();
  return (
    <Pressable
      onPress={onPress}
      role="button"
      style={({ pressed }) => [
        card.surface,
        styles.card,
        isSmall && styles.small,
        pressed && styles.pressed,
      ]}
    >
      <View style={styles.head}>
        <View style={styles.disc}>
          <Icon name={icon} size={20} color={theme.colors.primary} />
        </View>
        <View style={styles.texts}>
          <Text style={styles.title} numberOfLines={1}>
            {title}
          </Text>
          {!isWide && children}
        </View>
        <View style={styles.chevron}>
          <RoundFace size={36}>
            <Icon name="chevron-forward" size={16} color={theme.assets.colors.keypadIcon} />
          </RoundFace>
        </View>
      </View>
      {isWide && children}
    </Pressable>
  );
}

type QuotesProps = { counters?: QuoteCounters; isSmall: boolean; onPress: () => void };

export function QuotesCard({ counters, isSmall, onPress }: QuotesProps) {
  const styles = useSummaryCardStyles();
  const { t } = useI18n();
  const figures = [
    { label: t('screens.devis.filters.sent'), count: counters?.sent },
    { label: t('screens.devis.filters.paid'), count: counters?.paid },
    { label: t('screens.devis.kpi.received'), count: counters?.received },
  ];
  return (
    <SummaryCard
      icon="document-text-outline"
      title={t('screens.devis.cardTitle')}
      isSmall={isSmall}
      isWide={!isSmall}
      onPress={onPress}
    >
      <View style={[styles.figures, isSmall && styles.plainFigures]}>
        {figures.map(({ label, count }) => (
          <View key={label} style={!isSmall && styles.tile}>
            <Text style={styles.number}>{count ?? '–'}</Text>
            <Text style={styles.caption} numberOfLines={1}>
              {label}
            </Text>
          </View>
        ))}
      </View>
    </SummaryCard>
  );
}

type AgendaProps = { agenda?: AgendaSummary; isSmall: boolean; onPress: () => void };

export function AgendaCard({ agenda, isSmall, onPress }: AgendaProps) {
  const styles = useSummaryCardStyles();
  const { t, language } = useI18n();
  const isSlow = useSlowly(!agenda);
  const { label, title, meta } = agenda ?? todaySummary(Date.now(), language, t);
  return (
    <SummaryCard
      icon="calendar-outline"
      title={t('screens.profile.calendar.title')}
      isSmall={isSmall}
      onPress={onPress}
    >
      <Text style={styles.label} numberOfLines={1}>
        {label}
      </Text>
      {isSlow ? (
        <ActivityIndicator size="small" style={styles.spinner} />
      ) : (
        <Text style={styles.event} numberOfLines={1}>
          {title}
        </Text>
      )}
      {/* Its room is kept, so that nothing moves when the day turns out to hold something. */}
      <Text style={styles.meta} numberOfLines={1}>
        {(!isSlow && meta) || ' '}
      </Text>
    </SummaryCard>
  );
}

const createSummaryCardStyles = ({ colors, spacing, fontSize, fontWeight, borderRadius }: Theme) =>
  StyleSheet.create({
    card: { gap: spacing.md, padding: spacing.lg },
    small: { paddingHorizontal: spacing.md, paddingVertical: spacing.sm },
    pressed: { opacity: 0.75 },
    head: { flexDirection: 'row', gap: spacing.md },
    disc: {
      width: 40,
      height: 40,
      borderRadius: 20,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.primaryAlpha(0.12),
    },
    texts: { flex: 1, minWidth: 0 },
    title: {
      marginVertical: 9,
      marginRight: 48,
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    // The lines below the title run on under it.
    chevron: { position: 'absolute', top: 2, right: 0 },
    figures: { flexDirection: 'row', gap: spacing.sm },
    plainFigures: { gap: spacing.xl, marginTop: -spacing.xs },
    tile: {
      flex: 1,
      minWidth: 0,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.sm,
      borderRadius: borderRadius.lg,
      backgroundColor: colors.surface2,
    },
    number: {
      color: colors.text,
      fontSize: fontSize.xl,
      lineHeight: 26,
      fontWeight: fontWeight.bold,
      fontVariant: ['tabular-nums'],
    },
    caption: {
      color: colors.textMuted,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.medium,
    },
    label: {
      marginTop: -spacing.xs,
      color: colors.primary,
      fontSize: fontSize.sm,
      lineHeight: 18,
      fontWeight: fontWeight.medium,
    },
    event: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    spinner: { alignSelf: 'flex-start', height: 22 },
    meta: { color: colors.textSecondary, fontSize: fontSize.md, lineHeight: 20 },
  });

const useSummaryCardStyles = makeStyles(createSummaryCardStyles);
