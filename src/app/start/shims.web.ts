import { StyleSheet } from 'react-native';

type Styles = Record<string, object>;

/**
 * The toolkit offers every browser the style rules of all others and catches the refusals. But at
 * the first error Chromium reads the whole script once more, to know where it was thrown: a fifth
 * of the time to the first screen.
 */
function refuseNoRule() {
  const { insertRule } = CSSStyleSheet.prototype;
  CSSStyleSheet.prototype.insertRule = function insertKnownRule(rule, index) {
    const [selector = ''] = /^[^,{]*:-(moz|ms)-[^,{]*/.exec(rule) ?? [];
    const isKnown = !selector || CSS.supports(`selector(${selector})`);
    return insertRule.call(this, isKnown ? rule : 'unknown{}', index);
  };
}

/**
 * Turns a style into CSS when it is first used. The toolkit does so with all of a sheet at once,
 * mostly for what doesn't show.
 */
function makeStylesLazy() {
  const make = StyleSheet.create as (styles: Styles) => Styles;
  const create = (styles: Styles): Styles => {
    const sheet: Styles = {};
    for (const [name, style] of Object.entries(styles))
      Object.defineProperty(sheet, name, {
        enumerable: true,
        configurable: true,
        get() {
          make({ [name]: style });
          Object.defineProperty(sheet, name, { value: style });
          return style;
        },
      });
    return sheet;
  };
  Object.assign(StyleSheet, { create });
}

/** Browsers have all that libraries expect; what is mended here only makes the start faster. */
export function installShims() {
  refuseNoRule();
  makeStylesLazy();
}
