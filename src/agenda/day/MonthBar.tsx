import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { formatter } from '../../ui/format/dates';
import { RoundButton } from '../../ui/RoundButton';
import { makeStyles, type Theme } from '../../ui/theme';
import { readDay } from '../agendaTime';

const formatMonth = formatter({ month: 'long', year: 'numeric' });

/** "January 2027", in the interface language; the months of some languages have no capital. */
export function monthLabel(month: string, language: string): string {
  const first = readDay(`${month}-01`);
  if (Number.isNaN(first)) return month;
  const text = formatMonth(first, language);
  return text.charAt(0).toUpperCase() + text.slice(1);
}

type Props = {
  month: string;
  onMove: (steps: number) => void;
  /** What the arrows move by. */
  by: 'week' | 'month';
};

export function MonthBar({ month, onMove, by }: Props) {
  const styles = useMonthBarStyles();
  const { t, language } = useI18n();
  return (
    <View style={styles.bar}>
      <RoundButton
        icon="chevron-back"
        label={t(`screens.calendar.moves.${by}Before`)}
        onPress={() => onMove(-1)}
        size={36}
      />
      <Text style={styles.month} role="status">
        {monthLabel(month, language)}
      </Text>
      <RoundButton
        icon="chevron-forward"
        label={t(`screens.calendar.moves.${by}After`)}
        onPress={() => onMove(1)}
        size={36}
      />
    </View>
  );
}

const createMonthBarStyles = ({ colors, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    month: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.bold,
    },
  });

const useMonthBarStyles = makeStyles(createMonthBarStyles);
