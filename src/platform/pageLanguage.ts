/** Only a page says which language it is in. */
export function setPageLanguage(_code: string) {}
