/** The code of whoever brought this person here, from the link that opened the page. */
export const referralCode = (): string | null =>
  new URLSearchParams(window.location.search).get('ref');
