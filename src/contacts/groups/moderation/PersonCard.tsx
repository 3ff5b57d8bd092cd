import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCardStyles } from '../../../ui/rows/Card';

/** Somebody with what can be done about them. */
export function PersonCard({ children }: PropsWithChildren) {
  const card = useCardStyles();
  return <View style={[card.surface, styles.card]}>{children}</View>;
}

const styles = StyleSheet.create({
  card: { gap: 10, marginHorizontal: 16, marginBottom: 8, padding: 12 },
});
