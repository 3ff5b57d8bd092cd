import type { Translate } from '../../i18n';
import { failureText } from '../../ui/loading/failureText';
import { NothingToSendError } from './capture';

/** What browsers call a microphone that is refused, missing or held by another program. */
const NO_MICROPHONE = ['NotAllowedError', 'NotFoundError', 'NotReadableError'];

/** Why a call didn't come about, as its caller can read it. */
export const failureOf = (error: unknown, t: Translate): string =>
  error instanceof NothingToSendError ||
  (error instanceof Error && NO_MICROPHONE.includes(error.name))
    ? t('screens.call.noMicrophone')
    : failureText(error, t('screens.call.failed'));
