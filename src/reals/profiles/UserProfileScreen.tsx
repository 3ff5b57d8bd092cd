import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAuth } from '../../auth/AuthProvider';
import { useI18n } from '../../i18n';
import { AppBackground } from '../../ui/AppBackground';
import { ContentState } from '../../ui/loading/ContentState';
import { useSlowly } from '../../ui/loading/useSlowly';
import type { MainRoutes } from '../../ui/navigation/routes';
import { RoundButton } from '../../ui/RoundButton';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import type { Real } from '../records';
import { InfoPanel } from './InfoPanel';
import { ProfileActions } from './ProfileActions';
import { bioOf, ProfileHead } from './ProfileHead';
import { RealDetail } from './RealDetail';
import { dockedHeight, RealsCard } from './RealsCard';
import { type ShownProfile, useInvitation, useUserProfile } from './useUserProfile';

/** Another person's page. */
export function UserProfileScreen() {
  const { params } = useRoute() as { params: MainRoutes['UserProfile'] };
  return <Profile key={params.userId} userId={params.userId} />;
}

function Profile({ userId }: { userId: number }) {
  const { t } = useI18n();
  const page = useUserProfile(userId);
  const { profile, isLoading, loadError } = page;
  const isSlow = useSlowly(isLoading);
  return (
    <AppBackground>
      {profile && !loadError ? <ShownPage profile={profile} page={page} /> : <BackButton />}
      {isSlow && <ContentState state="loading" />}
      {!isLoading && (loadError !== null || !profile) && (
        <ContentState
          state="failed"
          icon="alert-circle-outline"
          title={loadError || t('screens.profile.error')}
          action={{ title: t('screens.profile.retry'), icon: 'refresh', onPress: page.loadProfile }}
        />
      )}
    </AppBackground>
  );
}

function BackButton() {
  const styles = useUserProfileStyles();
  const { t } = useI18n();
  const { top } = useSafeAreaInsets();
  const navigation = useNavigation();
  return (
    <View style={[styles.back, { top: top + 8 }]}>
      <RoundButton
        icon="arrow-back"
        label={t('common.labels.back')}
        onPress={() => navigation.goBack()}
        size={56}
        iconSize={22}
      />
    </View>
  );
}

type PageProps = { profile: ShownProfile; page: ReturnType<typeof useUserProfile> };

/** Where the back button ends. */
const BELOW_BACK = 68;
/** How high the profile card is without its owner's words, and the gap under it. */
const CARD = 184;

type Panel = 'information' | 'reals';

function ShownPage({ profile, page }: PageProps) {
  const styles = useUserProfileStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { token, user } = useAuth();
  const isOwn = Number(user?.id_utilisateur ?? user?.user_id) === profile.id;
  const { top } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const invitation = useInvitation(token ? profile.id : undefined);
  const [openPanel, setOpenPanel] = useState<Panel | null>(null);
  const [selectedReal, setSelectedReal] = useState<Real | null>(null);
  const [counted, setCounted] = useState(0);
  const togglePanel = (panel: Panel) => setOpenPanel(openPanel === panel ? null : panel);

  const descriptionLines = bioOf(profile) ? counted : 0;
  // A longer text moves the card up, so that its buttons stay where they are.
  const extra = Math.max(0, descriptionLines - 2);
  // On a low screen it moves up as well, or the posts would cover the buttons.
  const free = height - dockedHeight(height) - top - BELOW_BACK - CARD - 20 * descriptionLines;
  const marginTop = Math.min(Math.max(48, 96 - 20 * extra), Math.max(0, free));
  const { preference_ring_colors: ring = [] } = profile;

  const actions = token && !isOwn && (
    <ProfileActions
      profile={profile}
      isFollowBusy={page.isFollowBusy}
      onFollow={page.handleFollow}
      invitation={invitation}
    />
  );

  return (
    <>
      <ScrollView
        refreshControl={
          <RefreshControl
            refreshing={page.isRefreshing}
            onRefresh={page.handleRefresh}
            tintColor={theme.colors.primary}
            colors={[theme.colors.primary]}
          />
        }
        contentContainerStyle={[
          styles.content,
          { paddingTop: top + BELOW_BACK, paddingBottom: dockedHeight(height) + 16 },
        ]}
      >
        <View style={[styles.card, { marginTop }]}>
          <View style={styles.washes}>
            <View style={[styles.wash, ring.length > 0 && { backgroundImage: washOf(ring) }]} />
            <View style={[styles.wash, styles.fade]} />
          </View>
          <View style={styles.toggle}>
            <RoundButton
              icon={openPanel === 'information' ? 'chevron-down' : 'chevron-up'}
              label={t('screens.userProfile.showInformation')}
              onPress={() => togglePanel('information')}
              size={32}
            />
          </View>
          <ProfileHead profile={profile} place="main" onLines={setCounted} />
          <View style={{ marginBottom: 16 * extra }}>{actions}</View>
        </View>
      </ScrollView>
      <BackButton />
      <RealsCard
        reals={profile.reals}
        isOpen={openPanel === 'reals'}
        onToggle={() => togglePanel('reals')}
        onOpenReal={setSelectedReal}
      />
      <InfoPanel
        visible={openPanel === 'information'}
        onClose={() => setOpenPanel(null)}
        profile={profile}
      >
        {actions}
      </InfoPanel>
      <RealDetail real={selectedReal} onClose={() => setSelectedReal(null)} />
    </>
  );
}

/** The ring's colours from the left to the right. */
const washOf = (colors: readonly string[]) =>
  `linear-gradient(to right, ${(colors.length > 1 ? colors : [colors[0], colors[0]]).join(', ')})`;

const createUserProfileStyles = ({ isDark, colors, spacing }: Theme) =>
  StyleSheet.create({
    back: { position: 'absolute', zIndex: 1, left: spacing.md },
    content: { width: '100%', maxWidth: 640, alignSelf: 'center', paddingHorizontal: spacing.lg },
    card: {
      padding: spacing.lg,
      borderRadius: 16,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.panelSurface,
    },
    washes: {
      position: 'absolute',
      top: 0,
      right: 0,
      left: 0,
      height: 110,
      overflow: 'hidden',
      borderTopLeftRadius: 15,
      borderTopRightRadius: 15,
    },
    wash: { ...StyleSheet.absoluteFill, opacity: isDark ? 0.26 : 0.2 },
    fade: {
      opacity: 1,
      backgroundImage: `linear-gradient(to bottom, ${colors.panelSurface}00, ${colors.panelSurface})`,
    },
    toggle: { position: 'absolute', zIndex: 1, top: spacing.sm, right: spacing.sm },
  });

const useUserProfileStyles = makeStyles(createUserProfileStyles);
