import { AccessibilityInfo } from 'react-native';

let isWanted = false;

AccessibilityInfo.isReduceMotionEnabled().then(
  (isEnabled) => {
    isWanted = isEnabled;
  },
  () => {},
);
AccessibilityInfo.addEventListener('reduceMotionChanged', (isEnabled) => {
  isWanted = isEnabled;
});

/** Whether the person asked the device for less motion: then things change without moving. */
export const wantsLessMotion = (): boolean => isWanted;
