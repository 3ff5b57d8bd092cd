/** What a failed request says for itself, else a text of the screen's own. */
export const failureText = (error: unknown, ownText: string): string =>
  (error instanceof Error && error.message) || ownText;
