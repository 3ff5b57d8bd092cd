import { useLayoutEffect, useRef } from 'react';
import { type NativeSyntheticEvent, Text, type TextStyle, type ViewInstance } from 'react-native';
import { type EmojiSpaceProps, fromTyped, toTyped } from './typedText';
import { TYPING_FONT } from './typingFont';

/** The first font decides how high a line is; only the blanks come from the second one. */
export const WITH_EMOJI: TextStyle = { fontFamily: `System, ${TYPING_FONT}` };
export const FIELD = {
  fieldSizing: 'content',
  // A bar would make the lines of the field shorter than those of the pictures over it.
  scrollbarWidth: 'none',
} as TextStyle;

/** The blank itself carries the picture, so that it can't stand anywhere else. */
export const EmojiSpace = ({ character, uri, size }: EmojiSpaceProps) => (
  <Text
    style={
      {
        backgroundImage: uri && `url(${JSON.stringify(encodeURI(decodeURI(uri)))})`,
        backgroundPosition: 'center',
        backgroundRepeat: 'no-repeat',
        backgroundSize: `${size}px ${size}px`,
      } as TextStyle
    }
  >
    {character}
  </Text>
);

export const scrolledBy = ({ target }: NativeSyntheticEvent<unknown>): number =>
  (target as unknown as Element).scrollTop;

/**
 * What browsers do to a text area whose text is set from outside: the caret jumps to the end (here
 * when a typed or pasted token turns into its emoji), and the end may be out of sight. Some also
 * lack areas that grow with their text.
 */
export function useTypingField() {
  const wrapper = useRef<ViewInstance>(null);
  const edit = useRef<{ typed: string; caret: number }>(undefined);
  const findArea = () => (wrapper.current as unknown as Element | null)?.querySelector('textarea');

  useLayoutEffect(() => {
    const area = findArea();
    if (!area) return;
    if (!CSS.supports('field-sizing', 'content')) {
      area.style.height = 'auto';
      area.style.height = `${area.scrollHeight}px`;
    }
    if (document.activeElement !== area) area.scrollTop = area.scrollHeight;
    else if (edit.current && edit.current.typed !== area.value) {
      const before = edit.current.typed.slice(0, edit.current.caret);
      const caret = toTyped(fromTyped(before)).length;
      area.setSelectionRange(caret, caret);
    }
    edit.current = undefined;
  });

  return {
    wrapper,
    noteEdit: (typed: string) => {
      edit.current = { typed, caret: findArea()?.selectionStart ?? typed.length };
    },
  };
}
