import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';

type Props = { source: ImageSourcePropType };

/** A picture that covers the part which holds it, behind all that follows it there. */
export const Picture = ({ source }: Props) => (
  <Image source={source} resizeMode="cover" style={styles.picture} alt="" />
);

const styles = StyleSheet.create({
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
});
