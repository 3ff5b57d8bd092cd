import { StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import { RoundButton } from '../../ui/RoundButton';
import { TextField } from '../../ui/TextField';
import { typedTime } from '../time/typedTime';
import type { Hours } from './week';

type Props = {
  hours: Hours;
  onChange: (change: Partial<Hours>) => void;
  onRemove: () => void;
};

/** From when to when somebody can be booked. */
export function HoursRow({ hours, onChange, onRemove }: Props) {
  const { t } = useI18n();
  const field = (name: keyof Hours, label: string, placeholder: string) => (
    <View style={styles.field}>
      <TextField
        label={label}
        placeholder={placeholder}
        value={hours[name]}
        onChangeText={(text) => onChange({ [name]: text })}
        onBlur={() => onChange({ [name]: typedTime(hours[name]) ?? hours[name] })}
        inputMode="text"
        maxLength={8}
        isWrong={typedTime(hours[name]) === null}
      />
    </View>
  );
  return (
    <View style={styles.row}>
      {field('start_time', t('screens.calendar.availability.start'), '09:00')}
      {field('end_time', t('screens.calendar.availability.end'), '17:00')}
      <View style={styles.remove}>
        <RoundButton
          icon="trash-outline"
          label={`${t('screens.calendar.availability.remove')} ${hours.start_time} - ${hours.end_time}`}
          onPress={onRemove}
          size={40}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  field: { flex: 1 },
  remove: { height: 48, justifyContent: 'center' },
});
