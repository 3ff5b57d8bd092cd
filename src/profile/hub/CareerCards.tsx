import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon } from '../../ui/icons/Icon';
import { CardRow } from '../../ui/rows/CardRow';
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
  const styles = useCareerCardsStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const figures = [
    { label: t('screens.cv.skills.title'), value: cv?.skills },
    { label: t('screens.cv.exp.short'), value: cv?.experiences },
    { label: t('screens.cv.lang.title'), value: cv?.languages },
    { label: t('screens.cv.mob.short'), value: cv?.licenses.join(' ') || undefined },
  ];
  return (
    <CardRow
      icon="document-text-outline"
      title={t('screens.cv.cardTitle')}
      subtitle={cv?.headline || t('screens.cv.cardHint')}
      onPress={onPress}
      opens
    >
      {cv && (
        <View style={styles.seen}>
          <Icon
            name={cv.isPublic ? 'globe-outline' : 'lock-closed-outline'}
            size={12}
            color={theme.colors.textMuted}
          />
          <Text style={styles.caption}>
            {t(
              cv.isPublic
                ? 'screens.privacy.visibility.public'
                : 'screens.privacy.visibility.private',
            )}
          </Text>
        </View>
      )}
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
    </CardRow>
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
    seen: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, marginTop: spacing.xs },
    figures: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      columnGap: spacing.lg,
      rowGap: spacing.xs,
      marginTop: spacing.sm,
    },
    figure: { minWidth: 48 },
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
