import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type TextKey, useI18n } from '../../i18n';
import { formatter, readTime } from '../../ui/format/dates';
import { Layer } from '../../ui/layers/Layer';
import { RoundButton } from '../../ui/RoundButton';
import { Heading } from '../../ui/rows/Heading';
import { makeStyles, type Theme } from '../../ui/theme';
import { PHOTO_RISE, ProfileHead } from './ProfileHead';
import type { ShownProfile } from './useUserProfile';

type Props = {
  visible: boolean;
  onClose: () => void;
  profile: ShownProfile;
  /** The same buttons as on the page. */
  children: ReactNode;
};

/** "Jan 5, 2024", whatever the language. */
const formatJoined = formatter({ dateStyle: 'medium' });

const ROWS = [
  ['email', 'screens.privacy.fields.email'],
  ['nom', 'screens.profile.personalInfo.name'],
  ['prenom', 'screens.profile.personalInfo.firstName'],
  ['sexe', 'screens.privacy.fields.gender'],
  ['nationalite', 'screens.privacy.fields.nationality'],
  ['telephone', 'screens.privacy.fields.phone'],
  ['pays', 'screens.privacy.fields.country'],
  ['profession', 'screens.profile.personalInfo.profession'],
] as const satisfies readonly [keyof ShownProfile, TextKey][];

/** What somebody shows of themselves, and what they like. */
export function InfoPanel(props: Props) {
  const { visible, onClose, profile } = props;
  return (
    <Layer visible={visible} onClose={onClose} label={profile.pseudo} animation="slide">
      <Content {...props} />
    </Layer>
  );
}

function Content({ onClose, profile, children }: Props) {
  const styles = useInfoPanelStyles();
  const { t } = useI18n();
  const { top, bottom } = useSafeAreaInsets();
  const joined = readTime(profile.date_inscription);
  const rows = ROWS.flatMap(([field, label]) => {
    const value = profile[field];
    return value ? [{ label: t(label), value }] : [];
  });
  if (joined !== null)
    rows.push({
      label: t('screens.userProfile.memberSince'),
      value: formatJoined(joined, 'en-US'),
    });
  const { preferences = [] } = profile;
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
        <ProfileHead profile={profile} place="panel" />
        {children}
        {rows.length > 0 && (
          <View>
            <Heading title={t('screens.userProfile.information')} />
            {rows.map(({ label, value }) => (
              <View key={label} style={styles.row}>
                <Text style={styles.label}>{label}</Text>
                <Text style={styles.value}>{value}</Text>
              </View>
            ))}
          </View>
        )}
        {preferences.length > 0 && (
          <View>
            <Heading title={t('screens.userProfile.preferences')} />
            {preferences.map(({ id, name, target, value, color }) => (
              <View key={id} style={styles.row}>
                <View style={[styles.dot, { backgroundColor: color }]} />
                <Text style={[styles.value, styles.taste]} numberOfLines={1}>
                  {target ? `${name} / ${target}` : name}
                </Text>
                <Text style={styles.score}>{`${value}/10`}</Text>
              </View>
            ))}
          </View>
        )}
      </ScrollView>
      <View style={[styles.close, { top: top + 12 }]}>
        <RoundButton icon="chevron-down" label={t('common.close')} onPress={onClose} />
      </View>
    </View>
  );
}

const createInfoPanelStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.bgModal },
    close: { position: 'absolute', right: spacing.lg },
    content: {
      width: '100%',
      maxWidth: 640,
      alignSelf: 'center',
      gap: spacing.lg,
      paddingHorizontal: spacing.lg,
      paddingTop: PHOTO_RISE,
    },
    row: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.sm,
      borderTopWidth: 1,
      borderTopColor: colors.borderLight,
    },
    label: { flex: 1, color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
    value: {
      flexShrink: 1,
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.medium,
      textAlign: 'right',
    },
    score: {
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 20,
      fontVariant: ['tabular-nums'],
    },
    taste: { flexGrow: 1, textAlign: 'left' },
    dot: { width: 10, height: 10, borderRadius: 5 },
  });

const useInfoPanelStyles = makeStyles(createInfoPanelStyles);
