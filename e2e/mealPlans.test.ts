/*
 * Walks one signed-in user through the whole life of a meal plan in a single journey, from having
 * none to having none again. The steps build on each other: each leaves the page and the plan's
 * progress as the next one expects them. Waiting for a visible text or button after an action
 * keeps the following press from coming too early.
 */
import { openAppSignedIn } from './accounts';
import { breakApi } from './network';
import { waitForNextTap } from './waitForNextTap';

it('joins a meal plan, ticks its days from three places, starts it again and leaves it', async () => {
  const { page, context } = await openAppSignedIn();
  // Takes the first match, as several buttons can bear the same name at once. Where another one is
  // meant, the test uses a locator with last().
  const press = (name: string) => page.getByRole('button', { name, exact: true }).first().click();
  // Locators are looked up afresh at each use, so these two follow the days as they change from
  // open to done.
  const doneDays = page.getByRole('button', { name: 'Day done', exact: true });
  const openDays = page.getByRole('button', { name: 'Validate the day', exact: true });

  const openTab = (name: string) => page.getByRole('tab', { name }).click();

  await openTab('My space');
  await page.getByText("You don't have a meal plan in place").waitFor();
  await page.getByRole('button', { name: 'Join', exact: true }).last().click();
  await press('The balanced week');
  await page.getByText('The meal plan', { exact: true }).waitFor();
  // The API fails from before the joining starts, so the first confirmation ends in the network
  // error. The second one comes after the repair and goes through.
  const repairApi = await breakApi(context);
  await press('Join');
  await press('Got it');
  await page.getByText('A network error occurred').waitFor();
  await repairApi();
  await press('Got it');

  // From the day's head, from its foot, then from the list of days.
  await press('Resume');
  await page.getByText('Day 1', { exact: true }).last().waitFor();
  await openDays.last().waitFor();
  await press('Validate the day');
  // The second match appears only when at least two buttons say that the day is done, so head and
  // foot must both have changed.
  await doneDays.nth(1).waitFor();
  await press('Back');
  // One day of seven, 1 / 7 = 14.3%, shown rounded. The second day makes it 2 / 7 = 28.6%, hence
  // the 29% further down.
  await page.getByText('14%').waitFor();
  await press('Resume');
  await page.getByText('Share the day').waitFor();
  await waitForNextTap(page);
  await openDays.last().click();
  await doneDays.nth(1).waitFor();
  await press('Back');
  await page.getByText('29%').waitFor();
  await openDays.last().click();

  await press('Restart');
  await page.getByRole('dialog').getByRole('button', { name: 'Restart' }).click();
  // Once the first match is gone there is none left, so no day is still marked as done.
  await doneDays.first().waitFor({ state: 'detached' });
  // Has to be exact, or a text such as "10%" would match as well.
  await page.getByText('0%', { exact: true }).waitFor();

  await press('Back');
  await openTab('My space');
  await press('Show the events');
  await press('The balanced week');
  await page.getByText('Share the day').waitFor();
  await press('Back');
  await openTab('Nutrition');
  await press('The balanced week');
  await press('Unenroll from the meal plan');
  await press('Skip');
  await page.getByText('You are unsubscribed').waitFor();
  await openTab('My space');
  await page.getByText("You don't have a meal plan in place").waitFor();
});
