import { StyleSheet, View } from 'react-native';
import { useTheme } from '../theme';
import { ContentState } from './ContentState';

/** Covers the place of something that is on its way. */
export function Waiting() {
  const { theme } = useTheme();
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: theme.colors.bgDark }]}>
      <ContentState state="loading" />
    </View>
  );
}
