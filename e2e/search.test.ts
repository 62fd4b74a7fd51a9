/*
 * Walks through search, filters and favorites as a user would, going back and forth between pages.
 * Three things are watched: that a list is narrowed only after the filter is applied, that pages
 * keep their own search and place, and that a favorite stays when the server couldn't take it
 * away. Items known to match or not to match a filter serve as markers for the state of a list.
 */
import type { Page } from 'playwright-core';
import { openAppSignedIn } from './accounts';
import { breakApi } from './network';

/**
 * With a string, exact demands the whole name in the same case. For a pattern it is ignored, so
 * patterns bring their own ^ and $.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

it('searches, comes back to its place, narrows a list only when asked to, and remembers the search', async () => {
  const { page } = await openAppSignedIn();
  await page.getByRole('tab', { name: 'Training' }).click();
  await button(page, 'Find your training / program').click();
  await page.getByRole('textbox', { name: 'Search' }).fill('str');
  await page.keyboard.press('Enter');
  const apply = button(page, /^Display \d+ results$/);
  await apply.click();

  const found = button(page, 'Glutes with a band');
  // A click scrolls by itself when needed, so the scrolling is done before the place is measured.
  await found.scrollIntoViewIfNeeded();
  const place = await found.boundingBox();
  await found.click();
  await title(page, 'Glutes with a band').waitFor();
  await page.goBack();
  await title(page, 'Videos').waitFor();
  expect(await found.boundingBox()).toEqual(place);

  await page.goBack();
  await title(page, 'Search / Filter').waitFor();
  await page.goBack();
  await button(page, 'Classes for every day').click();
  const unfit = button(page, 'Full-body strength');
  await unfit.waitFor();
  const chooseYoga = async () => {
    await button(page, 'Search / Filter').click();
    await button(page, 'Pilates').waitFor();
    await button(page, 'Yoga').click();
    await apply.waitFor();
  };
  await chooseYoga();
  // Going back without pressing the apply button must leave the list as it was.
  await page.goBack();
  await unfit.waitFor();

  await chooseYoga();
  // Reads 12 from "Display 12 results"; then nth(11) waits for the last item, and the exact count
  // rules out extras.
  const count = Number((await apply.innerText()).replace(/\D/g, ''));
  await apply.click();
  await title(page, 'Classes for every day').waitFor();
  await unfit.waitFor({ state: 'detached' });
  const items = page.getByTestId(/^item\.video\./);
  await items.nth(count - 1).waitFor();
  expect(await items.count()).toBe(count);

  await page.reload();
  await button(page, 'Search / Filter').click();
  await page.getByRole('textbox', { name: 'Search' }).click();
  await button(page, 'str').waitFor();
});

it('keeps the searches of a coach’s page and of the results below apart', async () => {
  const { page } = await openAppSignedIn();
  await page.getByRole('tab', { name: 'Training' }).click();
  await button(page, 'Find your training / program').click();
  await page.getByRole('textbox', { name: 'Search' }).fill('yoga');
  await page.keyboard.press('Enter');
  const apply = button(page, /^Display \d+ results?$/);
  await apply.click();
  const found = button(page, 'Evening yoga to let go');
  await found.waitFor();
  await button(page, 'Good morning yoga').click();
  await button(page, 'Nora Belhadi').click();

  const coach = title(page, 'Nora Belhadi');
  await button(page, 'Search / Filter').click();
  await button(page, 'Gentle').click();
  await apply.click();
  // One filter is counted here; the search for yoga that led to this page isn't.
  await button(page, 'Search / Filter').getByText('1').waitFor();
  await coach.waitFor();

  // One step leads back to the video, although the filter was opened and applied in between.
  await page.goBack();
  await title(page, 'Good morning yoga').waitFor();
  await page.goBack();
  await found.waitFor();
  await page.goBack();
  expect(await page.getByRole('textbox', { name: 'Search' }).inputValue()).toBe('yoga');
});

it('shows a favorite wherever it belongs until the server has taken it away', async () => {
  const { page, context } = await openAppSignedIn();
  const mySpace = page.getByRole('tab', { name: 'My space' });
  // Matches only while the button is pressed, so waiting for it also waits for the state.
  const favorite = page.getByRole('button', { name: 'Favorite', pressed: true });
  const none = page.getByText("You don't have any favorite sessions");
  await mySpace.click();
  await none.waitFor();

  await page.getByRole('tab', { name: 'Training' }).click();
  await button(page, 'Good morning yoga').click();
  await button(page, 'Favorite').click();
  await page.getByRole('alert').filter({ hasText: 'Added to favorites' }).waitFor();
  await page.goBack();
  await mySpace.click();
  await favorite.waitFor();
  await button(page, 'My favorite sessions').click();
  await title(page, 'My favorite sessions').waitFor();

  const repairApi = await breakApi(context);
  await favorite.click();
  await page.getByRole('alert').filter({ hasText: 'A network error occurred' }).waitFor();
  // After the failed removal the favorite must show as kept, before the API works again.
  await favorite.waitFor();
  await repairApi();

  // A press right after a removal is taken for a slip.
  await page.waitForTimeout(600);
  await favorite.click();
  await page.getByText('No favorites').waitFor();
  await page.goBack();
  await none.waitFor();
});
