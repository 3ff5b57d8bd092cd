import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon } from '../../ui/icons/Icon';
import { useCardStyles } from '../../ui/rows/Card';
import { CardRow } from '../../ui/rows/CardRow';
import { RowLayout } from '../../ui/rows/RowLayout';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';

export type CvSummary = {
  headline: string | null;
  skills: number;
  experiences: number;
  languages: number;
  licenses: string[];
  isPublic: boolean;
};

export function CvCard({ cv, onPress }: { cv?: CvSummary; onPress: () => void }) {
  const card = useCardStyles();
  const styles = useCareerCardsStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const figures = [
    { label: t('screens.cv.skills.title'), value: cv?.skills },
    { label: t('screens.cv.exp.short'), value: cv?.experiences },
    { label: t('screens.cv.lang.title'), value: cv?.languages },
    { label: t('screens.cv.mob.short'), value: cv?.licenses.join(' ') || undefined },
  ];
  const seen = cv?.isPublic
    ? ({ icon: 'globe-outline', text: 'screens.privacy.visibility.public' } as const)
    : ({ icon: 'lock-closed-outline', text: 'screens.privacy.visibility.private' } as const);
  return (
    <Pressable
      onPress={onPress}
      role="button"
      style={({ pressed }) => [card.surface, styles.card, pressed && styles.pressed]}
    >
      <View style={styles.head}>
        <RowLayout
          icon="document-text-outline"
          title={t('screens.cv.cardTitle')}
          subtitle={cv?.headline || t('screens.cv.cardHint')}
          end={
            cv && (
              <View style={styles.seen}>
                <Icon name={seen.icon} size={12} color={theme.colors.textMuted} />
                <Text style={styles.caption}>{t(seen.text)}</Text>
              </View>
            )
          }
          hasChevron
        />
      </View>
      <View style={styles.figures}>
        {figures.map(({ label, value }) => (
          <View key={label} style={styles.figure}>
            <Text style={styles.number} numberOfLines={1}>
              {value ?? '–'}
            </Text>
            <Text style={styles.caption} numberOfLines={1}>
              {label}
            </Text>
          </View>
        ))}
      </View>
    </Pressable>
  );
}

export function JobsCard({ onPress }: { onPress: () => void }) {
  const { t } = useI18n();
  return (
    <CardRow
      icon="briefcase-outline"
      title={t('screens.jobs.cardTitle')}
      subtitle={t('screens.jobs.cardHint')}
      onPress={onPress}
      opens
    />
  );
}

const createCareerCardsStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    card: { gap: spacing.sm, padding: spacing.md },
    pressed: { opacity: 0.75 },
    head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    seen: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
    figures: { flexDirection: 'row', gap: spacing.sm },
    // As wide as its word: equal parts would cut the long ones.
    figure: { flexGrow: 1, flexShrink: 1, minWidth: 0 },
    number: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.bold,
      fontVariant: ['tabular-nums'],
    },
    caption: { color: colors.textMuted, fontSize: fontSize.sm, lineHeight: 16 },
  });

const useCareerCardsStyles = makeStyles(createCareerCardsStyles);
