import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import { ErrorLine } from '../../ui/form/ErrorLine';
import { Icon } from '../../ui/icons/Icon';
import { useAction } from '../../ui/loading/useAction';
import { KeyboardRoom } from '../../ui/page/KeyboardRoom';
import { TextField } from '../../ui/TextField';
import { useAurora } from '../kit/aurora';
import { StudioApi } from '../StudioApi';

type Props = { room: string; onResume: () => Promise<unknown>; onEnd: () => void };

/** The live waits: viewers see the message that is written here. */
export function PausedView({ room, onResume, onEnd }: Props) {
  const { t } = useI18n();
  const { accent } = useAurora();
  const [message, setMessage] = useState('');
  const tell = useAction(() => StudioApi.pause(room, message.trim(), 0));
  const resume = useAction(onResume);
  return (
    <KeyboardRoom style={styles.view}>
      <View style={styles.disc}>
        <Icon name="pause" size={36} color={accent} />
      </View>
      <Text role="heading" aria-level={1} style={styles.title}>
        {t('vayLive.studio.paused.title')}
      </Text>
      <Text style={styles.text}>{t('vayLive.studio.paused.body')}</Text>
      <View style={styles.wide}>
        <TextField
          label={t('vayLive.studio.pause.messagePh')}
          hideLabel
          placeholder={t('vayLive.studio.pause.messagePh')}
          value={message}
          onChangeText={setMessage}
          onBlur={() => message.trim() && void tell.run()}
          onSubmitEditing={() => void tell.run()}
          maxLength={300}
        />
        <ErrorLine text={resume.error ?? tell.error} />
        <Button
          title={t('vayLive.studio.paused.resume')}
          icon="play"
          busy={resume.isBusy}
          busyTitle={t('vayLive.studio.paused.resuming')}
          onPress={() => void resume.run()}
        />
        <Button kind="danger" title={t('vayLive.studio.end')} onPress={onEnd} />
      </View>
    </KeyboardRoom>
  );
}

const styles = StyleSheet.create({
  view: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 24,
    backgroundColor: 'rgba(2,6,23,0.92)',
  },
  disc: {
    width: 76,
    height: 76,
    borderRadius: 38,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(78,140,255,0.16)',
  },
  title: { color: '#f8fafc', fontSize: 22, fontWeight: '700' },
  text: { color: '#cbd5e1', fontSize: 16, textAlign: 'center' },
  wide: { width: '100%', maxWidth: 420, gap: 12, marginTop: 12 },
});
