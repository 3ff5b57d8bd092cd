import { useI18n } from '../../i18n';
import { liveKitService } from '../liveKitService';
import { useLocalMedia, useSpeaker } from '../media/useMedia';
import { CallControl } from './CallControl';

export function MuteControl() {
  const { t } = useI18n();
  const { micMuted } = useLocalMedia();
  return (
    <CallControl
      icon={micMuted ? 'mic-off' : 'mic'}
      label={t(micMuted ? 'screens.call.unmute' : 'screens.call.mute')}
      look={micMuted ? 'off' : 'live'}
      onPress={() => liveKitService.toggleMute()}
    />
  );
}

export function SpeakerControl() {
  const { t } = useI18n();
  const isOn = useSpeaker();
  return (
    <CallControl
      icon={isOn ? 'volume-high' : 'volume-low'}
      label={t('screens.call.speaker')}
      look={isOn ? undefined : 'chosen'}
      onPress={() => liveKitService.toggleSpeaker()}
    />
  );
}
