import { supportAddress } from '../../i18n/catalogues/addresses';
import { openAddress } from '../../platform/links';

/** Opens a mail to support; the subjects are English for those who read them. */
export function writeToSupport(subject: string, text?: string): Promise<boolean> {
  const body = text ? `&body=${encodeURIComponent(text)}` : '';
  return openAddress(`mailto:${supportAddress}?subject=${encodeURIComponent(subject)}${body}`);
}
