import { signIn } from './accounts';
import { identityUrl, openApp } from './openApp';

type Page = Awaited<ReturnType<typeof openApp>>['page'];

const PASSWORD = 'correct horse';

async function openAuth(path: 'SignIn' | 'SignUp' | 'login/password') {
  const app = await openApp({ path: `/auth/${path}` });
  await app.page.getByText('Accept all').click();
  return app;
}

async function signUp(page: Page, email: string) {
  await page.getByTestId('signup.password_button').click();
  await page.getByRole('radio', { name: 'Female' }).click();
  await page.getByTestId('signup.first_name_input').fill('Ada');
  await page.getByTestId('signup.email_input').fill(email);
  await page.getByTestId('signup.password_input').fill(PASSWORD);
  await page.getByTestId('signup.confirm_button').click();
  await page.getByText('Later', { exact: true }).click();
  await page.getByText('Skip', { exact: true }).click();
  await page.getByRole('tab', { name: 'Profile' }).waitFor();
}

/** The new password is set through the link in the mail, which the emulator keeps instead of sending it. */
async function followResetMail(email: string, newPassword: string) {
  const response = await fetch(`${identityUrl}/emulator/v1/projects/demo-halvora/oobCodes`);
  const { oobCodes }: { oobCodes: { email: string; oobLink: string }[] } = await response.json();
  const link = oobCodes.findLast(code => code.email === email)?.oobLink;
  if (!link) throw new Error(`No mail went to ${email}`);
  const answer = await fetch(`${link.replace('127.0.0.1', 'localhost')}&newPassword=${newPassword}`);
  expect(answer.ok).toBe(true);
}

it('signs up by e-mail to the tabs, and back in once the forgotten password is replaced', async () => {
  const email = `ada-${Date.now()}@mail.example`;
  const first = await openAuth('SignUp');
  await signUp(first.page, email);
  await first.context.close();

  const { page, context } = await openAuth('login/password');
  await signIn(page, { email, password: 'wrong horse', firstName: 'Ada' });
  await page.getByText('Wrong credentials').waitFor();
  await page.getByTestId('password_login.forgot_password_link').click();
  await page.getByText('A reset password email has been sent to your email address.').waitFor();
  await followResetMail(email, 'new-horse');
  await page.getByTestId('password_login.password_input').fill('new-horse');
  await page.keyboard.press('Enter');
  await page.getByText('Later', { exact: true }).click();
  await page.getByRole('tab', { name: 'Profile' }).waitFor();
  await context.close();
});

it('sends who has no account from a social sign-in to the sign-up, which knows their name', async () => {
  const { page, context } = await openAuth('SignIn');
  await page.getByText('Sign in with Google').click();
  await page.getByText('Noah').click();
  await page.getByText("You don't have any account yet, sign up now!").waitFor();

  await page.getByTestId('login.go_to_signup_button').click();
  await page.getByText('Continue with Google').click();
  await page.getByText('Noah').click();
  await page.getByRole('radio', { name: 'Female' }).click();
  expect(await page.getByTestId('signup.first_name_input').inputValue()).toBe('Noah');
  await page.getByTestId('signup.confirm_button').click();
  await page.getByText('Later', { exact: true }).waitFor();
  await context.close();
});
