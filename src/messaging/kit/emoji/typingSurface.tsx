import { Image, type TextInputProps, type TextStyle, View } from 'react-native';
import type { EmojiSpaceProps } from './typedText';
import { TYPING_FONT } from './typingFont';

/** Letters that the font lacks come from the phone's own one. */
export const WITH_EMOJI: TextStyle = { fontFamily: TYPING_FONT };
export const FIELD: TextStyle = {};

/** The place of a typed emoji among the letters, with its picture. It is too low to widen a line. */
export const EmojiSpace = ({ uri, size, width }: EmojiSpaceProps) => (
  <View style={{ width, height: 1 }}>
    <Image
      source={{ uri }}
      resizeMode="contain"
      style={{
        position: 'absolute',
        left: (width - size) / 2,
        bottom: -size / 6,
        width: size,
        height: size,
      }}
    />
  </View>
);

type ScrollEvent = Parameters<NonNullable<TextInputProps['onScroll']>>[0];

export const scrolledBy = (event: ScrollEvent): number => event.nativeEvent.contentOffset.y;

/** Phones let a field grow with its text and keep its caret. */
export const useTypingField = () => ({ wrapper: undefined, noteEdit: (_typed: string) => {} });
