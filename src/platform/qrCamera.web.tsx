import { Asset } from 'expo-asset';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { QrCamera, QrCameraState } from './facilities';

type ReadCode = (video: HTMLVideoElement) => Promise<string | undefined>;

type Detector = { detect: (source: HTMLVideoElement) => Promise<{ rawValue: string }[]> };
type DetectorClass = {
  new (options: { formats: string[] }): Detector;
  getSupportedFormats: () => Promise<string[]>;
};

const READ_EVERY_MS = 150;

/** The browser's own reader, where it has one; it is faster and needs no download. */
async function ownReader(): Promise<ReadCode | undefined> {
  const { BarcodeDetector } = window as unknown as { BarcodeDetector?: DetectorClass };
  if (!BarcodeDetector) return undefined;
  const formats = await BarcodeDetector.getSupportedFormats();
  if (!formats.includes('qr_code')) return undefined;
  const detector = new BarcodeDetector({ formats: ['qr_code'] });
  return async (video) => (await detector.detect(video))[0]?.rawValue;
}

async function bundledReader(): Promise<ReadCode> {
  const { BarcodeDetector, prepareZXingModule } = await import('barcode-detector/ponyfill');
  // It would fetch its program from a stranger's server.
  const { uri } = Asset.fromModule(require('zxing-wasm/reader/zxing_reader.wasm'));
  prepareZXingModule({ overrides: { locateFile: () => uri } });
  const detector = new BarcodeDetector({ formats: ['qr_code'] });
  return async (video) =>
    video.videoWidth ? (await detector.detect(video))[0]?.rawValue : undefined;
}

const openCamera = async (): Promise<MediaStream> =>
  // Pages without a secure address have no camera at all.
  navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } });

const isRefusal = (error: unknown) =>
  error instanceof DOMException && ['NotAllowedError', 'SecurityError'].includes(error.name);

const stop = (stream: MediaStream) => {
  for (const track of stream.getTracks()) track.stop();
};

export function useQrCamera(onRead: (text: string) => void): QrCamera {
  const [state, setState] = useState<QrCameraState>('asking');
  const [stream, setStream] = useState<MediaStream>();
  const video = useRef<HTMLVideoElement>(null);
  const tell = useEffectEvent(onRead);

  const isAsking = state === 'asking';
  useEffect(() => {
    if (!isAsking) return;
    let isCurrent = true;
    openCamera().then(
      (opened) => {
        if (!isCurrent) return stop(opened);
        setStream(opened);
        setState('reading');
      },
      (error: unknown) => isCurrent && setState(isRefusal(error) ? 'refused' : 'missing'),
    );
    return () => {
      isCurrent = false;
    };
  }, [isAsking]);

  useEffect(() => {
    const element = video.current;
    if (!stream || !element) return;
    element.srcObject = stream;
    let timer: ReturnType<typeof setTimeout>;
    let isCurrent = true;
    const readOn = async (read: ReadCode) => {
      // A frame that can't be read is followed by the next one.
      const text = await read(element).catch(() => undefined);
      if (!isCurrent) return;
      if (text) tell(text);
      timer = setTimeout(readOn, READ_EVERY_MS, read);
    };
    ownReader()
      .catch(() => undefined)
      .then((own) => own ?? bundledReader())
      .then(readOn, () => isCurrent && setState('missing'));
    return () => {
      isCurrent = false;
      clearTimeout(timer);
      stop(stream);
    };
  }, [stream]);

  const picture = stream && (
    <video
      ref={video}
      autoPlay
      muted
      playsInline
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
    />
  );
  return { state, ask: () => setState('asking'), picture: picture ?? null };
}
