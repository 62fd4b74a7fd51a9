/*
 * Puts the app through a cut network, a failing server, expired tokens and unreadable storage.
 * Each test signs in first, breaks one thing, loads a page again and looks at what the user is
 * told. In the first two the fault is then lifted, and a reload must find the same session.
 */
import type { Page } from 'playwright-core';
import { openAppSignedIn } from './accounts';
import { breakApi, cutNetwork, expireTokens } from './network';
import { readStorage, writeStorage } from './storage';

/** The message is there, and once it is swiped away no other follows. */
async function expectOneMessage(page: Page, text: string) {
  const message = page.getByRole('alert').filter({ hasText: text });
  await message.hover();
  await page.mouse.down();
  // Hovering has put the mouse on the message, so pressing and moving down to 840 swipes it away.
  // Any alert still there after that, a second one included, makes the wait below fail.
  await page.mouse.move(195, 840, { steps: 5 });
  await page.mouse.up();
  await page.getByRole('alert').waitFor({ state: 'detached', timeout: 3000 });
}

it('says once that the network is cut, and knows the user again afterwards', async () => {
  const { page, context } = await openAppSignedIn();
  const restoreNetwork = await cutNetwork(context);
  await page.reload();
  await page.getByRole('heading', { name: 'Sign in' }).waitFor();
  await expectOneMessage(page, 'A network error occurred');

  await restoreNetwork();
  await page.reload();
  await page.getByRole('tab', { name: 'Profile' }).waitFor();
});

it('opens while the server fails, and knows the user again afterwards', async () => {
  const { page, context } = await openAppSignedIn();
  const repairApi = await breakApi(context);
  await page.reload();
  await page.getByRole('heading', { name: 'Sign in' }).waitFor();

  await repairApi();
  await page.reload();
  await page.getByRole('tab', { name: 'Profile' }).waitFor();
});

it('renews an expired token without a word', async () => {
  const { page, context, open } = await openAppSignedIn();
  await expireTokens(context);
  await open('/myAccount');
  await page.getByRole('button', { name: 'Change password' }).waitFor();
  // Counting does not wait, so the page's content has to be there first.
  expect(await page.getByRole('alert').count()).toBe(0);
});

it('opens with a state that makes no sense, and keeps a copy of it', async () => {
  const { page } = await openAppSignedIn();
  const keys = Object.keys(await readStorage(page));
  expect(keys).toContain('slice:plannerEvents');
  // The keys are the app's own, and each value is JSON cut off inside a name, so parsing it
  // throws.
  await writeStorage(page, Object.fromEntries(keys.map(key => [key, '{"version":1,"sta'])));
  await page.reload();
  // The broken storage holds no usable answers, so both questions are answered again.
  for (const name of ['Refuse all', 'Later']) await page.getByRole('button', { name }).click();
  await page.getByRole('tab', { name: 'Profile' }).waitFor();
  const copies = Object.keys(await readStorage(page)).filter(key => key.startsWith('slice:plannerEvents:unreadable:'));
  expect(copies).toHaveLength(1);
});
