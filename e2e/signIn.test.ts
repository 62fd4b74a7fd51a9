/*
 * Signs users up, in and out by e-mail and through a social sign-in, with the network or the API
 * failing at chosen moments. Two tests concern the forms: a failed press must be reported, and the
 * same form must work at the second try. The other two concern storage: once another user has
 * signed in, nothing on the device may name the one before.
 */
import type { BrowserContext, Page } from 'playwright-core';
import { createAccount, getMailLink, openAppSignedIn, signIn } from './accounts';
import { breakApi, cutNetwork } from './network';
import { openApp } from './openApp';
import { readStorage, waitUntilStored } from './storage';
import { waitForNextTap } from './waitForNextTap';

type App = { page: Page; context: BrowserContext };

/**
 * Not exact here: part of a name is enough, in upper or lower case, but the click fails if two
 * buttons match.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name }).click();

/** Presses in vain while the network is cut, is told so, and presses again. */
async function pressTwice({ page, context }: App, name: string) {
  const restoreNetwork = await cutNetwork(context);
  // Waiting starts before the press, or a request that fails at once could be missed.
  const failure = page.waitForEvent('requestfailed');
  await press(page, name);
  await failure;
  // The message has to appear while the network is still cut.
  await page.getByRole('alert').first().waitFor();
  await restoreNetwork();
  await press(page, name);
}

async function logOut(page: Page) {
  await page.getByRole('tab', { name: 'Profile' }).click();
  for (const name of ['My account', 'Logout']) await press(page, name);
  // The dialog's button has the same name as the one that opened it, so the search is limited to
  // the dialog.
  await page.getByRole('dialog').getByRole('button', { name: 'Logout' }).click();
}

async function followResetMail(email: string, newPassword: string) {
  // The link already has a query, to which this is added. The password goes in unescaped, so it
  // must not contain characters such as & or #.
  const answer = await fetch(`${await getMailLink(email)}&newPassword=${newPassword}`);
  expect(answer.ok).toBe(true);
}

it('signs up by e-mail to the tabs, and back in with a new password, while the network comes and goes', async () => {
  const app = await openApp();
  const { page } = app;
  // The time makes the address new for each run, so that the sign-up meets no existing account.
  const email = `ada-${Date.now()}@mail.example`;
  for (const name of ['Refuse all', 'Join the QRN team', 'Continue with email']) await press(page, name);
  await page.getByRole('radio', { name: 'Female' }).click();
  await page.getByLabel('First Name').fill('Ada');
  await page.getByLabel('Email address').fill(email);
  await page.getByLabel(/^Password/).fill('correct horse');
  await pressTwice(app, 'Create my account');
  await press(page, 'Later');
  await press(page, 'Skip');
  await logOut(page);

  await press(page, 'Sign in with email');
  await signIn(page, { email, password: 'wrong horse' });
  await page.getByText('Wrong credentials').waitFor();
  await pressTwice(app, 'Forgotten password');
  await page.getByText('A reset password email has been sent to your email address.').waitFor();
  await followResetMail(email, 'new-horse');
  // The address is still in the form; only the password is typed anew.
  await page.getByLabel(/^Password/).fill('new-horse');
  await pressTwice(app, 'Sign in');
  await page.getByRole('tab', { name: 'Profile' }).waitFor();
});

it('sends who has no account from a social sign-in to the sign-up, which knows their name', async () => {
  const app = await openApp({ path: '/auth/SignIn' });
  const { page } = app;
  await press(page, 'Refuse all');
  await waitForNextTap(page);
  await press(page, 'Sign in with Google');
  await page.getByPlaceholder('Email address').fill(`nobody-${Date.now()}@mail.example`);
  await press(page, 'Continue');
  await page.getByText("You don't have any account yet, sign up now!").waitFor();

  for (const name of ['Create my account', 'Continue with Google']) await press(page, name);
  await page.getByText('Noah').click();
  await page.getByRole('radio', { name: 'Female' }).click();
  // The name comes from the account chosen at the social sign-in, not from typing.
  expect(await page.getByLabel('First Name').inputValue()).toBe('Noah');
  await pressTwice(app, 'Create my account');
  await page.getByRole('button', { name: 'Later' }).waitFor();
});

it('keeps nothing of a user who logs out, even without a network, for the next one', async () => {
  const [zelda, ada] = [await createAccount('Zelda'), await createAccount('Ada')];
  const { page, context } = await openAppSignedIn(zelda);
  const readAll = async () => JSON.stringify(await readStorage(page));
  // Without this, the later check could pass because the name had never been stored.
  await waitUntilStored(page, 'Zelda');

  const restoreNetwork = await cutNetwork(context);
  await logOut(page);
  await page.getByRole('heading', { name: 'Sign in' }).waitFor();
  expect(await readAll()).not.toContain('Zelda');

  await restoreNetwork();
  await press(page, 'Sign in with email');
  expect(await page.getByLabel('Email address').inputValue()).toBe('');
  await signIn(page, ada);
  await page.getByRole('tab', { name: 'Profile' }).waitFor();
  // Ada's data must be there first, so that the check covers the storage after her sign-in.
  await waitUntilStored(page, 'Ada');
  expect(await readAll()).not.toContain('Zelda');
});

it('keeps nothing of the last user for whoever signs in after a start without an answer', async () => {
  const [zelda, ada] = [await createAccount('Zelda'), await createAccount('Ada')];
  const { page, context } = await openAppSignedIn(zelda);
  await waitUntilStored(page, 'Zelda');

  const repairApi = await breakApi(context);
  // Nobody logs out here: the start gets no answer and ends at the sign-in page, with Zelda's data
  // stored before it.
  await page.reload();
  await page.getByRole('heading', { name: 'Sign in' }).waitFor();
  await press(page, 'Sign in with email');
  await repairApi();
  await signIn(page, ada);
  await waitUntilStored(page, 'Ada');
  expect(JSON.stringify(await readStorage(page))).not.toContain('Zelda');
});
