import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { ProfileRecord } from '../../server/contracts/profile';
import { Button } from '../../ui/Button';
import { openRoute } from '../../ui/navigation/navigate';
import type { ProfileRoutes } from '../../ui/navigation/routes';
import { RoundButton } from '../../ui/RoundButton';
import { Card } from '../../ui/rows/Card';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import type { useInstantContact } from '../useInstantContact';
import { Bio } from './Bio';
import { CvCard, type CvSummary, JobsCard } from './CareerCards';
import { Panel } from './Panel';
import { PersonalSummary } from './PersonalSummary';
import { ProfilePhoto } from './ProfilePhoto';
import { ProfileCounts, ProfileName } from './ProfileTexts';

/** Stays as it was while the panel is closed. */
export type InfoState = { bio: string | null; isDataOpen: boolean };

export const CLOSED_INFO: InfoState = { bio: null, isDataOpen: false };

type Props = {
  profile: ProfileRecord;
  cv?: CvSummary;
  instantContact: ReturnType<typeof useInstantContact>;
  state: InfoState;
  onState: (change: Partial<InfoState>) => void;
  onBio: (description: string) => void;
  onClose: () => void;
};

/** Everything about oneself: words, instant contact, CV, jobs and personal data. */
export function InfoPanel(props: Props) {
  const { profile, cv, instantContact, state, onState, onBio, onClose } = props;
  const styles = useInfoPanelStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const navigation = useNavigation<NativeStackNavigationProp<ProfileRoutes, 'ProfileMain'>>();
  return (
    <Panel from="top" color={theme.colors.bgModal} onClose={onClose}>
      <Card>
        <View style={styles.person}>
          <ProfilePhoto profile={profile} place="panel" />
          <View style={styles.name}>
            <ProfileName pseudo={profile.pseudo} />
            <RoundButton
              icon="pencil"
              label={t('screens.editProfile.title')}
              onPress={() => navigation.navigate('EditProfile')}
              size={36}
            />
          </View>
        </View>
        <ProfileCounts stats={profile.stats} isRuled />
        <Bio
          description={profile.description}
          draft={state.bio}
          onDraft={(bio) => onState({ bio })}
          onSaved={onBio}
        />
        <View style={styles.buttons}>
          <View style={styles.button}>
            <Button
              title={t('screens.profile.instantContact')}
              icon="qr-code-outline"
              onPress={instantContact.open}
              busy={instantContact.isCreating}
            />
          </View>
          <View style={styles.button}>
            <Button
              title="Scanner"
              icon="scan-outline"
              kind="quiet"
              onPress={() => openRoute('QrContactScanner')}
            />
          </View>
        </View>
      </Card>
      <CvCard cv={cv} onPress={() => navigation.navigate('UserCv')} />
      <JobsCard onPress={() => navigation.navigate('JobSearch')} />
      <PersonalSummary
        profile={profile}
        isOpen={state.isDataOpen}
        onToggle={() => onState({ isDataOpen: !state.isDataOpen })}
        onEdit={() => navigation.navigate('Privacy')}
      />
    </Panel>
  );
}

const createInfoPanelStyles = ({ spacing }: Theme) =>
  StyleSheet.create({
    person: { alignItems: 'center', gap: spacing.md },
    name: {
      maxWidth: '100%',
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
    },
    // Long titles get a line each on a small phone.
    buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
    button: { flexGrow: 1 },
  });

const useInfoPanelStyles = makeStyles(createInfoPanelStyles);
