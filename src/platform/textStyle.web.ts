// @ts-expect-error the toolkit's inner parts have no types
import createReactDOMStyle from 'react-native-web/dist/exports/StyleSheet/compiler/createReactDOMStyle';

const FONTS =
  'vaylo-text,vaylo-flags,vaylo-fallback,system-ui,Roboto,Helvetica,Arial,sans-serif,vaylo-emoji';

type Style = Record<string, unknown>;

/**
 * Stands in for the toolkit's own function of this name (see metro.config.js): whatever text has no
 * font of its own gets the app's, which the page declares (public/index.html).
 */
// biome-ignore lint/style/noDefaultExport: the toolkit imports the default one
export default function styleWithOwnFont(style: Style | undefined, isInline?: boolean): Style {
  const font = style?.font;
  return createReactDOMStyle(
    typeof font === 'string' ? { ...style, font: font.replace('System', FONTS) } : style,
    isInline,
  );
}
