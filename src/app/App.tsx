import { type ComponentType, lazy, Suspense } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { AuthProvider } from '../auth/AuthProvider';
import { I18nProvider } from '../i18n';
import { ErrorBoundary } from '../ui/ErrorBoundary';
import { loadIconFont } from '../ui/icons/iconFont';
import { GlobalAlertProvider } from '../ui/layers/GlobalAlert';
import { OverlayHost } from '../ui/layers/Overlay';
import { Waiting } from '../ui/loading/Waiting';
import { ThemeProvider } from '../ui/theme';
import { AppNavigator } from './navigation/AppNavigator';
import { reportLanguage } from './start/reportLanguage';
import { restIsWanted } from './start/restIsWanted';

void loadIconFont();

const RETRY_MS = 15_000;

const BackgroundPieces = lazy(async () => {
  await restIsWanted;
  return { default: await loadBackgroundPieces() };
});

/** Nobody sees that they are missing, so nobody but this tries again after a lost network. */
async function loadBackgroundPieces(): Promise<ComponentType> {
  try {
    return (await import('./BackgroundPieces')).BackgroundPieces;
  } catch {
    await new Promise((resolve) => setTimeout(resolve, RETRY_MS));
    return loadBackgroundPieces();
  }
}

/** Light signs on opaque black in both themes; the app stands below it, not under it. */
function AppStatusBar() {
  const { top } = useSafeAreaInsets();
  return (
    <>
      <StatusBar barStyle="light-content" />
      <View style={{ height: top, backgroundColor: '#000' }} />
    </>
  );
}

export function App() {
  return (
    <SafeAreaProvider>
      <I18nProvider onChosen={reportLanguage}>
        <ThemeProvider>
          <GlobalAlertProvider>
            <AppStatusBar />
            {/* Measures anew, so that no screen leaves room for the status bar a second time. */}
            <SafeAreaProvider style={styles.content}>
              <AuthProvider cover={<Waiting />}>
                <AppNavigator />
                <ErrorBoundary label="BackgroundPieces">
                  <Suspense>
                    <BackgroundPieces />
                  </Suspense>
                </ErrorBoundary>
                <OverlayHost />
              </AuthProvider>
            </SafeAreaProvider>
          </GlobalAlertProvider>
        </ThemeProvider>
      </I18nProvider>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
