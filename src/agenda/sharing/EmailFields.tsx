import { StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import { TextField } from '../../ui/TextField';

type Props = { emails: readonly string[]; onChange: (emails: string[]) => void };

/** The addresses that an invitation goes to, at least one field. */
export function EmailFields({ emails, onChange }: Props) {
  const { t } = useI18n();
  return (
    <>
      {emails.map((email, place) => (
        <TextField
          // biome-ignore lint/suspicious/noArrayIndexKey: fields have nothing else of their own
          key={place}
          label={t('screens.calendar.share.toEmail')}
          hideLabel={place > 0}
          placeholder={t('screens.calendar.share.emailPlaceholder')}
          value={email}
          onChangeText={(text) => onChange(emails.map((one, at) => (at === place ? text : one)))}
          inputMode="email"
          autoCapitalize="none"
          autoCorrect={false}
          maxLength={254}
          action={
            emails.length > 1
              ? {
                  icon: 'close',
                  label: `${t('screens.calendar.availability.remove')} ${email}`,
                  onPress: () => onChange(emails.filter((_, at) => at !== place)),
                }
              : undefined
          }
        />
      ))}
      <View style={styles.buttons}>
        <Button
          title={t('screens.calendar.share.addEmail')}
          icon="add"
          onPress={() => onChange([...emails, ''])}
          kind="quiet"
          isSmall
        />
        <Button
          title={t('screens.calendar.share.clearEmails')}
          onPress={() => onChange([''])}
          kind="quiet"
          isSmall
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: 12 } });
