import { act, renderHook } from '@testing-library/react-native';
import { I18nProvider } from '../../i18n';
import type { LocalFile } from '../../platform/facilities';
import { type UploadOptions, useUpload } from './useUpload';

const file: LocalFile = { uri: 'file:///plan.pdf', name: 'plan.pdf', type: 'application/pdf' };

/** A back end that answers when told. */
function pendingSend() {
  const tries: (UploadOptions & { answer: (id: number) => void; fail: (why: Error) => void })[] =
    [];
  const send = (_file: LocalFile, options: UploadOptions) =>
    new Promise<number>((answer, fail) => tries.push({ ...options, answer, fail }));
  return { tries, send };
}

async function start() {
  const { tries, send } = pendingSend();
  const { result } = await renderHook(() => useUpload(send), { wrapper: I18nProvider });
  await act(async () => result.current.choose(file));
  const press = () => act(async () => void result.current.start());
  return { tries, press, shown: () => result.current };
}

test('a file whose upload failed stays chosen, and its second try is the same one to the back end', async () => {
  const { tries, press, shown } = await start();
  await press();
  // A double tap.
  await press();
  expect(tries).toHaveLength(1);
  await act(async () => tries[0]?.onProgress(0.5));
  expect(shown().upload).toEqual({ step: 'sending', file, share: 0.5 });
  await act(async () => tries[0]?.fail(new Error('No network')));
  expect(shown().upload).toEqual({ step: 'failed', file, error: 'No network' });

  await press();
  expect(tries[1]?.key).toBe(tries[0]?.key);
  await act(async () => tries[1]?.answer(7));
  expect(shown().upload).toEqual({ step: 'sent', file });
});

test('a cancelled upload is given up, and what it still says changes nothing', async () => {
  const { tries, press, shown } = await start();
  await press();
  await act(async () => shown().cancel());
  expect(tries[0]?.signal.aborted).toBe(true);
  await act(async () => tries[0]?.fail(new Error('Aborted')));
  expect(shown().upload).toEqual({ step: 'chosen', file });

  await act(async () => shown().choose({ ...file, name: 'other.pdf' }));
  await press();
  expect(tries[1]?.key).not.toBe(tries[0]?.key);
});
