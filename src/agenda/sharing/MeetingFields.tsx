import { StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import { TextField } from '../../ui/TextField';
import { TypeChoice } from '../booking/TypeChoice';
import type { Meeting } from './invitation';

type Props = { meeting: Meeting; onChange: (meeting: Meeting) => void };

/** What others are invited to. */
export function MeetingFields({ meeting, onChange }: Props) {
  const { t } = useI18n();
  const usualTitle = t('screens.calendar.share.defaultTitle');
  return (
    <>
      <View style={styles.row}>
        <View style={styles.title}>
          <TextField
            label={t('screens.calendar.share.meetingTitle')}
            value={meeting.title}
            onChangeText={(title) => onChange({ ...meeting, title })}
            onBlur={() => meeting.title.trim() || onChange({ ...meeting, title: usualTitle })}
            maxLength={255}
          />
        </View>
        <View style={styles.duration}>
          <TextField
            label={t('screens.calendar.share.duration')}
            placeholder="30"
            value={meeting.duration}
            onChangeText={(duration) => onChange({ ...meeting, duration })}
            inputMode="numeric"
            maxLength={3}
          />
        </View>
      </View>
      <TypeChoice
        label={t('screens.calendar.share.meetingType')}
        selected={meeting.type}
        onSelect={(type) => onChange({ ...meeting, type })}
      />
      <TextField
        label={t('screens.calendar.share.description')}
        value={meeting.description}
        onChangeText={(description) => onChange({ ...meeting, description })}
        maxLength={2000}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  title: { flex: 3 },
  duration: { flex: 2 },
});
