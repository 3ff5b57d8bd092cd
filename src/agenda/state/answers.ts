import type { Translate } from '../../i18n';

type Answer = { success?: boolean; error?: string; message?: string };

/** A refusal's code, such as "slot_taken"; whole sentences can be shown as they come. */
const CODE = /^[a-z0-9_]*$/;

/** Throws where the back end refused, in words that people understand. */
export function checked<Reply extends Answer>(answer: Reply, t: Translate, ownText: string): Reply {
  if (answer.success) return answer;
  const { error = answer.message ?? '' } = answer;
  if (error === 'slot_taken') throw new Error(t('screens.calendar.dayNotes.slotTaken'));
  throw new Error(CODE.test(error) ? ownText : error);
}

/** For loaders: what they couldn't load is said by the view. */
export async function loaded<Reply extends Answer>(asked: Promise<Reply>): Promise<Reply> {
  const answer = await asked;
  if (!answer.success) throw new Error(answer.error || answer.message);
  return answer;
}
