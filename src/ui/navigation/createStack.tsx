/** A stack of screens, each above the one that it was opened from. */
export { createNativeStackNavigator as createStack } from '@react-navigation/native-stack';
