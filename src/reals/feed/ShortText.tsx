import { Text, type TextStyle, View } from 'react-native';
import { LineCount } from '../../ui/LineCount';
import { useStore } from '../store';
import { useFeed } from './feed';
import { SeeMore } from './SeeMore';

const LINES = 2;
/** So few letters fit in two lines on every phone: nothing to measure. */
const SURELY_FITS = 40;

type Props = {
  /** Under which it is remembered whether the text is longer than what shows. */
  name: string;
  text: string;
  style: TextStyle & { lineHeight: number };
  onMore: () => void;
};

/** The first two lines of a text, with a way to the rest where there is one. */
export function ShortText({ name, text, style, onMore }: Props) {
  const { longTexts } = useFeed();
  const known = useStore(longTexts, (texts) => texts[name]);
  const isLong = text.length <= SURELY_FITS && !text.includes('\n') ? false : known;
  return (
    <View>
      <Text style={style} numberOfLines={LINES}>
        {text}
      </Text>
      {isLong === undefined && (
        <LineCount
          text={text}
          style={style}
          onCount={(lines) => longTexts.set({ [name]: lines > LINES })}
        />
      )}
      {isLong && <SeeMore onPress={onMore} />}
    </View>
  );
}
