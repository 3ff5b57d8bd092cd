import { type ComponentType, type PropsWithChildren, useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import {
  SafeAreaProvider,
  useSafeAreaFrame,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import { AuthProvider } from '../auth/AuthProvider';
import { I18nProvider, LANGUAGE_STORAGE_KEY } from '../i18n';
import { endLaunchPicture, keepLaunchPicture } from '../platform/launchPicture';
import { TOKEN_KEY } from '../platform/session';
import { readStartValues } from '../platform/startValues';
import { windowMetrics } from '../platform/windowMetrics';
import { ErrorBoundary } from '../ui/ErrorBoundary';
import { loadIconFont } from '../ui/icons/iconFont';
import { GlobalAlertProvider } from '../ui/layers/GlobalAlert';
import { OverlayHost } from '../ui/layers/Overlay';
import { Waiting } from '../ui/loading/Waiting';
import { THEME_MODE_KEY, ThemeProvider } from '../ui/theme';
import { AppNavigator } from './navigation/AppNavigator';
import { reportLanguage } from './start/reportLanguage';
import { restIsWanted } from './start/restIsWanted';

keepLaunchPicture();
loadIconFont();
const valuesRead = readStartValues?.([THEME_MODE_KEY, LANGUAGE_STORAGE_KEY, TOKEN_KEY]);

/** A start that takes longer, mostly for a slow line, shows that it is under way. */
const LAUNCH_MS = 2500;

const RETRY_MS = 15_000;

/** Nobody sees that they are missing, so nobody but this tries again after a lost network. */
async function loadBackgroundPieces(): Promise<ComponentType> {
  try {
    return (await import('./BackgroundPieces')).BackgroundPieces;
  } catch {
    await new Promise((resolve) => setTimeout(resolve, RETRY_MS));
    return loadBackgroundPieces();
  }
}

function BackgroundPieces() {
  const [Pieces, setPieces] = useState<ComponentType>();
  useEffect(() => {
    void restIsWanted.then(loadBackgroundPieces).then((loaded) => setPieces(() => loaded));
  }, []);
  return Pieces && <Pieces />;
}

/** Light signs on opaque black in both themes; the app stands below it, not under it. */
function BelowStatusBar({ children }: PropsWithChildren) {
  const { top, ...insets } = useSafeAreaInsets();
  const { height, ...frame } = useSafeAreaFrame();
  return (
    <>
      <StatusBar barStyle="light-content" />
      <View style={{ height: top, backgroundColor: '#000' }} />
      {/* Measures anew, so that no screen leaves room for the status bar a second time. */}
      <SafeAreaProvider
        initialMetrics={{
          insets: { ...insets, top: 0 },
          frame: { ...frame, y: top, height: height - top },
        }}
        style={styles.content}
      >
        {children}
      </SafeAreaProvider>
    </>
  );
}

export function App() {
  const [isReady, setReady] = useState(!valuesRead);
  useEffect(() => {
    void valuesRead?.then(() => setReady(true));
    const timer = setTimeout(endLaunchPicture, LAUNCH_MS);
    return () => clearTimeout(timer);
  }, []);
  if (!isReady) return null;
  return (
    <SafeAreaProvider initialMetrics={windowMetrics}>
      <I18nProvider onChosen={reportLanguage}>
        <ThemeProvider>
          <GlobalAlertProvider>
            <BelowStatusBar>
              <AuthProvider cover={<Waiting />}>
                <AppNavigator />
                <ErrorBoundary label="BackgroundPieces">
                  <BackgroundPieces />
                </ErrorBoundary>
                <OverlayHost />
              </AuthProvider>
            </BelowStatusBar>
          </GlobalAlertProvider>
        </ThemeProvider>
      </I18nProvider>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
