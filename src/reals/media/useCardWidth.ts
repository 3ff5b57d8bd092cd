import { useWindowDimensions } from 'react-native';

/** Posts don't get wider on a tablet or a desk. */
export const WIDEST = 600;

export const useCardWidth = () => Math.min(useWindowDimensions().width, WIDEST);
