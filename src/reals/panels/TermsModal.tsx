import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme } from '../../ui/theme';
import type { PanelProps } from './usePanel';
import { FullPage } from './viewers/FullPage';

const SECTIONS = [1, 2, 3, 4, 5, 6, 7] as const;

/** The posting rules. */
export function TermsModal({ visible, onClose }: PanelProps) {
  const styles = useTermsModalStyles();
  const { t } = useI18n();
  return (
    <FullPage
      visible={visible}
      onClose={onClose}
      title={t('screens.reals.terms.modalTitle')}
      foot={{ title: t('screens.reals.terms.accept') }}
    >
      <View style={styles.intro}>
        <Icon name="information-circle-outline" size={22} style={styles.accent} />
        <Text style={styles.introText}>{t('screens.reals.terms.intro')}</Text>
      </View>
      {SECTIONS.map((index) => (
        <View key={index} style={styles.section}>
          <View style={styles.disc}>
            <Text style={styles.index} aria-hidden>{`0${index}`}</Text>
          </View>
          <View style={styles.texts}>
            <Text style={styles.title} role="heading" aria-level={3}>
              {t(`screens.reals.terms.section${index}.title`)}
            </Text>
            <Text style={styles.content}>{t(`screens.reals.terms.section${index}.content`)}</Text>
          </View>
        </View>
      ))}
    </FullPage>
  );
}

const createTermsModalStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    intro: {
      flexDirection: 'row',
      gap: spacing.md,
      padding: spacing.lg,
      borderRadius: 16,
      backgroundColor: colors.primaryAlpha(0.1),
    },
    accent: { color: colors.primary },
    introText: { flex: 1, color: colors.text, fontSize: fontSize.md, lineHeight: 20 },
    section: { flexDirection: 'row', gap: spacing.md, paddingVertical: spacing.sm },
    disc: {
      width: 32,
      height: 32,
      borderRadius: 16,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.primary,
    },
    index: {
      color: colors.textInverse,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.bold,
    },
    texts: { flex: 1, gap: 4, paddingTop: 4 },
    title: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    content: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 21 },
  });

export const useTermsModalStyles = makeStyles(createTermsModalStyles);
