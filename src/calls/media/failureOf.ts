import type { TextKey, Translate } from '../../i18n';
import { failureText } from '../../ui/loading/failureText';
import { NothingToSendError } from './capture';

/** What browsers call a microphone that is refused, missing or held by another program. */
const NO_MICROPHONE = ['NotAllowedError', 'NotFoundError', 'NotReadableError'];

/** Refusals that the back end writes in English, as part of its text. */
const REFUSALS: [text: string, key: TextKey][] = [
  ['Group call room is full', 'screens.groupChat.callRoomFull'],
  ['You are not a member of this group', 'screens.groupChat.notMember'],
  ['This person cannot be called', 'screens.call.cannotCall'],
  ['You cannot join this call', 'screens.call.cannotJoin'],
  ['This call has ended', 'screens.call.ended'],
];

/** Why a call or a meeting didn't come about, as the person can read it. */
export function failureOf(error: unknown, t: Translate): string {
  const hasNoMicrophone =
    error instanceof NothingToSendError ||
    (error instanceof Error && NO_MICROPHONE.includes(error.name));
  if (hasNoMicrophone) return t('screens.call.noMicrophone');
  const reason = failureText(error, t('screens.call.failed')).trim();
  const refusal = REFUSALS.find(([text]) => reason.includes(text));
  return refusal ? t(refusal[1]) : reason;
}
