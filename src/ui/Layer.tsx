import { type PropsWithChildren, useEffect, useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { onBackAction } from '../platform/backAction';
import { isBrowser } from '../platform/device';
import { endHeldTouch } from '../platform/heldTouch';

type Props = PropsWithChildren<{
  visible: boolean;
  /** The back action, and Escape in the browser. */
  onClose: () => void;
  animation?: 'fade' | 'slide' | 'none';
}>;

/**
 * The second tap of a double tap comes within this time. Until it is over a layer takes no touch:
 * the tap would press whatever a menu has just moved under the finger.
 */
const DOUBLE_TAP_MS = 300;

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

  const [isNew, setNew] = useState(true);
  useEffect(() => {
    if (!visible) return;
    const timer = setTimeout(() => setNew(false), DOUBLE_TAP_MS);
    return () => {
      clearTimeout(timer);
      setNew(true);
    };
  }, [visible]);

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
      <View style={styles.start} tabIndex={-1} />
      {children}
      {isNew && <View style={StyleSheet.absoluteFill} />}
    </Modal>
  );
}

const styles = StyleSheet.create({ start: { outlineWidth: 0 } });
