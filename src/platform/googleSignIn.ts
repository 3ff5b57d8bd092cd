import type { GoogleSignIn } from './facilities';

/** Brought when first used: it throws at once where its native part is missing, as in tests. */
const library = () => import('@react-native-google-signin/google-signin');

type Library = Awaited<ReturnType<typeof library>>;

/** The library's codes are numbers on one system and words on the other: their names replace them. */
async function run<Result>(work: (google: Library) => Result | Promise<Result>): Promise<Result> {
  const google = await library();
  try {
    return await work(google);
  } catch (error) {
    const { code, message } = error as { code?: string; message?: string };
    const known = Object.entries(google.statusCodes).find(([, value]) => value === code);
    throw known ? Object.assign(new Error(message), { code: known[0] }) : error;
  }
}

export const googleSignIn: GoogleSignIn = {
  configure: (settings) => run(({ GoogleSignin }) => GoogleSignin.configure(settings)),
  checkPlayServices: () =>
    run(async ({ GoogleSignin }) => {
      await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
    }),
  signIn: () =>
    run(async ({ GoogleSignin, statusCodes }) => {
      const { data } = await GoogleSignin.signIn();
      // The library answers a dismissed account picker instead of failing with its own code.
      if (!data) throw { code: statusCodes.SIGN_IN_CANCELLED };
      return { idToken: data.idToken, email: data.user.email };
    }),
  currentUser: () => run(({ GoogleSignin }) => GoogleSignin.getCurrentUser()),
  signOut: () =>
    run(async ({ GoogleSignin }) => {
      await GoogleSignin.signOut();
    }),
  revokeAccess: () =>
    run(async ({ GoogleSignin }) => {
      await GoogleSignin.revokeAccess();
    }),
};
