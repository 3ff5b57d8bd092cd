import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import type { PublisherProps } from './facilities';
import { serverAddress } from './serverAddress';

export const canPublish = true;

const SLICE_MS = 250;

/** The back end takes messages of this size; it puts them together again. */
const PIECE = 64 * 1024;

/**
 * H.264 and Opus in pieces that are a stream's segments already, so that nothing is encoded twice.
 * The option for a key frame each second is newer than the types.
 */
const SETTINGS = {
  mimeType: 'video/mp4;codecs=avc1,opus',
  videoBitsPerSecond: 2_500_000,
  videoKeyFrameIntervalDuration: 1000,
} as MediaRecorderOptions;

/** An encoder's address has the stream's name at its end; browsers send it to a socket instead. */
const socketAddress = (address: string) =>
  `${serverAddress.replace(/^http/, 'ws')}/live/publish/${address.slice(address.lastIndexOf('/') + 1)}`;

/** One camera and at most one live that it is sent to. */
class Broadcast {
  #camera?: MediaStream;
  #socket?: WebSocket;
  #recorder?: MediaRecorder;
  #sending = Promise.resolve();

  /** A new camera takes over a live that runs. */
  use(camera: MediaStream | undefined) {
    this.#camera = camera;
    if (this.#socket?.readyState === WebSocket.OPEN) this.#record();
  }

  mute(isMuted: boolean) {
    for (const track of this.#camera?.getAudioTracks() ?? []) track.enabled = !isMuted;
  }

  start(address: string, report: (status: 'connected' | 'disconnected') => void) {
    this.stop();
    const socket = new WebSocket(socketAddress(address));
    this.#socket = socket;
    socket.onopen = () => {
      this.#record();
      report('connected');
    };
    socket.onclose = () => this.#socket === socket && report('disconnected');
  }

  stop() {
    const socket = this.#socket;
    this.#socket = undefined;
    if (this.#recorder?.state === 'recording') this.#recorder.stop();
    this.#recorder = undefined;
    socket?.close();
  }

  #record() {
    if (this.#recorder?.state === 'recording') this.#recorder.stop();
    if (!this.#camera) return;
    const socket = this.#socket;
    const recorder = new MediaRecorder(this.#camera, SETTINGS);
    recorder.ondataavailable = ({ data }) => {
      // In the order in which they were recorded, however long each takes to read.
      this.#sending = this.#sending.then(async () => {
        const bytes = await data.arrayBuffer();
        for (let at = 0; at < bytes.byteLength; at += PIECE)
          if (socket?.readyState === WebSocket.OPEN) socket.send(bytes.slice(at, at + PIECE));
      });
    };
    recorder.start(SLICE_MS);
    this.#recorder = recorder;
  }
}

/** The browser's camera on the whole screen, sent to a live on command. */
export function LivePublisher({ isMuted, onStatus, ref }: PublisherProps) {
  const video = useRef<HTMLVideoElement>(null);
  const [broadcast] = useState(() => new Broadcast());
  const [isFront, setFront] = useState(true);
  const report = useEffectEvent(onStatus);

  useEffect(() => {
    let isOver = false;
    let camera: MediaStream | undefined;
    const stop = () => {
      for (const track of camera?.getTracks() ?? []) track.stop();
    };
    const open = async () => {
      camera = await navigator.mediaDevices.getUserMedia({
        video: {
          facingMode: isFront ? 'user' : 'environment',
          width: { ideal: 720 },
          height: { ideal: 1280 },
        },
        audio: true,
      });
      if (isOver) return stop();
      if (video.current) video.current.srcObject = camera;
      broadcast.use(camera);
    };
    open().catch(() => !isOver && report('failed'));
    return () => {
      isOver = true;
      stop();
    };
  }, [isFront, broadcast]);

  useEffect(() => broadcast.mute(isMuted), [broadcast, isMuted]);
  useEffect(() => () => broadcast.stop(), [broadcast]);
  useImperativeHandle(
    ref,
    () => ({
      startStream: (address) => broadcast.start(address, onStatus),
      stopStream: () => broadcast.stop(),
      switchCamera: () => setFront((front) => !front),
    }),
    [broadcast, onStatus],
  );

  return (
    <video
      ref={video}
      muted
      autoPlay
      playsInline
      style={{
        position: 'absolute',
        inset: 0,
        width: '100%',
        height: '100%',
        objectFit: 'cover',
        transform: isFront ? 'scaleX(-1)' : undefined,
      }}
    />
  );
}
