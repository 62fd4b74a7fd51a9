import type { Page } from 'playwright-core';
import { createAccount as create } from '../scripts/demoAccount';
import { appUrl, backendUrl, identityUrl, openApp } from './openApp';

type Account = { email: string; password: string; firstName: string };

/** Somebody who has signed up elsewhere, in English. Every call makes another one. */
export async function createAccount(firstName = 'Ada'): Promise<Account> {
  const email = `${firstName}.${Date.now()}.${Math.random().toString(36).slice(2)}@halvora.example`.toLowerCase();
  const account = { email, password: 'a good password', firstName, locale: 'en' };
  await create(account, { backendUrl, identityUrl });
  return account;
}

/** Fills in the page for signing in, which is open. */
export async function signIn(page: Page, { email, password }: Pick<Account, 'email' | 'password'>) {
  await page.getByLabel('Email address').fill(email);
  await page.getByLabel('Password', { exact: true }).fill(password);
  await page.getByRole('button', { name: 'Sign in' }).click();
}

/** A new phone on which somebody has refused consent, seen the slides and signed in. It shows the tabs. */
export async function openAppSignedIn(account?: Account, options?: Parameters<typeof openApp>[0]) {
  const app = await openApp(options);
  const { page } = app;
  for (const name of ['Refuse all', 'Join the QRN team', 'Already signed up?', 'Sign in with email']) {
    await page.getByRole('button', { name }).click();
  }
  await signIn(page, account ?? (await createAccount()));
  await page.getByRole('button', { name: 'Later' }).click();
  await page.getByRole('tab', { name: 'Profile' }).waitFor();
  return { ...app, open: (path: string) => page.goto(appUrl + path) };
}

/** The link in the last mail to an address, which the emulator keeps instead of sending it. */
export async function getMailLink(email: string) {
  const response = await fetch(`${identityUrl}/emulator/v1/projects/demo-halvora/oobCodes`);
  const { oobCodes }: { oobCodes: { email: string; oobLink: string }[] } = await response.json();
  const link = oobCodes.findLast(code => code.email === email)?.oobLink;
  if (!link) throw new Error(`No mail went to ${email}`);
  return link.replace('127.0.0.1', 'localhost');
}
