import { useState } from 'react';
import { useI18n } from '../../../i18n';
import { SpokenNews } from '../../../ui/Spoken';
import type { ThreadMessage } from '../source';
import { spokenText } from './spokenText';

/** Says what the others write while the thread is open. What was there before isn't read out. */
export function Newcomers({ messages }: { messages: readonly ThreadMessage[] }) {
  const { t } = useI18n();
  const newest = messages.findLast(({ is_mine }) => !is_mine);
  const [seen] = useState(newest?.id ?? 0);
  const isNew = !!newest && newest.id > seen;
  return <SpokenNews text={isNew ? `${newest.sender_name}: ${spokenText(newest, t)}` : ''} />;
}
