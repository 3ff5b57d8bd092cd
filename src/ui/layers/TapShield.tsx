import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** The second tap of a double tap comes within this time. */
const DOUBLE_TAP_MS = 300;

/**
 * Takes the touches over something that has just appeared, until a double tap is over: its second
 * tap would press whatever has come under the finger.
 */
export function TapShield() {
  const [isUp, setUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setUp(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  return isUp && <View style={StyleSheet.absoluteFill} />;
}
