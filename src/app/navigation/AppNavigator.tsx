import { DarkTheme, DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { useAuth } from '../../auth/AuthProvider';
import { loadScreenTexts } from '../../i18n';
import { onBackAction } from '../../platform/backAction';
import { isBrowser } from '../../platform/device';
import { endLaunchPicture } from '../../platform/launchPicture';
import { askForFirstReals } from '../../reals/firstReals';
import { lazyScreen } from '../../ui/loading/lazyScreen';
import { navigationRef } from '../../ui/navigation/navigate';
import { useTheme } from '../../ui/theme';
import { restIsWanted } from '../start/restIsWanted';
import { AuthStack } from './AuthStack';

/** Everything behind the sign-in comes in one piece, with its texts. */
const MainApp = lazyScreen(async () => {
  const [app] = await Promise.all([import('./MainApp'), loadScreenTexts()]);
  return app;
}, 'MainApp');

void restIsWanted.then(() => {
  void askForFirstReals();
  MainApp.preload();
});

/** The phone's back key is the navigation library's; the browser's back button is not. */
const goBackInBrowser = () =>
  onBackAction(() => {
    if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
    navigationRef.goBack();
    return true;
  });

export function AppNavigator() {
  const { isAuthenticated } = useAuth();
  const { theme, isDark } = useTheme();
  const { colors } = theme;
  const base = isDark ? DarkTheme : DefaultTheme;

  useEffect(() => (isBrowser ? goBackInBrowser() : undefined), []);

  // Whoever leaves the signed-out part has signed in.
  useEffect(() => {
    if (isAuthenticated) return;
    return () =>
      void import('../deepLinks/deepLinks').then(
        (links) => links.openPendingInvitation(),
        () => {},
      );
  }, [isAuthenticated]);

  return (
    <NavigationContainer
      ref={navigationRef}
      onReady={endLaunchPicture}
      // The page's title stays "Vaylo": route names are no texts for people.
      documentTitle={{ enabled: false }}
      theme={{
        ...base,
        colors: {
          ...base.colors,
          primary: colors.primary,
          background: colors.bgDark,
          card: colors.bgDark,
          text: colors.text,
          border: colors.borderLight,
        },
      }}
    >
      {isAuthenticated ? <MainApp /> : <AuthStack />}
    </NavigationContainer>
  );
}
