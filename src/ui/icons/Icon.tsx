import { memo } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { glyphs } from '../../built/icons/glyphs';
import type { IconName } from '../../built/icons/names';

export type { IconName };

type Props = { name: IconName; size?: number; color?: string; style?: StyleProp<TextStyle> };

/**
 * A glyph of the icon font. The font holds only the glyphs that the source names in quotes, so a
 * name that is put together at run time stays blank. Screen readers skip it: the part around it
 * carries the name.
 */
export const Icon = memo(function Icon({ name, size = 24, color, style }: Props) {
  return (
    <Text
      aria-hidden
      allowFontScaling={false}
      selectable={false}
      style={[{ fontFamily: 'vaylo-icons', fontSize: size, lineHeight: size, color }, style]}
    >
      {String.fromCodePoint(glyphs[name] ?? 32)}
    </Text>
  );
});
