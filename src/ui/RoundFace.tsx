import type { PropsWithChildren } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useTheme } from './theme';

/** The theme's round button face, with what lies on it in the middle. */
export function RoundFace({ size, children }: PropsWithChildren<{ size: number }>) {
  const { theme } = useTheme();
  const round = { width: size, height: size };
  return (
    <View style={[styles.face, round]}>
      <Image source={theme.assets.icons.keypadButton} style={[styles.picture, round]} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  face: { alignItems: 'center', justifyContent: 'center' },
  picture: { position: 'absolute' },
});
