/*
 * Checks where links, the browser's back button and an ended session lead. Screens are recognised
 * by their heading and tabs by being selected, so a test waits for the place it has reached before
 * it takes the next step. Going back at the app's last screen is expected to land on about:blank,
 * the page that the browser tab showed before the app was opened.
 */
import type { Page } from 'playwright-core';
import { createAccount, openAppSignedIn, signIn } from './accounts';
import { expireTokens } from './network';
import { appUrl } from './openApp';

const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/**
 * Matches the tab only while it is selected, so waiting for it proves that the app has switched
 * there. The tests press tabs through locators without that condition.
 */
const openTab = (page: Page, name: string) => page.getByRole('tab', { name, selected: true });

/** A press while the splash screen still shows does nothing, as on a phone. */
async function goBack(page: Page) {
  await page.getByTestId('boot_splash').waitFor({ state: 'detached' });
  await page.goBack();
}

it('opens each address on its screen, with its tab beneath', async () => {
  const { page, open } = await openAppSignedIn();
  for (const [path, screen, tab] of [
    ['/myTheme', 'Change my theme', 'Profile'],
    ['/recommendationForm', 'What do you want to achieve?', 'Training'],
    ['/pushNotifications?title=Stay%20tuned', 'Stay tuned', 'My space'],
  ]) {
    await open(path);
    // The screen has to be there before going back, or the step back could be taken from a page
    // that is still loading.
    await title(page, screen).waitFor();
    await goBack(page);
    await openTab(page, tab).waitFor();
  }

  // A room can't be shown without its video.
  await open('/room/7');
  await title(page, 'My space').waitFor();
});

it('closes dialogs, pages and tabs in the order they were opened, also after a reload, then the app', async () => {
  const { page } = await openAppSignedIn();
  await page.getByRole('tab', { name: 'Nutrition' }).click();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await page.getByRole('button', { name: 'My account' }).click();
  await page.getByRole('button', { name: 'Change my theme' }).click();
  await title(page, 'Change my theme').waitFor();
  await goBack(page);

  await page.getByRole('button', { name: 'Language' }).click();
  await page.getByRole('dialog').waitFor();
  await goBack(page);
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await title(page, 'My account').waitFor();

  // A reload drops all state held in memory, so the steps back after it depend on what outlives
  // the page.
  await page.reload();
  await title(page, 'My account').waitFor();
  await goBack(page);
  await title(page, 'Profile').waitFor();
  await goBack(page);
  // Going back from Profile leads straight to Training. Nutrition, visited in between, takes no
  // step of its own.
  await openTab(page, 'Training').waitFor();
  await goBack(page);
  await page.waitForURL('about:blank');
});

it('leads out of any screen when the session has ended, and opens the next link once the user is back', async () => {
  // Created here and not left to the sign-in helper, because the same account has to sign in a
  // second time at the end.
  const account = await createAccount();
  const { page, context, open } = await openAppSignedIn(account);
  await page.getByRole('tab', { name: 'Profile' }).click();
  // Nothing but the next page asks for it.
  await expireTokens(context, 'myAppAccount');
  await page.getByRole('button', { name: 'My account' }).click();
  await title(page, 'Sign in').waitFor();
  expect(page.url()).toBe(`${appUrl}/auth/SignIn`);
  // No screen of the ended session may remain beneath the sign-in page, so one step back already
  // leaves the app.
  await goBack(page);
  await page.waitForURL('about:blank');

  // Opened while signed out, the link first leads to signing in. Its own screen must follow
  // without being asked for again.
  await open('/myTheme');
  await page.getByRole('button', { name: 'Sign in with email' }).click();
  await signIn(page, account);
  await title(page, 'Change my theme').waitFor();
});
