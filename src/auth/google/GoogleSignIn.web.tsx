/** The browser build offers no Google sign-in. */
export const GoogleSignIn = () => null;
