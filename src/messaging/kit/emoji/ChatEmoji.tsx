import {
  Image,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { isBrowser } from '../../../platform/device';
import { emojiAddress, emojiName } from './emojiAddress';
import { isOnlyEmojis, parseMessage } from './tokens';

type Props = {
  text: string;
  textStyle?: StyleProp<TextStyle>;
  emojiSize?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A message's text with its custom emoji; a text of nothing but emoji shows them twice as large. */
export function ChatEmoji({ text, textStyle, emojiSize = 30, containerStyle }: Props) {
  const parts = parseMessage(text);
  if (parts.length === 1 && parts[0]?.type === 'text') return <Text style={textStyle}>{text}</Text>;

  const isLarge = isOnlyEmojis(parts);
  const size = isLarge ? emojiSize * 2 : emojiSize;
  return (
    <View style={containerStyle}>
      {parts.length > 0 && (
        <Text style={[textStyle, !isBrowser && styles.free]}>
          {parts.map(({ type, content }, index) =>
            type === 'text' ? (
              // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text never move
              <Text key={index}>{content}</Text>
            ) : (
              <Image
                // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text never move
                key={index}
                source={{ uri: emojiAddress(content) }}
                aria-label={emojiName(content)}
                resizeMode="contain"
                style={[styles.emoji, { width: size, height: size }, !isLarge && sink(size)]}
              />
            ),
          )}
        </Text>
      )}
    </View>
  );
}

/** Phones stand pictures on the line of the letters; this brings them nearer to its middle. */
const sink = (size: number): ImageStyle | undefined =>
  isBrowser ? undefined : { transform: [{ translateY: size / 6 }] };

const styles = StyleSheet.create({
  // Phones cut off an emoji that is higher than a fixed line; browsers let the line grow.
  free: { lineHeight: undefined },
  emoji: { marginHorizontal: 2, ...(isBrowser ? { verticalAlign: 'middle' } : {}) },
});
