import { Keyboard } from 'react-native';

/** Calls back when the on-screen keyboard has come or gone; answers how to stop. */
export function onKeyboard(callback: (isShown: boolean) => void): () => void {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', () => callback(true)),
    Keyboard.addListener('keyboardDidHide', () => callback(false)),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}
