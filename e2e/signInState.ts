import { type Account, openSession } from '../backend/testing/signIn.ts';

/** What the browser's storage holds after this user has signed in. */
export async function signInState(address: string, account: Account) {
  const { token, user } = await openSession(address, account);
  const localStorage = [
    { name: 'userToken', value: token },
    { name: 'userData', value: JSON.stringify(user) },
  ];
  return { cookies: [], origins: [{ origin: address, localStorage }] };
}
