import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useI18n } from '../i18n';
import { AppBackground } from '../ui/AppBackground';
import { ListLoadState } from '../ui/loading/ListLoadState';
import type { ProfileRoutes } from '../ui/navigation/routes';
import { useTheme } from '../ui/theme';
import { MenuNav } from '../ui/topBar';
import { GoldPage } from './hub/GoldPage';
import { GoldPanel, useDockedHeight } from './hub/GoldPanel';
import { HeaderCard } from './hub/HeaderCard';
import { CLOSED_INFO, InfoPanel, type InfoState } from './hub/InfoPanel';
import { PANEL_MS } from './hub/Panel';
import { AgendaCard, QuotesCard } from './hub/SummaryCards';
import { useHub } from './hub/useHub';
import { InstantContactDialog } from './InstantContactDialog';
import { useInstantContact } from './useInstantContact';

type Navigation = NativeStackNavigationProp<ProfileRoutes, 'ProfileMain'>;
type PanelName = 'info' | 'gold';

/** Below this height the profile's card would have less than it needs to stand. */
const SMALL_HEIGHT = 798;

/** One's own page: who one is, what the other areas have to tell, plan and referral. */
export function ProfileScreen() {
  const { theme } = useTheme();
  const { t } = useI18n();
  const navigation = useNavigation<Navigation>();
  const isSmall = useWindowDimensions().height < SMALL_HEIGHT;
  const dockedHeight = useDockedHeight();
  const { profile, agenda, error, isRefreshing, refresh, reload, showDescription } = useHub();
  const instantContact = useInstantContact();
  useInstantQrRequest(!!profile && !error, instantContact.open);

  const [panel, setPanel] = useState<PanelName | null>(null);
  const [info, setInfo] = useState<InfoState>(CLOSED_INFO);
  const togglePanel = (name: PanelName) => setPanel((open) => (open === name ? null : name));
  const isCovered = useCovered(panel !== null);
  useHiddenFooter(panel !== null);

  if (error || !profile)
    return (
      <AppBackground>
        <MenuNav routeName="ProfileMain" showTitle={false} title={t('common.labels.profile')} />
        <ListLoadState error={error} retryTitle={t('screens.profile.retry')} onRetry={reload} />
      </AppBackground>
    );
  return (
    <AppBackground>
      <View style={[styles.fill, isCovered && styles.covered]}>
        <MenuNav routeName="ProfileMain" showTitle={false} title={t('common.labels.profile')} />
        <ScrollView
          role="main"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.content, { paddingBottom: dockedHeight + 9 }]}
          refreshControl={
            <RefreshControl
              refreshing={isRefreshing}
              onRefresh={refresh}
              tintColor={theme.colors.primary}
              colors={[theme.colors.primary]}
            />
          }
        >
          <View style={styles.header}>
            <HeaderCard profile={profile} isLying={isSmall} onOpen={() => togglePanel('info')} />
          </View>
          <QuotesCard isSmall={isSmall} onPress={() => navigation.navigate('ConsultationQuotes')} />
          <AgendaCard
            agenda={agenda}
            isSmall={isSmall}
            onPress={() => navigation.navigate('Calendar')}
          />
        </ScrollView>
        <GoldPanel profile={profile} onOpen={() => togglePanel('gold')} />
      </View>
      {panel === 'gold' && <GoldPage profile={profile} onClose={() => togglePanel('gold')} />}
      {panel === 'info' && (
        <InfoPanel
          profile={profile}
          instantContact={instantContact}
          state={info}
          onState={(change) => setInfo((state) => ({ ...state, ...change }))}
          onBio={showDescription}
          onClose={() => togglePanel('info')}
        />
      )}
      <InstantContactDialog token={instantContact.token} onClose={instantContact.close} />
    </AppBackground>
  );
}

/** Turns true once a panel has grown over the page: from then on nothing below it takes the focus. */
function useCovered(isOpen: boolean): boolean {
  const [isGrown, setGrown] = useState(false);
  useEffect(() => {
    if (!isOpen) return;
    const timer = setTimeout(() => setGrown(true), PANEL_MS);
    return () => {
      clearTimeout(timer);
      setGrown(false);
    };
  }, [isOpen]);
  return isOpen && isGrown;
}

/** Pages that were opened from a panel have the footer, and so has the next tab. */
function useHiddenFooter(isOpen: boolean) {
  const isFocused = useIsFocused();
  const navigation = useNavigation();
  const isHidden = isOpen && isFocused;
  useEffect(() => {
    if (!isHidden) return;
    const tabs = navigation.getParent();
    const show = (display: 'none' | 'flex') => tabs?.setOptions({ tabBarStyle: { display } });
    show('none');
    return () => show('flex');
  }, [isHidden, navigation]);
}

/** The create menu opens the profile for its code: shown once, as soon as the profile is there. */
function useInstantQrRequest(isReady: boolean, open: () => void) {
  const isFocused = useIsFocused();
  const navigation = useNavigation<Navigation>();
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

const styles = StyleSheet.create({
  fill: { flex: 1 },
  covered: { display: 'none' },
  content: {
    width: '100%',
    maxWidth: 640,
    flexGrow: 1,
    alignSelf: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingTop: 8,
  },
  header: { flexGrow: 1, marginBottom: 12 },
});
