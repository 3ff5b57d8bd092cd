import { type ComponentProps, useEffect, useState } from 'react';
import {
  Animated,
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
} from 'react-native';
import { emojiAddress } from './emojiAddress';
import { isOnlyEmojis, parseMessage } from './tokens';
import { afterEdit, splitTyped, toTyped } from './typedText';
import { loadTypingFont } from './typingFont';
import { EmojiSpace, FIELD, scrolledBy, useTypingField, WITH_EMOJI } from './typingSurface';

type Props = Omit<TextInputProps, 'value' | 'onChangeText'> & {
  ref?: ComponentProps<typeof TextInput>['ref'];
  value: string;
  onChangeText: (text: string) => void;
  emojiSize?: number;
};

/** How wide the font's blanks are, as a share of the font size. */
const BLANK_WIDTH = 1.25;

/**
 * The composer's text field. `value` holds emoji as tokens; the field holds one blank for each, and
 * a copy of its text with the pictures lies over it, moved by the same scrolling.
 */
export function EmojiComposerInput({
  value,
  onChangeText,
  style,
  emojiSize = 16,
  maxLength,
  onScroll,
  ...input
}: Props) {
  const [scroll] = useState(() => new Animated.Value(0));
  const { wrapper, noteEdit } = useTypingField();
  const typed = toTyped(value);
  const hasEmojis = typed !== value;
  // Browsers don't lay out again what stood there before the font came.
  useEffect(() => {
    loadTypingFont();
  }, []);

  const scale = hasEmojis && isOnlyEmojis(parseMessage(value)) ? 2 : 1;
  const given = StyleSheet.flatten(style) ?? {};
  const fontSize = (given.fontSize ?? 16) * scale;
  const look: TextStyle[] = [
    hasPadding(given) ? given : { ...styles.padding, ...given },
    { fontSize, lineHeight: (given.lineHeight ?? (fontSize * BLANK_WIDTH) / scale) * scale },
    hasEmojis ? WITH_EMOJI : {},
  ];

  return (
    <View ref={wrapper} style={styles.wrapper}>
      <View>
        <TextInput
          {...input}
          value={typed}
          onChangeText={(text) => {
            noteEdit(text);
            onChangeText(afterEdit(value, text));
          }}
          // The limit holds for the text that is sent, in which an emoji is as long as its token.
          maxLength={maxLength && maxLength - (value.length - typed.length)}
          onScroll={(event) => {
            scroll.setValue(-scrolledBy(event));
            onScroll?.(event);
          }}
          style={[FIELD, ...look]}
        />
        {hasEmojis && (
          <View style={styles.overlay} aria-hidden>
            <Animated.View style={{ transform: [{ translateY: scroll }] }}>
              <Text style={[...look, styles.copy]} textBreakStrategy="simple">
                {splitTyped(typed).map(({ character, text }, index) =>
                  character ? (
                    <EmojiSpace
                      // biome-ignore lint/suspicious/noArrayIndexKey: the parts hold no state
                      key={index}
                      character={character}
                      uri={emojiAddress(parseMessage(text)[0]?.content ?? '')}
                      size={emojiSize * scale}
                      width={fontSize * BLANK_WIDTH}
                    />
                  ) : (
                    text
                  ),
                )}
              </Text>
            </Animated.View>
          </View>
        )}
      </View>
    </View>
  );
}

const hasPadding = (style: TextStyle) =>
  Object.keys(style).some((name) => name.startsWith('padding'));

const styles = StyleSheet.create({
  wrapper: { flex: 1, justifyContent: 'center' },
  padding: { paddingHorizontal: 12, paddingVertical: 10 },
  overlay: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  copy: {
    flex: undefined,
    height: undefined,
    minHeight: undefined,
    maxHeight: undefined,
    margin: 0,
    color: 'transparent',
    backgroundColor: 'transparent',
    borderColor: 'transparent',
  },
});
