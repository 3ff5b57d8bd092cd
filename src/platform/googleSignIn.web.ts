import type { GoogleSignIn } from './facilities';

/** The browser build offers no Google sign-in, so there is nothing but to be signed out of it. */
export const googleSignIn: Pick<GoogleSignIn, 'signOut'> = { signOut: async () => {} };
