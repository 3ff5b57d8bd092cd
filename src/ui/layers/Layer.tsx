import { type PropsWithChildren, useEffect, useState } from 'react';
import { Modal, View } from 'react-native';
import { onBackAction } from '../../platform/backAction';
import { isBrowser } from '../../platform/device';
import { endHeldTouch } from '../../platform/heldTouch';
import { freeFocus } from '../../platform/layerFocus';
import { TapShield } from './TapShield';

type Props = PropsWithChildren<{
  visible: boolean;
  /** The back action, and Escape in the browser. */
  onClose: () => void;
  animation?: 'fade' | 'slide' | 'none';
}>;

/**
 * Something drawn above the whole app. In the browser layers stack in the order in which they are
 * mounted, so a layer is mounted only while it shows: the latest one lies on top, as on a phone.
 */
export function Layer({ visible, onClose, animation = 'fade', children }: Props) {
  const [isMounted, setMounted] = useState(visible);
  if (visible && !isMounted) setMounted(true);

  useEffect(() => {
    if (!visible || !isBrowser) return;
    return onBackAction(() => {
      onClose();
      return true;
    });
  }, [visible, onClose]);

  useEffect(() => (visible ? endHeldTouch() : undefined), [visible]);
  useEffect(() => (isMounted && !visible ? freeFocus() : undefined), [isMounted, visible]);

  if (!isMounted) return null;
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={visible}
      animationType={animation}
      onRequestClose={onClose}
      onDismiss={() => setMounted(false)}
    >
      {/* Browsers give the focus to the first part that takes it; on a button, Enter would press it. */}
      <View tabIndex={-1} />
      {children}
      {visible && <TapShield />}
    </Modal>
  );
}
