import { Dimensions } from 'react-native';

/** A wide browser window would otherwise blow photos up beyond the screen's height. */
const WIDEST = 480;

/** What the sizes of photo and video bubbles are a share of. */
export const BUBBLE_UNIT = Math.min(Dimensions.get('window').width, WIDEST);
