/** By it screen readers choose their voice, and browsers don't offer to translate the app. */
export function setPageLanguage(code: string) {
  document.documentElement.lang = code;
}
