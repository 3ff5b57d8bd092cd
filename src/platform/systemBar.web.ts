/** Browsers keep their buttons off the page. */
export function colourSystemBar(_isOnDark: boolean) {}
