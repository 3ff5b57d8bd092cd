import { StyleSheet, Text, View } from 'react-native';
import { makeStyles, type Theme } from './theme';

/** A number on a corner: nothing at 0, "99+" above 99. */
export function CountBadge({ count }: { count: number }) {
  const styles = useCountBadgeStyles();
  if (!(count > 0)) return null;
  return (
    <View style={styles.pill}>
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
