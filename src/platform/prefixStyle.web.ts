type Style = Record<string, unknown>;

const SAFARI = {
  userSelect: 'WebkitUserSelect',
  backdropFilter: 'WebkitBackdropFilter',
  textSizeAdjust: 'WebkitTextSizeAdjust',
} as const;

/**
 * Stands in for the toolkit's vendor prefixes (see metro.config.js): 2 kB of the first script, run for
 * every style, for browsers that nobody has any more. Only Safari still asks for some.
 */
// biome-ignore lint/style/noDefaultExport: the toolkit imports the default one
export default function prefixStyle(style: Style): Style {
  const prefixed = { ...style };
  for (const [name, own] of Object.entries(SAFARI))
    if (style[name] !== undefined) prefixed[own] = style[name];
  return prefixed;
}
