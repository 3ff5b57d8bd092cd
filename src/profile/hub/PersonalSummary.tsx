import { Pressable, StyleSheet, Text } from 'react-native';
import { useI18n } from '../../i18n';
import type { ProfileRecord } from '../../server/contracts/profile';
import { Icon } from '../../ui/icons/Icon';
import { useCardStyles } from '../../ui/rows/Card';
import { ListRow } from '../../ui/rows/ListRow';
import { SectionCard } from '../../ui/rows/SectionCard';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { personalRows } from './personalRows';

type Props = {
  profile: ProfileRecord;
  isOpen: boolean;
  onToggle: () => void;
  onEdit: () => void;
};

/** The personal data, folded away at first, each with who sees it. */
export function PersonalSummary({ profile, isOpen, onToggle, onEdit }: Props) {
  const card = useCardStyles();
  const styles = usePersonalSummaryStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  return (
    <>
      <Pressable
        onPress={onToggle}
        role="button"
        aria-expanded={isOpen}
        style={({ pressed }) => [card.surface, styles.head, pressed && styles.pressed]}
      >
        <Text style={styles.title}>{t('screens.privacy.personalInfo')}</Text>
        <Icon
          name={isOpen ? 'chevron-up' : 'chevron-down'}
          size={20}
          color={theme.colors.textSecondary}
        />
      </Pressable>
      {isOpen && (
        <SectionCard>
          {personalRows(profile).map(({ key, label, value, isPublic }) => (
            <ListRow
              key={key}
              title={value || t('common.notSpecified')}
              subtitle={t(label)}
              end={<VisibilityBadge isPublic={isPublic} />}
            />
          ))}
          <ListRow title={t('screens.profile.menu.privacy')} onPress={onEdit} opens />
        </SectionCard>
      )}
    </>
  );
}

function VisibilityBadge({ isPublic }: { isPublic: boolean }) {
  const styles = usePersonalSummaryStyles();
  const { t } = useI18n();
  return (
    <Text style={[styles.badge, isPublic && styles.public]}>
      {t(isPublic ? 'screens.privacy.visibility.public' : 'screens.privacy.visibility.private')}
    </Text>
  );
}

const createPersonalSummaryStyles = ({
  colors,
  spacing,
  borderRadius,
  fontSize,
  fontWeight,
}: Theme) =>
  StyleSheet.create({
    head: {
      minHeight: 56,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.lg,
    },
    pressed: { opacity: 0.75 },
    title: {
      flex: 1,
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    badge: {
      paddingHorizontal: spacing.sm,
      paddingVertical: 3,
      borderRadius: borderRadius.full,
      borderWidth: 1,
      borderColor: colors.textMuted,
      color: colors.textMuted,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.medium,
    },
    public: {
      borderColor: colors.primary,
      color: colors.primary,
      backgroundColor: colors.primaryAlpha(0.12),
    },
  });

const usePersonalSummaryStyles = makeStyles(createPersonalSummaryStyles);
