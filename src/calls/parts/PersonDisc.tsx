import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { getPhotoUrl, photoOfWidth } from '../../platform/mediaAddress';
import { useTheme } from '../../ui/theme';

type Props = { name: string; photo?: string | null; size: number };

/** Somebody's photo, or their initial where there is none. */
export function PersonDisc({ name, photo, size }: Props) {
  const { colors } = useTheme().theme;
  const [failed, setFailed] = useState<string | null>(null);
  const address = getPhotoUrl(photo);
  const round = { width: size, height: size, borderRadius: size / 2 };
  if (address && address !== failed)
    return (
      <Image
        source={{ uri: photoOfWidth(address, size) }}
        onError={() => setFailed(address)}
        style={round}
      />
    );
  return (
    <View style={[styles.disc, round, { backgroundColor: colors.primaryDark }]}>
      <Text aria-hidden style={[styles.initial, { fontSize: size * 0.42 }]}>
        {[...name.trim()][0]?.toLocaleUpperCase() ?? '?'}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center' },
  initial: { color: '#fff', fontWeight: '700' },
});
