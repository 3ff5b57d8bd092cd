import { CameraView, useCameraPermissions } from 'expo-camera';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { onAppState } from './appState';
import type { QrCamera } from './facilities';
import { openAppSettings } from './links';

/** Calls back for every code that the camera sees, again and again while it stays in view. */
export function useQrCamera(onRead: (text: string) => void): QrCamera {
  const [permission, request, read] = useCameraPermissions();
  const [isMissing, setMissing] = useState(false);

  const isRefused = permission?.granted === false;
  const askAgain = useEffectEvent(() => void request().catch(() => {}));
  useEffect(() => {
    if (isRefused) askAgain();
  }, [isRefused]);

  // It may come back from the system's settings, where the camera was allowed.
  const readAgain = useEffectEvent(() => void read().catch(() => {}));
  useEffect(() => onAppState((state) => state === 'front' && readAgain()), []);

  const ask = () => {
    // Refused for good, the system no longer asks; only its settings help.
    if (permission?.canAskAgain === false) void openAppSettings().catch(() => {});
    else void request().catch(() => {});
  };
  if (!permission) return { state: 'asking', ask, picture: null };
  if (isRefused) return { state: 'refused', ask, picture: null };
  if (isMissing) return { state: 'missing', ask, picture: null };
  return {
    state: 'reading',
    ask,
    picture: (
      <CameraView
        style={StyleSheet.absoluteFill}
        facing="back"
        barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
        onBarcodeScanned={({ data }) => onRead(data)}
        onMountError={() => setMissing(true)}
      />
    ),
  };
}
