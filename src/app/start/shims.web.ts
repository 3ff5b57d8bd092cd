import { StyleSheet } from 'react-native';

type Styles = Record<string, object>;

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

/** Browsers have all that libraries expect. */
export function installShims() {
  makeStylesLazy();
}
