import { useEffect, useRef, useState } from 'react';
import { useI18n } from '../../i18n';
import type { LocalFile } from '../../platform/facilities';
import { newKey } from '../../platform/newKey';
import { makeSmaller } from '../../platform/picture';
import { failureText } from '../loading/failureText';

/** What a request takes along; hand it on to the client as it is. */
export type UploadOptions = {
  /** The same over every try of one file, so that the back end stores it once. */
  key: string;
  signal: AbortSignal;
  onProgress: (share: number) => void;
};

export type Upload =
  | { step: 'empty' }
  | { step: 'chosen'; file: LocalFile }
  /** `share` goes from 0 to 1; it stays at 1 while the back end works. */
  | { step: 'sending'; file: LocalFile; share: number }
  | { step: 'failed'; file: LocalFile; error: string }
  | { step: 'sent'; file: LocalFile };

type Options = {
  /** The longest side of a picture that is sent; 0 sends it as it is. */
  longest?: number;
  failedText?: string;
};

/**
 * One file on its way to the back end. It stays chosen whatever happens to the request, and so does
 * everything else that the screen holds; a second press while it is sent does nothing.
 */
export function useUpload<Result>(
  send: (file: LocalFile, options: UploadOptions) => Promise<Result>,
  { longest, failedText }: Options = {},
) {
  const { t } = useI18n();
  const [upload, setUpload] = useState<Upload>({ step: 'empty' });
  const running = useRef<AbortController>(null);
  const key = useRef('');

  const cancel = () => {
    running.current?.abort();
    running.current = null;
  };
  useEffect(() => () => running.current?.abort(), []);

  /** Null empties it. */
  const choose = (file: LocalFile | null) => {
    cancel();
    key.current = newKey();
    setUpload(file ? { step: 'chosen', file } : { step: 'empty' });
  };

  /** Sends the chosen file, or another one at once; answers null when it failed or was cancelled. */
  const start = async (next?: LocalFile): Promise<Result | null> => {
    if (next) choose(next);
    const file = next ?? (upload.step === 'empty' ? null : upload.file);
    if (!file || running.current) return null;
    const request = new AbortController();
    running.current = request;
    const { signal } = request;
    const show = (now: Upload) => !signal.aborted && setUpload(now);
    show({ step: 'sending', file, share: 0 });
    try {
      const sent = longest === 0 ? file : await makeSmaller(file, longest);
      if (signal.aborted) return null;
      const result = await send(sent, {
        key: key.current,
        signal,
        onProgress: (share) => show({ step: 'sending', file, share }),
      });
      show({ step: 'sent', file });
      return signal.aborted ? null : result;
    } catch (failure) {
      const error = failureText(failure, failedText ?? t('common.errors.unknown'));
      show({ step: 'failed', file, error });
      return null;
    } finally {
      if (running.current === request) running.current = null;
    }
  };

  return {
    upload,
    choose,
    start,
    /** Stops sending; the file stays chosen. */
    cancel: () => {
      cancel();
      setUpload((now) => (now.step === 'sending' ? { step: 'chosen', file: now.file } : now));
    },
  };
}
