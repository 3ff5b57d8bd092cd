import { extname } from 'node:path';
import { endingFor } from '../core/formats.ts';
import { Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import type { MediaKind, Upload } from '../core/uploads.ts';

/**
 * Keeps what a message carries; refuses a file that is empty or not of the kind. Without a message
 * of ours the app says so in the person's language.
 */
export async function keepMedia(
  { uploads }: Services,
  kind: MediaKind,
  upload: Upload | undefined,
): Promise<{ kind: MediaKind; path: string; name?: string }> {
  if (!upload?.size) throw new Refusal({});
  if (kind === 'file') {
    // The cut must not leave half of an emoji: such a name fits into no address.
    const name = upload.name.slice(-200).replace(/^[\udc00-\udfff]/, '') || 'document';
    return {
      kind,
      name,
      path: await uploads.keep(kind, { ...upload, name: extname(name) && name }),
    };
  }
  const ending = await endingFor(kind, upload);
  if (!ending) throw new Refusal({});
  return { kind, path: await uploads.keep(kind, { ...upload, name: `media.${ending}` }) };
}
