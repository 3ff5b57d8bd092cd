import { addNetworkStateListener } from 'expo-network';

/** Calls back each time the network comes back; answers how to stop. */
export function onNetworkBack(callback: () => void): () => void {
  // Unknown at first: an app that started without a network hears of its first one too.
  let wasConnected = false;
  const subscription = addNetworkStateListener(({ isConnected = false }) => {
    if (isConnected && !wasConnected) callback();
    wasConnected = isConnected;
  });
  return () => subscription.remove();
}
