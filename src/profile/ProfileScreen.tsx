import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent } from 'react';
import { RefreshControl, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../i18n';
import { getPhotoUrl } from '../platform/mediaAddress';
import type { ProfileRecord } from '../server/contracts/profile';
import { AppBackground } from '../ui/AppBackground';
import { Avatar } from '../ui/Avatar';
import { Button } from '../ui/Button';
import { ListLoadState } from '../ui/loading/ListLoadState';
import { useListLoad } from '../ui/loading/useListLoad';
import { openRoute } from '../ui/navigation/navigate';
import type { ProfileRoutes } from '../ui/navigation/routes';
import { FOOTER_HEIGHT } from '../ui/ScrollVisibility';
import { makeStyles, type Theme, useTheme } from '../ui/theme';
import { MenuNav } from '../ui/topBar';
import { InstantContactDialog } from './InstantContactDialog';
import { ProfileApi } from './ProfileApi';
import { ProfileMenu } from './ProfileMenu';
import { useInstantContact } from './useInstantContact';

export function ProfileScreen() {
  const styles = useProfileStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const {
    data: profile,
    error,
    isRefreshing,
    refresh,
    reload,
  } = useListLoad(ProfileApi.getProfile, {
    name: 'profile',
    failedText: t('screens.profile.error'),
  });
  const instantContact = useInstantContact();
  useInstantQrRequest(!!profile && !error, instantContact.open);

  return (
    <AppBackground>
      <MenuNav routeName="ProfileMain" showTitle={false} />
      {error || !profile ? (
        <ListLoadState error={error} retryTitle={t('screens.profile.retry')} onRetry={reload} />
      ) : (
        <ScrollView
          contentContainerStyle={styles.content}
          refreshControl={
            <RefreshControl
              refreshing={isRefreshing}
              onRefresh={refresh}
              tintColor={theme.colors.primary}
              colors={[theme.colors.primary]}
            />
          }
        >
          <Person profile={profile} />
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
          <ProfileMenu />
        </ScrollView>
      )}
      <InstantContactDialog token={instantContact.token} onClose={instantContact.close} />
    </AppBackground>
  );
}

function Person({ profile }: { profile: ProfileRecord }) {
  const styles = useProfileStyles();
  const { t } = useI18n();
  const { stats } = profile;
  const counts = [
    { label: t('screens.profile.stats.followers'), count: stats.followers },
    { label: t('screens.profile.stats.following'), count: stats.following },
    { label: t('screens.profile.stats.reals'), count: stats.reals },
  ];
  return (
    <View style={styles.person}>
      <Avatar photo={getPhotoUrl(profile.profile_photo_url)} size={96} />
      <View style={styles.names}>
        <Text style={styles.name} numberOfLines={1} role="heading">
          {profile.pseudo}
        </Text>
        <Text style={styles.email} numberOfLines={1}>
          {profile.email}
        </Text>
      </View>
      <View style={styles.counts}>
        {counts.map(({ label, count }) => (
          <View key={label} style={styles.count}>
            <Text style={styles.number}>{count}</Text>
            <Text style={styles.countLabel} numberOfLines={1}>
              {label}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/** The create menu opens the profile for its code: shown once, as soon as the profile is there. */
function useInstantQrRequest(isReady: boolean, open: () => void) {
  const isFocused = useIsFocused();
  const navigation = useNavigation<NativeStackNavigationProp<ProfileRoutes, 'ProfileMain'>>();
  const { openInstantQr = false } =
    useRoute<RouteProp<ProfileRoutes, 'ProfileMain'>>().params ?? {};
  const serve = useEffectEvent(() => {
    navigation.setParams({ openInstantQr: undefined });
    open();
  });
  const isAsked = openInstantQr && isFocused && isReady;
  useEffect(() => {
    if (isAsked) serve();
  }, [isAsked]);
}

const createProfileStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    content: {
      width: '100%',
      maxWidth: 560,
      alignSelf: 'center',
      gap: spacing.lg,
      padding: spacing.lg,
      paddingBottom: FOOTER_HEIGHT + spacing.lg,
    },
    person: {
      alignItems: 'center',
      gap: spacing.md,
      padding: spacing.xl,
      borderRadius: borderRadius.xl,
      borderWidth: 1,
      borderColor: colors.border,
      backgroundColor: colors.panelSurface,
    },
    names: { maxWidth: '100%', alignItems: 'center', gap: spacing.xs },
    name: { color: colors.text, fontSize: fontSize.xxl, fontWeight: fontWeight.bold },
    email: { color: colors.textSecondary, fontSize: fontSize.md },
    counts: { flexDirection: 'row', alignSelf: 'stretch', marginTop: spacing.sm },
    count: { flex: 1, alignItems: 'center', gap: 2 },
    number: { color: colors.text, fontSize: fontSize.lg, fontWeight: fontWeight.bold },
    countLabel: { color: colors.textSecondary, fontSize: fontSize.sm },
    // Long titles get a line each on a small phone.
    buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
    button: { flexGrow: 1 },
  });

const useProfileStyles = makeStyles(createProfileStyles);
