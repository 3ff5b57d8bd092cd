/** The window's size and the edges that the system's bars cover, known before the first drawing. */
export { initialWindowMetrics as windowMetrics } from 'react-native-safe-area-context';
