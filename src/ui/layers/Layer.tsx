import { type PropsWithChildren, useEffect, useState } from 'react';
import { Modal, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { onBackAction } from '../../platform/backAction';
import { isBrowser } from '../../platform/device';
import { endHeldTouch } from '../../platform/heldTouch';
import { freeFocus } from '../../platform/layerFocus';
import { wantsLessMotion } from '../../platform/lessMotion';
import { OnPageContext } from '../page/onPage';
import { InCardContext } from '../rows/inCard';
import { TapShield } from './TapShield';

type Props = PropsWithChildren<{
  visible: boolean;
  /** The back action, and Escape in the browser. */
  onClose: () => void;
  /** What a screen reader calls it: the dialog's title. */
  label?: string;
  animation?: 'fade' | 'slide' | 'none';
}>;

/**
 * Something drawn above the whole app. In the browser layers stack in the order in which they are
 * mounted, so a layer is mounted only while it shows: the latest one lies on top, as on a phone.
 */
export function Layer({ visible, onClose, label, animation = 'fade', children }: Props) {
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
      aria-label={label}
      animationType={animation === 'slide' && wantsLessMotion() ? 'fade' : animation}
      onRequestClose={onClose}
      onDismiss={() => setMounted(false)}
    >
      {/* Measures anew: a layer reaches under the status bar, where the app's screens don't. */}
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        {/* Browsers give the focus to the first part that takes it; on a button, Enter would press it. */}
        <View tabIndex={-1} />
        {/* A row opens it from inside a card; what it shows isn't in that card. */}
        <InCardContext value={false}>
          <OnPageContext value={false}>{children}</OnPageContext>
        </InCardContext>
        {visible && <TapShield />}
      </SafeAreaProvider>
    </Modal>
  );
}
