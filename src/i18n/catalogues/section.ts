/** One text in the five interface languages, in this order. */
export type Texts = readonly [en: string, fr: string, de: string, it: string, es: string];

/**
 * The texts of one section, keyed by their path inside it (`title`, `settingsPanel.title`).
 * The catalogues that the app loads are made from these tables, one per language and namespace.
 */
export type Section = Record<string, Texts>;
