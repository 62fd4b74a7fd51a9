/*
 * Walks through the account pages in a browser as a user would: switching and verifying mails,
 * then deleting the account and returning. Each test makes its own account, so neither depends on
 * the other.
 */
import { createAccount, getMailLink, openAppSignedIn, signIn } from './accounts';

it('chooses the mails of an address, which a mail verifies', async () => {
  const account = await createAccount();
  const { page } = await openAppSignedIn(account);
  const press = (name: string) => page.getByRole('button', { name }).click();
  const newsletter = page.getByRole('checkbox', { name: 'The newsletter, every other week' });
  await page.getByRole('tab', { name: 'Profile' }).click();
  for (const name of ['My account', 'Manage my communications']) await press(name);
  // The box starts unchecked, so this click subscribes; the check after the mail link relies on
  // that.
  await newsletter.click();
  await press('Save');
  await page.getByText('Preferences updated').waitFor();

  await press('Verify email');
  await page.getByText(`An email was just sent to ${account.email}`).waitFor();
  // Opening the link loads the app afresh, so the box checked below shows what was saved, not what
  // the page remembered.
  await page.goto(await getMailLink(account.email));
  await page.getByText('Thanks, your email is now verified!').waitFor();
  expect(await newsletter.isChecked()).toBe(true);
  expect(await page.getByRole('button', { name: 'Verify email' }).count()).toBe(0);

  // A reload thanks no second time.
  expect(new URL(page.url()).search).toBe('');
});

it('asks for the deletion of the account, is signed out, and comes back to it', async () => {
  const account = await createAccount('Zelda');
  const { page, open } = await openAppSignedIn(account);
  await open('/myAccount');
  await page.getByRole('button', { name: 'Delete my account' }).click();
  // The page and the dialog have a button of the same name; the search within the dialog picks the
  // one that confirms.
  await page.getByRole('dialog').getByRole('button', { name: 'Delete my account' }).click();
  await page.getByText(/^Your account will be deleted in ~30 days/).waitFor();
  await page.getByRole('dialog').getByRole('button', { name: 'OK' }).click();

  // This button belongs to the signed-out app, so finding it shows that the deletion request ended
  // the session.
  await page.getByRole('button', { name: 'Sign in with email' }).click();
  await signIn(page, account);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await page.getByText('Zelda').first().waitFor();
});
