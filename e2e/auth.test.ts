import type { Page } from '@playwright/test';
import { ACCOUNTS, DEMO_PASSWORD, DEMO_PIN } from '../backend/demo/accounts.ts';
import { signIn } from '../backend/testing/signIn.ts';
import { expect, test } from './app.ts';

const NEW_PASSWORD = 'Sunrise-7!';
const NEW_PIN = '385027';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const inApp = (page: Page) => page.getByRole('tab', { name: 'Reals', selected: true });

async function logIn(page: Page, email: string, password = DEMO_PASSWORD) {
  await page.getByLabel('Enter your email').fill(email);
  await page.getByLabel('Enter your password').fill(password);
  await page.getByLabel('Enter your password').press('Enter');
}

/** The digits lie elsewhere each time, so they are found by their names. */
async function enterPin(page: Page, pin: string) {
  for (const digit of pin) await button(page, digit).click();
}

async function completeProfile(page: Page) {
  await page.getByLabel('Last Name').fill('Berg');
  await page.getByLabel('First Name').fill('Ida');
  await page.getByLabel('Birth Date').pressSequentially('31122015');
  await expect(page.getByLabel('Birth Date')).toHaveValue('31/12/2015');
  await page.getByLabel('Nationality').fill('Danish');
  await page.getByRole('radio', { name: 'Female' }).click();
  await button(page, 'Next').click();

  await page.getByLabel('Phone Number').fill('+45 20 12 34 56');
  await page.getByLabel('Number', { exact: true }).fill('4');
  await page.getByRole('combobox', { name: 'Street Type' }).click();
  await page.getByRole('option', { name: 'Other street type' }).click();
  await page.getByLabel('Street Name').fill('Nyhavn');
  await page.getByLabel('Postal Code').fill('1051');
  await page.getByLabel('City').fill('København');
  await button(page, 'Next').click();
  await expect(page.getByText('Please fill in all required fields.')).toBeVisible();
  await page.getByRole('textbox', { name: 'Other street type' }).fill('Quay');
  await button(page, 'Next').click();

  await page.getByRole('combobox', { name: 'Country' }).click();
  await page.getByRole('option', { name: /^Denmark/ }).click();
  await page.getByRole('combobox', { name: 'Profession' }).click();
  await page.getByRole('option', { name: 'Architect', exact: true }).click();
  await button(page, 'Submit').click();
}

// Some refusals come with an HTTP error, which the browser notes.
test.use({ expectedErrors: [/status of 4\d\d/] });

test('somebody new signs up, chooses a PIN, completes the profile and is in', async ({
  app,
  mailedCode,
}) => {
  await button(app, 'Create Account').click();
  await app.getByLabel('Choose a username').fill('lea');
  await expect(app.getByText('This username is already taken')).toBeVisible();
  await app.getByLabel('Choose a username').fill('ida-b');
  await app.getByLabel('Enter your email').fill('ida@mail.test');
  await expect(app.getByLabel('Available')).toHaveCount(2);
  await button(app, 'Next').click();
  await app.getByLabel('Create a password').fill('Sunrise-7');
  await app.getByLabel('Confirm your password').fill(NEW_PASSWORD);
  await expect(app.getByText('Passwords do not match')).toBeVisible();
  await app.getByLabel('Create a password').fill(NEW_PASSWORD);
  await button(app, 'Next').click();
  await button(app, 'Create Account').click();
  await expect(app.getByText('You must accept the terms')).toBeVisible();
  await app.getByRole('checkbox', { name: 'I accept the Terms of Service' }).click();
  await button(app, 'Create Account').click();

  const code = app.getByLabel('Verification code');
  await code.fill('12345');
  await button(app, 'Validate').click();
  await expect(app.getByText('Incorrect code. Please try again.')).toBeVisible();
  await code.fill(`Code: ${await mailedCode('ida@mail.test')}.`);
  await button(app, 'Validate').click();

  await enterPin(app, '123456');
  await expect(app.getByText('PIN too weak. Avoid simple sequences.')).toBeVisible();
  await enterPin(app, NEW_PIN);
  await expect(app.getByText('Confirm your PIN')).toBeVisible();
  await enterPin(app, NEW_PIN);

  await completeProfile(app);
  await expect(app.getByText('Invalid birth date or under 18.')).toBeVisible();
  await button(app, 'Back').click();
  await button(app, 'Back').click();
  await app.getByLabel('Birth Date').fill('31121990');
  for (const name of ['Next', 'Next', 'Submit']) await button(app, name).click();
  await expect(inApp(app)).toBeVisible();
  expect(new URL(app.url()).pathname + new URL(app.url()).search).toBe('/');
});

