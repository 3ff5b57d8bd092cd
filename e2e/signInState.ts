export type Account = { email: string; password: string; pin: string };

/** What the browser's storage holds after this user has signed in. */
export async function signInState(address: string, { email, password, pin }: Account) {
  const step = await post<{ temp_token: string; user_id: number }>(
    `${address}/api/auth/ApiAuthLogin.php`,
    { email, password },
  );
  const { temp_token, user_id } = step;
  const { token, user } = await post<{ token: string; user: object }>(
    `${address}/api/auth/ApiAuthVerifyPin.php`,
    { temp_token, user_id, pin },
  );
  const localStorage = [
    { name: 'userToken', value: token },
    { name: 'userData', value: JSON.stringify(user) },
  ];
  return { cookies: [], origins: [{ origin: address, localStorage }] };
}

async function post<Answer>(url: string, body: object): Promise<Answer> {
  const response = await fetch(url, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  });
  const text = await response.text();
  if (!response.ok || !text.includes('"success":true'))
    throw new Error(`${url} answered ${response.status}: ${text}`);
  return JSON.parse(text) as Answer;
}
