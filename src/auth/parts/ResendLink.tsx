import { useI18n } from '../../i18n';
import { LinkButton } from './LinkButton';

/** Seconds until another code may be sent. */
export const RESEND_PAUSE = 60;

const TEXTS = {
  code: { ready: 'auth.verification.resendCode', waiting: 'auth.verification.resendIn' },
  pin: { ready: 'auth.pin.forgot.resend', waiting: 'auth.pin.forgot.resendIn' },
} as const;

type Props = {
  /** The seconds left of the pause. */
  pause: number;
  isBusy: boolean;
  onPress: () => void;
  kind?: keyof typeof TEXTS;
};

/** Asks for another e-mailed code; counts down while that is too early. */
export function ResendLink({ pause, isBusy, onPress, kind = 'code' }: Props) {
  const { t } = useI18n();
  const { ready, waiting } = TEXTS[kind];
  return (
    <LinkButton
      icon="refresh"
      title={pause > 0 ? t(waiting, { seconds: pause }) : t(ready)}
      disabled={pause > 0 || isBusy}
      onPress={onPress}
    />
  );
}
