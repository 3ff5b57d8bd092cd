import { copyText } from './clipboard';
import type { ShareOutcome } from './facilities';

export async function shareText(text: string): Promise<ShareOutcome> {
  if (!navigator.share) return (await copyText(text)) ? 'copied' : 'failed';
  return navigator.share({ text }).then(
    () => 'shared',
    (error: Error) => (error.name === 'AbortError' ? 'dismissed' : 'failed'),
  );
}
