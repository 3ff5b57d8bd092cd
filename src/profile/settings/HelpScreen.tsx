import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { installedVersion } from '../../platform/appPackage';
import { MEDIA_BASE } from '../../platform/config';
import { openAddress } from '../../platform/links';
import { Button } from '../../ui/Button';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { Page } from '../../ui/page/Page';
import { useCardStyles } from '../../ui/rows/Card';
import { SectionCard } from '../../ui/rows/SectionCard';
import { SearchField } from '../../ui/SearchField';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { searchFaq } from './faq';
import { writeToSupport } from './support';

const handleContactSupport = () => void writeToSupport('Help Request');

const QUICK_ACTIONS = [
  { icon: 'mail-outline', label: 'settings.help.quickActions.contact', open: handleContactSupport },
  {
    icon: 'bug-outline',
    label: 'settings.help.quickActions.bug',
    open: () => void writeToSupport('Bug Report'),
  },
  {
    icon: 'bulb-outline',
    label: 'settings.help.quickActions.idea',
    open: () => void writeToSupport('Feature Idea'),
  },
  {
    icon: 'pulse-outline',
    label: 'settings.help.quickActions.status',
    open: () => void openAddress(MEDIA_BASE),
  },
] as const satisfies { icon: IconName; label: string; open: () => void }[];

/** Answers to common questions, and people to ask. */
export function HelpScreen() {
  const card = useCardStyles();
  const styles = useHelpStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const [search, setSearch] = useState('');
  const [open, setOpen] = useState<string | null>(null);
  const categories = searchFaq(search, t);
  return (
    <Page title={t('settings.help.title')} end={null}>
      <SearchField
        placeholder={t('settings.help.searchPlaceholder')}
        value={search}
        onChangeText={setSearch}
      />
      <Text style={styles.heading} role="heading" aria-level={2}>
        {t('settings.help.quickActionsTitle')}
      </Text>
      <View style={styles.actions}>
        {QUICK_ACTIONS.map(({ icon, label, open: openAction }) => (
          <Pressable
            key={label}
            onPress={openAction}
            role="button"
            style={({ pressed }) => [card.surface, styles.action, pressed && styles.pressed]}
          >
            <Icon name={icon} size={22} color={theme.colors.primary} />
            <Text style={styles.actionText}>{t(label)}</Text>
          </Pressable>
        ))}
      </View>
      <Text style={styles.heading} role="heading" aria-level={2}>
        {t('settings.help.faqTitle')}
      </Text>
      {categories.length === 0 && (
        <View style={[card.surface, styles.nothing]} role="status">
          <Icon name="search" size={22} color={theme.colors.textSecondary} />
          <Text style={styles.answer}>{t('settings.help.noResult')}</Text>
        </View>
      )}
      {categories.map(({ key, icon, titleKey, items }) => (
        <SectionCard key={key} title={t(titleKey)} icon={icon}>
          {items.map(({ id, questionKey, answerKey }) => {
            const isOpen = open === id;
            return (
              <View key={id} style={styles.item}>
                <Pressable
                  onPress={() => setOpen(isOpen ? null : id)}
                  role="button"
                  aria-expanded={isOpen}
                  style={({ pressed }) => [styles.question, pressed && styles.pressed]}
                >
                  <Text style={styles.questionText} numberOfLines={3}>
                    {t(questionKey)}
                  </Text>
                  <Icon
                    name={isOpen ? 'chevron-up' : 'chevron-down'}
                    size={18}
                    color={isOpen ? theme.colors.primary : theme.colors.textSecondary}
                  />
                </Pressable>
                {isOpen && <Text style={styles.answer}>{t(answerKey)}</Text>}
              </View>
            );
          })}
        </SectionCard>
      ))}
      <Button
        title={t('settings.help.openPlatformFaq')}
        icon="open-outline"
        kind="quiet"
        onPress={() => void openAddress(`${MEDIA_BASE}/faq`)}
      />
      <Text style={styles.heading} role="heading" aria-level={2}>
        {t('settings.help.contactTitle')}
      </Text>
      <Button
        title={t('settings.help.contactButton')}
        icon="mail-outline"
        onPress={handleContactSupport}
      />
      <View style={styles.foot}>
        <Text style={styles.product}>Vaylo</Text>
        <Text style={styles.version}>{`v${installedVersion}`}</Text>
      </View>
    </Page>
  );
}

const createHelpStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    heading: {
      marginTop: spacing.md,
      color: colors.text,
      fontSize: fontSize.lg,
      lineHeight: 24,
      fontWeight: fontWeight.bold,
    },
    actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    action: {
      flexGrow: 1,
      flexBasis: '45%',
      minHeight: 84,
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      padding: spacing.md,
    },
    actionText: {
      color: colors.text,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
    },
    pressed: { opacity: 0.75 },
    nothing: { alignItems: 'center', gap: spacing.sm, padding: spacing.xl },
    item: { marginHorizontal: spacing.lg, borderTopWidth: 1, borderTopColor: colors.hairline },
    question: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    questionText: {
      flex: 1,
      paddingVertical: spacing.sm,
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
    },
    answer: {
      paddingBottom: spacing.lg,
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 21,
    },
    foot: { alignItems: 'center', marginTop: spacing.lg },
    product: {
      color: colors.textMuted,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.bold,
    },
    version: { color: colors.textSecondary, fontSize: fontSize.sm, lineHeight: 16 },
  });

const useHelpStyles = makeStyles(createHelpStyles);
