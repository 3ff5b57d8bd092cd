import { StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { ProfileRecord } from '../../server/contracts/profile';
import { RoundButton } from '../../ui/RoundButton';
import { useCardStyles } from '../../ui/rows/Card';
import { makeStyles, type Theme } from '../../ui/theme';
import { ProfilePhoto, ringColors } from './ProfilePhoto';
import { ProfileCounts, ProfileName } from './ProfileTexts';

type Props = {
  profile: ProfileRecord;
  /** Lies down where a small phone has no room for it to stand. */
  isLying: boolean;
  onOpen: () => void;
};

/** Who one is, at a glance; the chevron opens the rest. */
export function HeaderCard({ profile, isLying, onOpen }: Props) {
  const card = useCardStyles();
  const styles = useHeaderCardStyles();
  const { t } = useI18n();
  return (
    <View style={[card.surface, styles.card, !isLying && styles.standing]}>
      <Wash colors={ringColors(profile)} />
      {isLying ? (
        <View style={styles.lying}>
          <ProfilePhoto profile={profile} place="main" />
          <View style={styles.texts}>
            <View style={styles.besideChevron}>
              <ProfileName pseudo={profile.pseudo} />
            </View>
            <ProfileCounts stats={profile.stats} />
          </View>
        </View>
      ) : (
        <>
          <View style={styles.person}>
            <ProfilePhoto profile={profile} place="main" />
            <ProfileName pseudo={profile.pseudo} />
          </View>
          <View style={styles.foot}>
            <ProfileCounts stats={profile.stats} isRuled />
          </View>
        </>
      )}
      <View style={[styles.chevron, isLying && styles.chevronLying]}>
        <RoundButton
          icon="chevron-up"
          label={t('screens.privacy.personalInfo')}
          onPress={onOpen}
          size={36}
        />
      </View>
    </View>
  );
}

/** The ring's colours, from left to right, running out downwards. */
function Wash({ colors }: { colors: readonly string[] }) {
  const styles = useHeaderCardStyles();
  const [first = '#334155', ...others] = colors;
  const across = [first, ...(others.length ? others : [first])].join(', ');
  return (
    <View style={styles.wash}>
      <View style={[styles.tint, { backgroundImage: `linear-gradient(to right, ${across})` }]} />
      <View style={styles.fade} />
    </View>
  );
}

const createHeaderCardStyles = ({ isDark, colors, spacing, borderRadius }: Theme) =>
  StyleSheet.create({
    card: { overflow: 'hidden' },
    standing: { flex: 1, minHeight: 246 },
    wash: {
      position: 'absolute',
      top: 0,
      right: 0,
      left: 0,
      height: 240,
      maxHeight: '100%',
      borderRadius: borderRadius.xl,
      pointerEvents: 'none',
    },
    tint: { ...StyleSheet.absoluteFill, opacity: isDark ? 0.34 : 0.24 },
    fade: {
      ...StyleSheet.absoluteFill,
      backgroundImage: `linear-gradient(to bottom, ${colors.panelSurface}00, ${colors.panelSurface})`,
    },
    person: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.lg,
      padding: spacing.lg,
    },
    foot: {
      height: 80,
      justifyContent: 'center',
      borderTopWidth: 1,
      borderTopColor: colors.hairline,
    },
    lying: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
    texts: { flex: 1, gap: spacing.md },
    besideChevron: { paddingRight: 44 },
    chevron: { position: 'absolute', top: spacing.md, right: spacing.md },
    chevronLying: { top: spacing.sm, right: spacing.sm },
  });

const useHeaderCardStyles = makeStyles(createHeaderCardStyles);
