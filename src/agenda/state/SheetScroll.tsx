import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

/** The content of a sheet, which grows with it up to the sheet's own limit. */
export function SheetScroll({ children }: PropsWithChildren) {
  return (
    <ScrollView
      style={styles.scroll}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // Leaves room for the shadows of cards, which it would cut off.
  scroll: { flexGrow: 0, flexShrink: 1, marginHorizontal: -8 },
  content: { gap: 12, paddingHorizontal: 8, paddingBottom: 8 },
});