test('a forgotten PIN is replaced by an e-mailed code', async ({ app, mailedCode }) => {
  const { email } = ACCOUNTS.marco;
  await logIn(app, email);
  await button(app, 'Forgot PIN?').click();
  await button(app, 'Send').click();
  await expect(app.getByText('Email sent. Check your inbox.')).toBeVisible();
  await app.getByLabel('New PIN').fill(NEW_PIN);
  await app.getByLabel('Confirm PIN').fill(NEW_PIN);
  const code = await mailedCode(email);
  await app.getByLabel('Digit 1 of 6').fill(code.replace(/\d/g, (digit) => `${9 - +digit}`));
  await button(app, 'Reset PIN').click();
  await expect(app.getByText('Invalid code')).toBeVisible();
  await button(app, 'Reset').click();
  await app.keyboard.type(code);
  await button(app, 'Reset PIN').click();
  await expect(app.getByText('PIN reset successfully.')).toBeVisible();

  // The form below still holds what was typed.
  await button(app, 'Log In').click();
  await enterPin(app, NEW_PIN);
  await expect(inApp(app)).toBeVisible();
});

test('a forgotten password is replaced by an e-mailed code', async ({ app, mailedCode }) => {
  const { email, pin } = ACCOUNTS.lea;
  await logIn(app, email, 'wrong');
  await expect(app.getByText('Invalid email or password')).toBeVisible();
  await expect(app.getByText('4 attempt(s) remaining')).toBeVisible();
  await button(app, 'Forgot password?').click();
  // The form that it covers has a field of the same name.
  await expect(app.getByRole('heading', { name: 'Reset Password' })).toBeVisible();
  const address = app.getByRole('textbox', { name: 'Enter your email' });
  await expect(address).toHaveCount(1);
  await address.fill(email);
  await address.press('Enter');
  await app.getByLabel('Digit 1 of 6').click();
  await app.keyboard.type(await mailedCode(email));
  await app.getByLabel('Enter new password').fill(NEW_PASSWORD);
  await app.getByLabel('Confirm new password').fill(NEW_PASSWORD);
  await button(app, 'Reset Password').click();
  await expect(app.getByText('Password reset successfully!')).toBeVisible();

  await logIn(app, email, NEW_PASSWORD);
  await enterPin(app, pin);
  await expect(inApp(app)).toBeVisible();
});

test('wrong PINs are counted and then lock the pad; the PIN works again later', async ({
  app,
  backend,
}) => {
  const { email, pin } = ACCOUNTS.lea;
  await logIn(app, email);
  for (const left of [4, 3, 2, 1]) {
    await enterPin(app, '000000');
    await expect(app.getByText(`${left} attempt(s) remaining`)).toBeVisible();
  }
  await enterPin(app, '000000');
  await expect(app.getByText('Account locked for 15 minutes')).toBeVisible();
  await expect(button(app, '1')).toBeDisabled();

  await app.goBack();
  await button(app, 'Log In').click();
  await expect(app.getByText('PIN locked for 15 minutes')).toBeVisible();
  await backend.moveClock(15 * 60_000);
  await button(app, 'Log In').click();
  await enterPin(app, pin);
  await expect(inApp(app)).toBeVisible();
});

test('an incomplete profile keeps its owner out, even after a restart', async ({ app }) => {
  await logIn(app, 'incomplete@vaylo.test');
  await enterPin(app, DEMO_PIN);
  await expect(app.getByText('Finalize your account')).toBeVisible();
  expect(await app.evaluate(() => localStorage.getItem('userToken'))).toBeNull();
  await app.reload();
  await expect(button(app, 'Log In')).toBeVisible();
});

test('a sign-in that was left lying says so and starts over', async ({ app, backend }) => {
  const { email, pin } = ACCOUNTS.lea;
  await logIn(app, email);
  await expect(app.getByText('Hello, lea')).toBeVisible();
  await backend.moveClock(31 * 60_000);
  await enterPin(app, pin);
  await expect(app.getByText('Session expired')).toBeVisible();
  await expect(app.getByLabel('Enter your email')).toHaveValue('');
});

test('an invitation opened before signing in is offered right after it', async ({
  app,
  backend,
}) => {
  const { email, pin } = ACCOUNTS.lea;
  const tom = await signIn(backend, { ...ACCOUNTS.lea, email: 'tom@vaylo.test' });
  const { body } = await backend.get('contacts/ApiContacts?action=invite_create', tom);
  await app.goto(body.data.url);
  await logIn(app, email);
  await enterPin(app, pin);
  await expect(app.getByText('tom invites you to VAYLO')).toBeVisible();
});
