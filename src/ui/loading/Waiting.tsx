import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../theme';
import { ContentState } from './ContentState';

/** Shorter waits show nothing: a spinner that flashes up looks slower than none. */
const SPINNER_AFTER_MS = 400;

/** Covers the place of something that is on its way. */
export function Waiting() {
  const { theme } = useTheme();
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), SPINNER_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: theme.colors.bgDark }]}>
      {isSlow && <ContentState state="loading" />}
    </View>
  );
}
