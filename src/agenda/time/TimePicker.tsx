import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { useI18n } from '../../i18n';
import { WorkDialog } from '../../ui/layers/WorkDialog';
import { makeStyles, type Theme } from '../../ui/theme';
import { typedTime } from './typedTime';

type Props = {
  visible: boolean;
  time: string;
  onClose: () => void;
  onPick: (time: string) => void;
};

const digits = (text: string) => text.replace(/\D/g, '').slice(0, 2);

/** Asks for an hour and a minute. */
export function TimePicker({ visible, time, onClose, onPick }: Props) {
  const styles = useTimePickerStyles();
  const { t } = useI18n();
  const [, knownHour = '', knownMinute = ''] = /^(\d{2}):(\d{2})$/.exec(time) ?? [];
  const [hour, setHour] = useState(knownHour);
  const [minute, setMinute] = useState(knownMinute);

  const pick = async () => {
    const picked = hour && minute && typedTime(`${hour}:${minute.padStart(2, '0')}`);
    if (!picked) throw new Error(t('screens.calendar.timesheet.validationTimeFormat'));
    onPick(picked);
  };
  const field = (
    label: string,
    placeholder: string,
    value: string,
    onChange: (text: string) => void,
  ) => (
    <View style={styles.part}>
      <TextInput
        value={value}
        onChangeText={(text) => onChange(digits(text))}
        placeholder={placeholder}
        placeholderTextColor={styles.placeholder.color}
        inputMode="numeric"
        selectTextOnFocus
        aria-label={label}
        style={styles.field}
      />
      <Text style={styles.label} aria-hidden>
        {label}
      </Text>
    </View>
  );
  return (
    <WorkDialog
      visible={visible}
      onClose={onClose}
      title={t('screens.calendar.timesheet.timePickerTitle')}
      action={{ title: t('common.confirmation.ok'), onPress: pick }}
    >
      <View style={styles.row}>
        {field(t('screens.calendar.timesheet.hour'), 'HH', hour, setHour)}
        <Text style={styles.colon}>:</Text>
        {field(t('screens.calendar.timesheet.minute'), 'MM', minute, setMinute)}
      </View>
    </WorkDialog>
  );
}

const createTimePickerStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', justifyContent: 'center', gap: spacing.md },
    part: { alignItems: 'center', gap: 6 },
    field: {
      width: 88,
      height: 64,
      borderRadius: borderRadius.lg,
      borderWidth: 2,
      borderColor: colors.primary,
      backgroundColor: colors.bgSoft,
      color: colors.text,
      fontSize: fontSize.xxl,
      fontWeight: fontWeight.semibold,
      fontVariant: ['tabular-nums'],
      textAlign: 'center',
    },
    placeholder: { color: colors.textSecondary },
    colon: {
      color: colors.text,
      fontSize: fontSize.xxl,
      lineHeight: 64,
      fontWeight: fontWeight.semibold,
    },
    label: { color: colors.textMuted, fontSize: fontSize.sm, lineHeight: 16 },
  });

const useTimePickerStyles = makeStyles(createTimePickerStyles);
