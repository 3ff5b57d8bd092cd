import type { Area } from '../engine/standIns.ts';
import { CACHE, readFile } from './files.ts';
import { ask } from './request.ts';

type Done = (error: string | null, ...answer: unknown[]) => void;

/** The files that the PDF view downloads for itself; its pages aren't drawn. */
export const pdf: Area = (device) => {
  const addressOf = (path: string) => `file://${path}`;
  const answer = (done: Done, work: () => unknown) =>
    device.later(() => {
      try {
        done(null, work());
      } catch (error) {
        done(String(error));
      }
    });

  const fetchBlob = (
    { path }: { path: string },
    _task: string,
    method: string,
    url: string,
    headers: Record<string, string>,
    body: string,
    done: Done,
  ) => {
    ask(device, url, { method, headers: Object.entries(headers), body }).then(
      ({ status, content }) =>
        device.later(() => {
          device.files.set(addressOf(path), content);
          done(null, 'path', path, { status, headers: {} });
        }),
      (error) => device.later(() => done(String(error))),
    );
  };

  return {
    modules: {
      ReactNativeBlobUtil: {
        getConstants: () => ({ CacheDir: CACHE.replace(/^file:\/\/|\/$/g, '') }),
        fetchBlob,
        // Only asked for to see whether it is there.
        fetchBlobForm: fetchBlob,
        enableProgressReport: () => {},
        stat: (path: string, done: Done) =>
          answer(done, () => ({ path, size: readFile(device, addressOf(path)).length })),
        cp: (path: string, target: string, done: Done) =>
          answer(done, () =>
            device.files.set(addressOf(target), readFile(device, addressOf(path))),
          ),
        unlink: (path: string, done: Done) =>
          answer(done, () => device.files.delete(addressOf(path))),
      },
    },
  };
};
