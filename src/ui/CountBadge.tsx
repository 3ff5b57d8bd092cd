import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../i18n';
import { makeStyles, type Theme } from './theme';

type Props = {
  count: number;
  /** Says that it counts what hasn't been read; other numbers speak for themselves. */
  isUnread?: boolean;
  /** The screen's background, unless the badge stands on something else. */
  borderColor?: string;
};

/** A number on a corner: nothing at 0, "99+" above 99. */
export function CountBadge({ count, isUnread = false, borderColor }: Props) {
  const { t } = useI18n();
  const styles = useCountBadgeStyles();
  if (!(count > 0)) return null;
  return (
    <View
      style={[styles.pill, !!borderColor && { borderColor }]}
      {...(isUnread && { role: 'img', 'aria-label': t('common.labels.unread', { count }) })}
    >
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
