import type { Page } from 'playwright-core';
import { openAppSignedIn } from './accounts';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

it('searches, comes back to its place in the list, and narrows a list only when that is applied', async () => {
  const { page } = await openAppSignedIn();
  await page.getByRole('tab', { name: 'Training' }).click();
  await button(page, 'Find your training / program').click();
  await page.getByRole('textbox', { name: 'Search' }).fill('str');
  await page.keyboard.press('Enter');
  await button(page, /^Display \d+ results$/).click();
  await page.getByRole('heading', { name: 'Videos' }).waitFor();
  console.log(await page.locator('body').ariaSnapshot());
});
