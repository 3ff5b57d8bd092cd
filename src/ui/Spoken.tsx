import { StyleSheet, Text, type TextProps } from 'react-native';

type Props = Pick<TextProps, 'role' | 'aria-live'> & { text: string };

/** Words for those who listen; those who look see the same by place, colour or picture. */
export const Spoken = ({ text, ...region }: Props) => (
  <Text {...region} style={styles.unseen}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  unseen: {
    position: 'absolute',
    width: 1,
    height: 1,
    overflow: 'hidden',
    color: 'transparent',
    pointerEvents: 'none',
  },
});
