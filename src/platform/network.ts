import { addNetworkStateListener } from 'expo-network';

/** Calls back each time the network comes back; answers how to stop. */
export function onNetworkBack(callback: () => void): () => void {
  let wasConnected = true;
  const subscription = addNetworkStateListener(({ isConnected = false }) => {
    if (isConnected && !wasConnected) callback();
    wasConnected = isConnected;
  });
  return () => subscription.remove();
}
