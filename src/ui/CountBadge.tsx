import { StyleSheet, Text, View } from 'react-native';
import { makeStyles, type Theme } from './theme';

type Props = {
  count: number;
  /** The screen's background, unless the badge stands on something else. */
  borderColor?: string;
};

/** A number on a corner: nothing at 0, "99+" above 99. */
export function CountBadge({ count, borderColor }: Props) {
  const styles = useCountBadgeStyles();
  if (!(count > 0)) return null;
  return (
    <View style={[styles.pill, !!borderColor && { borderColor }]}>
      <Text style={styles.text} allowFontScaling={false}>
        {count > 99 ? '99+' : count}
      </Text>
    </View>
  );
}

const createCountBadgeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    pill: {
      minWidth: 18,
      height: 18,
      paddingHorizontal: 4,
      borderRadius: 9,
      borderWidth: 1,
      borderColor: colors.bgDark,
      backgroundColor: colors.error,
      alignItems: 'center',
      justifyContent: 'center',
    },
    text: { color: colors.white, fontSize: 10, lineHeight: 12, fontWeight: '700' },
  });

const useCountBadgeStyles = makeStyles(createCountBadgeStyles);
