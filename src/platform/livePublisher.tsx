import { type ComponentRef, useImperativeHandle, useRef } from 'react';
import { findNodeHandle, requireNativeComponent, StyleSheet, UIManager } from 'react-native';
import type { PublisherProps } from './facilities';

const NAME = 'VayRtmpView';

/** The app's own camera view stands beside this program: builds without it can't publish. */
export const canPublish = UIManager.hasViewManagerConfig(NAME);

type NativeProps = {
  style: object;
  muted: boolean;
  frontCamera: boolean;
  onStatus: (event: { nativeEvent: { type: string } }) => void;
};

const NativeView = canPublish ? requireNativeComponent<NativeProps>(NAME) : null;

const STATUS = { failed: 'failed', disconnected: 'disconnected' } as const;

export function LivePublisher({ isMuted, onStatus, ref }: PublisherProps) {
  const view = useRef<ComponentRef<NonNullable<typeof NativeView>>>(null);
  const order = (command: string, ...args: string[]) => {
    const node = findNodeHandle(view.current);
    // The renderer takes names; its types still ask for the numbers of old.
    if (node) UIManager.dispatchViewManagerCommand(node, command as unknown as number, args);
  };
  useImperativeHandle(ref, () => ({
    startStream: (address) => order('startStream', address),
    stopStream: () => order('stopStream'),
    switchCamera: () => order('switchCamera'),
  }));
  if (!NativeView) return null;
  return (
    <NativeView
      ref={view}
      style={StyleSheet.absoluteFill}
      muted={isMuted}
      frontCamera
      onStatus={({ nativeEvent: { type } }) =>
        onStatus(STATUS[type as keyof typeof STATUS] ?? 'connected')
      }
    />
  );
}
