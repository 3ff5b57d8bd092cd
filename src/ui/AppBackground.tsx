import type { PropsWithChildren } from 'react';
import { ImageBackground, StyleSheet } from 'react-native';
import { useTheme } from './theme';

/** A whole screen on the theme's background picture. */
export function AppBackground({ children }: PropsWithChildren) {
  const { theme } = useTheme();
  return (
    <ImageBackground
      source={theme.assets.backgrounds.app}
      resizeMode="cover"
      imageStyle={styles.picture}
      style={[styles.frame, { backgroundColor: theme.colors.bgDark }]}
    >
      {children}
    </ImageBackground>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  // Browsers would keep the file's own size.
  picture: { width: '100%', height: '100%' },
});
